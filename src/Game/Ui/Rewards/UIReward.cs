using Lobbyhop.Host.Interface;

/// <summary>Announces gems that were granted silently. The top bar counts them once it has closed.</summary>
public sealed class UIReward : UIPopup
{
    public Button btnOk = null!;

    protected override void InitEvents() => btnOk.AddListener(OnClickBtnClose);

    protected override void SetHideCallBack()
    {
        EventManager.Fire(new GemChangeEvent());
        base.SetHideCallBack();
    }
}
