namespace Fashion;

/// <summary>The map's button for outfits that are on offer.</summary>
public sealed class BuyFashionButton : MapButton
{
    protected override string Popup => UIConstants.UIBuyFashion;
    protected override bool IsShown => GameUtils.IsFeatureUnlocked(Rules.fashionUnlock) && UIBuyFashion.FindListRecommendFashion().Count > 0;

    protected override void Open(Action? onHide) => UIBuyFashion.Open(null, onHide);
}
