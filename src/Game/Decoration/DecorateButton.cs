/*
 * Leads from the map to the decoration scene, and stays hidden while the cached flag says that
 * every final gift is claimed.
 */
using Decorate;

/// <summary>The map's button for the decoration scene.</summary>
public sealed class DecorateButton : MapButton
{
    protected override string Popup => UIConstants.UITaskDecorate;
    protected override UnlockData Rule => Rules.unlockDecorate;
    /// <summary>
    /// CacheCheckFullDecorate refreshes this flag; claiming a gift does not.
    /// </summary>
    protected override bool IsShown => base.IsShown && !DecorateManager.cacheDecorateFull;
    protected override bool HasNotice => DecorateManager.CheckCanDecoAnyItem();

    protected override void Open(Action? onHide)
    {
        DecorateManager.LoadSceneDecorate();
        GameAnalytics.TrackEvent("ClickBtnDeco");
    }
}
