/// <summary>The two VIP packs side by side.</summary>
public sealed class UIVipPack : UIPopup
{
    public VipPackItem vipPack1 = null!, vipPack2 = null!;

    public override void OnShow()
    {
        base.OnShow();
        vipPack1.Init(VipPackManager.Table.vipPack1);
        vipPack2.Init(VipPackManager.Table.vipPack2);
        GameAnalytics.TrackEvent("VIP_PACK_POPUP_SHOW");
    }

    /// <summary>
    /// UpdateUi chooses its buttons by whether server time is in use, so a login redraws both packs
    /// at once instead of leaving it to their one-second repeat.
    /// </summary>
    protected override void InitEvents() => this.Listen<ServerLoginEvent>(_ =>
    {
        vipPack1.UpdateUi();
        vipPack2.UpdateUi();
    });
}
