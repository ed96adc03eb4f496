/*
 * Puts the beginner pack on the map with its sale and the time left, while the manager decides
 * whether it shows and opens the popup.
 */
using Lobbyhop.Host.Drawing;

/// <summary>The map's button for the beginner pack, for as long as its offer runs.</summary>
public sealed class BeginnerPackButton : MapButton
{
    public Label txtTime = null!, txtSale = null!;

    protected override string Popup => UIConstants.UIBeginnerPack;
    protected override bool IsShown => BeginnerPackManager.CanShowButton();

    protected override void OnCreate()
    {
        txtSale.SetTextI18n("beginner_pack_sale", "SALE", BeginnerPackManager.Table.sale);
        base.OnCreate();
    }

    public override void Refresh()
    {
        base.Refresh();
        // A hidden button keeps its old text, which is written anew at the next refresh that finds
        // it active.
        if (Node.Active) txtTime.Text = GameUtils.GetTimeStringFormat(BeginnerPackManager.GetTimeRemaining());
    }

    protected override void Open(Action? onHide) => BeginnerPackManager.Open(POPUP_SHOW_TYPE.CLICK_OPEN, onHide);
}
