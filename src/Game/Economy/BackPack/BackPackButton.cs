/// <summary>The map's button for the backpack.</summary>
public sealed class BackPackButton : MapButton
{
    protected override string Popup => UIConstants.UIBackPack;
    protected override UnlockData Rule => Rules.backPackUnlock;
    protected override bool HasNotice => GameUtils.HasBoostToConvert();
}
