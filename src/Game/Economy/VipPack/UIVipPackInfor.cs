/*
 * Shows the saved dates and remaining claims of one VIP pack, all read through VipPackManager.
 * Whoever opens the popup calls Init with the pack. The labels are written once there, while the
 * countdown gets a function that it can ask again for the seconds left.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The dates of a running VIP pack.</summary>
public sealed class UIVipPackInfor : UIPopup
{
    public Label txtBuyAt = null!, txtLastClaimTime = null!, txtTotalClaimRemaing = null!;
    public Countdown txtNextClaim = null!;
    public Button btnOk = null!;

    protected override void InitEvents() => btnOk.AddListener(OnClickBtnClose);

    public void Init(VipPackData data)
    {
        txtBuyAt.SetTextI18n("vip_pack_time_buy", "TIME", VipPackManager.GetTimeBuy(data.id));
        txtTotalClaimRemaing.SetTextI18n("vip_pack_claim_remaining", "NUM", VipPackManager.GetTotalClaimRemaing(data.id));
        // This is the end of the period, not the moment of the player's latest claim.
        txtLastClaimTime.SetTextI18n("vip_pack_last_time_claim", "TIME", VipPackManager.GetTimeEnd(data.id));
        txtNextClaim.Show(() => VipPackManager.GetTimeNextClaim(data.id));
    }
}
