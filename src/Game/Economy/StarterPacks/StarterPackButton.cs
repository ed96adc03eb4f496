using GamePlay;
using Lobbyhop.Host.Drawing;

/// <summary>The map's button for the current hotel's running starter pack.</summary>
public sealed class StarterPackButton : MapButton
{
    public Image imgIcon = null!;
    public Label txtTime = null!;

    StarterPackOffer? offer;

    protected override string Popup => UIConstants.UIStarterPack;
    protected override bool IsShown => offer is { SecondsLeft: > 0 };

    public override void Refresh()
    {
        offer = StarterPackManager.GetRunningPack(GamePlayManager.currentHotel);
        base.Refresh();
        if (offer == null) return;
        imgIcon.Picture = "button_starter_" + offer.Name;
        txtTime.Text = GameUtils.GetTimeStringFormat(offer.SecondsLeft);
    }

    protected override void Open(Action? onHide)
    {
        if (UIUtils.RequireInternet()) StarterPackManager.Open(offer!, onHide);
    }
}
