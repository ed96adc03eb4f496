/// <summary>The map's button for the list of hotels.</summary>
public sealed class HotelListButton : MapButton
{
    protected override string Popup => UIConstants.UINavi;
    protected override UnlockData Rule => Rules.naviUnlock;
}
