using Lobbyhop.Host.Drawing;

/// <summary>The map's button for the VIP packs. Its dot says that a claim is waiting.</summary>
public sealed class VipPackButton : MapButton
{
    public Label txtSale = null!;

    protected override string Popup => UIConstants.UIVipPack;
    protected override bool IsShown => VipPackManager.IsUnLock();
    protected override bool HasNotice => VipPackManager.HasClaimAvailable();

    protected override void OnCreate()
    {
        txtSale.SetTextI18n("vip_pack_sale_text", "NUM", Math.Max(VipPackManager.Table.vipPack1.sale, VipPackManager.Table.vipPack2.sale));
        base.OnCreate();
    }
}
