/// <summary>The map's button for the staff's outfits.</summary>
public sealed class FashionButton : MapButton
{
    protected override string Popup => UIConstants.UIFashion;
    protected override UnlockData Rule => Rules.fashionUnlock;
}
