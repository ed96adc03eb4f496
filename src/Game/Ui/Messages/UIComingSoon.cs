using Lobbyhop.Host.Interface;

/// <summary>The last hotel is done; the next one is being built.</summary>
public sealed class UIComingSoon : UIPopup
{
    public Button btnOk = null!;

    protected override void SetupButtonsEvent()
    {
        base.SetupButtonsEvent();
        btnOk.AddListener(OnClickBtnClose);
    }
}
