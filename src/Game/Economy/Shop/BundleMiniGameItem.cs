/// <summary>A card of two packs for the mini-games.</summary>
public sealed class BundleMiniGameItem : BundleSmallItem;
