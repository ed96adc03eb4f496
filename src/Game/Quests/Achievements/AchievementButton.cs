/// <summary>The map's button for the achievements.</summary>
public sealed class AchievementButton : MapButton
{
    protected override string Popup => UIConstants.UIAchievement;
    protected override bool HasNotice => AchievementManager.HasCompleteItem();
}
