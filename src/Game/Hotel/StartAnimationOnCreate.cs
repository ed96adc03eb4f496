/*
 * On enabling, finds the upgrade row named by the ResourceFile and gives the CollectionItem the
 * animation that data lists for the row's level.
 */
namespace GamePlay;

/// <summary>Starts a thing with the look of its upgrade level.</summary>
public sealed class StartAnimationOnCreate : Component
{
    public List<AnimByUpgradeInfor> data = [];

    protected override void OnEnable()
    {
        if (Get<ResourceFile>() is not { } item || Get<CollectionItem>() is not { } looks) return;
        // Without a row the look stays as it is, and nothing is logged.
        if (UpgradeGameplayManager.GetUpgradeConfig(item.upgradeByConfigName) is not { } row) return;
        if (data.Find(d => d.upgradeLevel == row.level) is { } start) looks.SetAnim(start.anim);
        else Log.Error($"null anim upgradeLevel {row.level} this.name {Node.Name}");
    }
}
