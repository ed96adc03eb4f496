using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Tells the player that the server has the better saved game, which will be taken.</summary>
public sealed class UIChooseDataAuto : UIPopup
{
    public ChooseDataItem serverData = null!;
    public Button btnOk = null!;
    public Label txtUserId = null!;
    ChooseDataModel? model;

    public void Init(ChooseDataModel serverDataModel, int userId)
    {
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
