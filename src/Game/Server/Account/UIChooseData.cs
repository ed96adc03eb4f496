using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>Lets the player choose between the saved game of the server and the one of this device.</summary>
public sealed class UIChooseData : UIPopup
{
    /// <summary>Above every other popup.</summary>
    public const int TopOrder = 100;

    public ChooseDataItem serverData = null!, localData = null!;
    public Label txtQuestion = null!, txtUserId = null!;

    /// <summary>Asks for a typed code before it carries the choice out.</summary>
    public Node uiConfirm = null!;
    public Label txtTitleConfirm = null!, txtContentConfirm = null!;
    public TextField inputCode = null!;
    public Button btnConfirm = null!, btnCloseConfirm = null!;

    Action? actionServer, actionLocal;
    bool chooseServer;
    int randomCode;

    /// <param name="comesBack">This device's save is a guest's, who gets it back at the next logout, whatever the account keeps.</param>
    public void Init(ChooseDataModel serverDataModel, ChooseDataModel localDataModel, int userId, bool comesBack)
    {
        if (comesBack) txtQuestion.SetTextI18n("Choice/question_guest");
        actionServer = serverDataModel.onChooseData;
        actionLocal = localDataModel.onChooseData;
        SetData(serverData, serverDataModel, isChooseServer: true);
        SetData(localData, localDataModel, isChooseServer: false);
        txtUserId.SetTextI18n("Setting/user_id", "ID", userId);
        Node.Layer = Layer.UITop;
        Node.Order = TopOrder;
    }

    void SetData(ChooseDataItem item, ChooseDataModel model, bool isChooseServer)
    {
        item.SetData(model);
        item.btnChoose!.AddListener(() =>
        {
            chooseServer = isChooseServer;
            Choose();
        });
    }

    void Choose()
    {
        OnHideAnimation();
        (chooseServer ? actionServer : actionLocal)?.Invoke();
    }

    protected override void InitEvents()
    {
        inputCode.Changed += ValidCode;
        btnConfirm.AddListener(OnClickBtnConfirm);
        btnCloseConfirm.AddListener(OnClickCloseConfirm);
    }

    public void ShowUiConfirm()
    {
        uiConfirm.Active = true;
        randomCode = Stage.Random.Next(10_000, 99_999);
        txtTitleConfirm.SetTextI18n("txt_confirm_data1", "VALUE", randomCode);
        txtContentConfirm.SetTextI18n("txt_confirm_data2", "VALUE", randomCode);
        btnConfirm.Interactable = false;
    }

    void ValidCode(string value)
    {
        if (value != "") btnConfirm.Interactable = value == $"{randomCode}";
    }

    void OnClickCloseConfirm()
    {
        uiConfirm.Active = false;
        inputCode.Text = "";
    }

    void OnClickBtnConfirm()
    {
        uiConfirm.Active = false;
        Choose();
    }

    /// <summary>There is no way around the choice.</summary>
    public override void OnClickBtnOutSide() { }
}
