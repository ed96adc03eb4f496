/*
 * Reading IsShown looks up the running offer and stores it in a field, from which Refresh draws
 * picture and time and which Open passes on.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;

/// <summary>The map's button for the current hotel's running starter pack.</summary>
public sealed class StarterPackButton : MapButton
{
    public Image imgIcon = null!;
    public Label txtTime = null!;

    StarterPackOffer? offer;

    protected override string Popup => UIConstants.UIStarterPack;
    /// <summary>
    /// An offer still counts as running at its exact end, with 0 seconds left; the second test
    /// hides the button then.
    /// </summary>
    protected override bool IsShown =>
        StarterPackManager.CanShowStarterPackButton(GamePlayManager.currentHotel, out offer) && offer.GetTimeLeft() > 0;

    public override void Refresh()
    {
        base.Refresh();
        if (offer == null) return;
        imgIcon.Picture = "button_starter_" + offer.Name;
        txtTime.Text = GameUtils.GetTimeStringFormat(offer.GetTimeLeft());
    }

    protected override void Open(Action? onHide)
    {
        if (UIUtils.RequireInternet()) StarterPackManager.Open(offer!, onHide);
    }
}
