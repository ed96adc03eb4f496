/*
 * Pairs an upgrade level with the look StartAnimationOnCreate sets for it.
 */
namespace GamePlay;

public sealed class AnimByUpgradeInfor
{
    public int upgradeLevel;
    public string anim = "";
}
