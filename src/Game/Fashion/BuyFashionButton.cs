namespace Fashion;

/// <summary>The map's button for outfits that are on offer.</summary>
public sealed class BuyFashionButton : MapButton
{
    protected override string Popup => UIConstants.UIBuyFashion;
    protected override UnlockData Rule => Rules.fashionUnlock;
    protected override bool IsShown => IsUnlocked && UIBuyFashion.FindListRecommendFashion().Count > 0;

    protected override void Open(Action? onHide) => UIBuyFashion.Open(null, onHide);
}
