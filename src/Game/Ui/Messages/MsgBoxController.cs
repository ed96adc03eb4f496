/*
 * Fills a popup from the MessageBoxData in its args and turns taps into the callbacks of that
 * data. OnShow passes the data to SetData, which keeps it in msgBoxData and hides what has no text
 * or icon. The handlers from SetupButtonsEvent read msgBoxData only when tapped, so they use what
 * was set last. Choose then runs the callback and, if wanted, starts hiding.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A question or a notice with up to two buttons.</summary>
public sealed class MsgBoxController : UIPopup
{
    const int TopOrder = 200;

    public Button btnYes = null!, btnNo = null!;
    public Label txtMessage = null!, txtTitle = null!, txtYes = null!, txtNo = null!;
    public Image imgIcon = null!;
    MessageBoxData msgBoxData = new();

    public override void OnShow()
    {
        base.OnShow();
        if (args is not MessageBoxData) Log.Error("A message box without a message.");
        // Without usable args a default MessageBoxData stands in, so the handlers have no null to
        // check.
        SetData(args as MessageBoxData ?? new());
    }

    void SetData(MessageBoxData data)
    {
        msgBoxData = data;
        txtMessage.SetTextI18n(data.message, data.msgI18n_params);
        txtYes.SetTextI18n(data.yesText);
        txtNo.SetTextI18n(data.noText);
        txtTitle.SetTextI18n(data.title);
        imgIcon.Sprite = data.spriteIcon;
        imgIcon.Node.Active = data.spriteIcon != null;
        btnYes.Node.Active = data.yesText != "";
        btnNo.Node.Active = data.noText != "";
        if (btnClose != null) btnClose.Node.Active = !data.hideCloseBtn;
        if (btnOutSide != null) btnOutSide.Interactable = !data.hideOutSideBtn;
        // The last sibling comes after No in the row.
        if (data.revertBtn) btnYes.Node.SiblingIndex = int.MaxValue;
        if (data.uiTopLayer) (Node.Layer, Node.Order) = (Layer.UITop, TopOrder);
    }

    protected override void SetupButtonsEvent()
    {
        base.SetupButtonsEvent();
        btnYes.AddListener(() => Choose(msgBoxData.chooseYes, closes: true));
        btnNo.AddListener(() => Choose(msgBoxData.chooseNo, msgBoxData.closeAfterChooseNo));
    }

    public override void OnClickBtnClose() => Choose(msgBoxData.chooseClose, closes: true);

    public override void OnClickBtnOutSide()
    {
        base.OnClickBtnOutSide();
        msgBoxData.chooseOutside?.Invoke();
    }

    void Choose(Action? action, bool closes)
    {
        // The callback runs before the hiding starts, so it still finds this box open.
        action?.Invoke();
        if (closes) OnHideAnimation();
    }
}
