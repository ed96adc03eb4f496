/*
 * On enable, finds the look listed for the current level of the upgrade named in ResourceFile and
 * sets it on the CollectionItem or, without one, on the SkeletonAnimController.
 */
namespace GamePlay;

/// <summary>Starts a thing with the look of its upgrade level.</summary>
public sealed class StartAnimationOnCreate : Component
{
    public List<AnimByUpgradeInfor> data = [];

    protected override void OnEnable()
    {
        // Without a ResourceFile or an upgrade row the look stays as it is.
        if (Get<ResourceFile>() is not { } item || UpgradeGameplayManager.GetUpgradeConfig(item.upgradeByConfigName) is not { } row) return;
        if (data.Find(d => d.upgradeLevel == row.level) is not { } start)
            Log.Error($"null anim upgradeLevel {row.level} this.name {Node.Name}");
        else if (Get<CollectionItem>() is { } pictures) pictures.SetAnim(start.anim);
        else Get<SkeletonAnimController>()?.SetAnim(start.anim);
    }
}
