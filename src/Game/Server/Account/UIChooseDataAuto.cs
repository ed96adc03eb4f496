using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Tells the player that the server has the better saved game, which will be taken.</summary>
public sealed class UIChooseDataAuto : UIPopup
{
    public ChooseDataItem serverData = null!;
    public Button btnOk = null!;
    public Label txtFound = null!, txtUserId = null!;
    ChooseDataModel? model;

    /// <param name="comesBack">This device's save is a guest's, who gets it back at the next logout.</param>
    public void Init(ChooseDataModel serverDataModel, int userId, bool comesBack)
    {
        if (comesBack) txtFound.SetTextI18n("Choice/found_guest");
        model = serverDataModel;
        serverData.SetData(serverDataModel);
        txtUserId.SetTextI18n("Setting/user_id", "ID", userId);
        Node.Layer = Layer.UITop;
        Node.Order = UIChooseData.TopOrder;
    }

    protected override void SetupButtonsEvent() => btnOk.AddListener(() =>
    {
        OnHideAnimation();
        model?.onChooseData?.Invoke();
    });
}
