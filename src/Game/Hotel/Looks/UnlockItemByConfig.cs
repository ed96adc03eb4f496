using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>Shows its object from the level on at which an upgradable thing is unlocked.</summary>
public sealed class UnlockItemByConfig : Component
{
    [Names("upgrade")]
    public string unlockItemBy = "";

    protected override void OnEnable()
    {
        bool locked = UpgradeGameplayManager.GetUpgradeConfig(unlockItemBy) is { } row && !HotelLevel.HasReached(row.unlockAt);
        Node.Scale = locked ? Vector2.Zero : Vector2.One;
    }
}
