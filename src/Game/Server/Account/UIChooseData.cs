using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Lets the player choose between the saved game of the server and the one of this device.</summary>
public sealed class UIChooseData : UIPopup
{
    /// <summary>Above every other popup.</summary>
    public const int TopOrder = 100;

    public ChooseDataItem serverData = null!, localData = null!;
    public Label txtUserId = null!;

    public void Init(ChooseDataModel serverDataModel, ChooseDataModel localDataModel, int userId)
    {
        SetData(serverData, serverDataModel);
        SetData(localData, localDataModel);
        txtUserId.Text = $"UserId: {userId}";
        Node.Layer = Layer.UITop;
        Node.Order = TopOrder;
    }

    void SetData(ChooseDataItem item, ChooseDataModel model)
    {
        item.SetData(model);
        item.btnChoose!.AddListener(() =>
        {
            OnHideAnimation();
            model.onChooseData?.Invoke();
        });
    }

    /// <summary>There is no way around the choice.</summary>
    public override void OnClickBtnOutSide() { }
}
