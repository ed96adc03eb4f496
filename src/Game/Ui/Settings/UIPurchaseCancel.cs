using Lobbyhop.Host.Interface;

/// <summary>A purchase has come to nothing; the support may help.</summary>
public sealed class UIPurchaseCancel : UIPopup
{
    public Button btnSuport = null!, btnOK = null!;

    protected override void InitEvents()
    {
        btnOK.AddListener(OnClickBtnClose);
        btnSuport.AddListener(() =>
        {
            UISetting.Contact();
            OnClickBtnClose();
        });
    }
}
