/*
 * Plays introductions for things whose upgrade level is higher than the one last recorded for the
 * player. OnStartLevel picks the record by mode and asks PlayIfNew about each listener item, which
 * replays all items of that name and stores the new level. Modes without a record play nothing.
 */
namespace GamePlay;

/// <summary>New and upgraded things introduce themselves, once, when a level starts.</summary>
public sealed class UnlockAnimController : SingletonOnce<UnlockAnimController>
{
    public List<UnlockAnimItem> listObjAnim = [];

    protected override void OnEnable()
    {
        foreach (var item in listObjAnim) item.Node.Active = false;
    }

    /// <summary>Whether something plays.</summary>
    public bool OnStartLevel()
    {
        DataItemBase? seen = GamePlayManager.currentMode switch
        {
            LevelModeType.Normal => DataManager.Get().GetDataHotel(GamePlayManager.currentHotel),
            LevelModeType.Tulip => DataManager.Get().tulip,
            _ => null,
        };
        // Not lazily: all that is new plays at the same time.
        return seen != null && listObjAnim.Count(item => item.isItemListener && PlayIfNew(item, seen)) > 0;
    }

    bool PlayIfNew(UnlockAnimItem item, DataItemBase seen)
    {
        string name = item.configName;
        int level = UpgradeGameplayManager.GetLevelUpgradeByConfigName(name);
        // With 1 recorded and an upgrade level of 2 it plays and records 2, so the next start is
        // silent.
        if (GamePlayManager.currentLevel < UpgradeManager.GetLevelUnlock(name) || seen.GetInt(name) >= level) return false;
        // Nothing is recorded here, yet level 2 still exceeds the stored value later.
        if (level == 1 && item.ignoreAnimLevel1) return false;
        foreach (var together in listObjAnim.FindAll(i => i.configName == name))
        {
            // Switching off first makes OnEnable run even for an item that is already active.
            together.Node.Active = false;
            together.Node.Active = true;
        }
        seen.SetInt(name, level);
        return true;
    }
}
