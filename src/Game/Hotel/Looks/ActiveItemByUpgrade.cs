using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Shows its object while a thing is unlocked, or only at one upgrade level of it.</summary>
public sealed class ActiveItemByUpgrade : Component
{
    [Names("upgrade")]
    public string upgradeConfig = "";

    /// <summary>-1: any level.</summary>
    public int requireExactlyUpgradeLevel = -1;

    /// <summary>Hides it instead.</summary>
    public bool invert;

    protected override void OnEnable()
    {
        int unlockAt = UpgradeManager.GetLevelUnlock(upgradeConfig);
        bool endless = GamePlayManager.currentMode == LevelModeType.Endless;
        bool active = unlockAt == -1 || requireExactlyUpgradeLevel == -1
            ? unlockAt == -1 || HotelLevel.HasReached(unlockAt)
            : UpgradeGameplayManager.GetLevelUpgradeByConfigName(upgradeConfig) == requireExactlyUpgradeLevel;
        Node.Scale = (active || endless) != invert ? Vector2.One : Vector2.Zero;
    }
}
