/*
 * Shows the pack that TulipPackManager offers at the moment and opens its popup. Nothing is kept
 * between calls: visibility, the sale label and the click each ask the manager again, so the
 * button moves on by itself after a purchase.
 */
using Lobbyhop.Host.Drawing;

/// <summary>Leads to the pack on offer, from the map and from the event's popup.</summary>
public sealed class TulipPackButton : EventButton
{
    public Label txtSale = null!;

    protected override string Popup => UIConstants.UITulipPack;
    protected override int SecondsLeft => EventTulip.APIManager.GetTimeRemainEvent();
    protected override bool IsShown => TulipPackManager.GetAvailablePackData() != null && EventTulip.APIManager.HotelDownloaded();

    public override void Refresh()
    {
        base.Refresh();
        if (TulipPackManager.GetAvailablePackData() is { } pack) txtSale.SetTextI18n("TulipEvent/iap_pack_sale", "SALE", pack.sale);
    }

    protected override void Open(Action? onHide)
    {
        // The pack may have been bought or the round may have run out since the last Refresh.
        if (TulipPackManager.GetAvailablePackData() is not { } pack) return;
        PopupManager.Instance.OpenPopup<UITulipPack>(Popup, popup => popup.Init(pack), hideCallBack: onHide);
    }
}
