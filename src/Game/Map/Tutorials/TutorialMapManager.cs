/// <summary>
/// Tutorials outside the levels: which one is due, and how it plays. Each is a row of the table; its steps drive the
/// screens themselves, so nothing that the player taps can go another way.
/// </summary>
public sealed partial class TutorialMapManager : SingletonPersistent<TutorialMapManager>
{
    /// <summary>Tutorials that explain an upgrade, and the item without which they are pointless.</summary>
    static readonly Dictionary<string, int> upgradeOf = new() { ["mtut_upgrade"] = 1, ["mtut_lv8"] = 6 };

    public TutorialData? tutorialMapData { get; private set; }
    public bool IsRunning => tutorialMapData is { save_key: not "" };

    /// <summary>The item whose upgrade the running tutorial explains; otherwise null.</summary>
    public int? TaughtUpgrade => tutorialMapData is { } row && upgradeOf.TryGetValue(row.save_key, out int item) ? item : null;

    static List<TutorialData> Rows => TableManager.Instance.tableTutorialMap.configs;
    static DataTutorial Done => DataManager.Get().tutorial;

    /// <summary>Looks for a tutorial that is due there, and makes it the current one.</summary>
    /// <param name="levelShow">The level about to be played; -1: as many as are done in that hotel.</param>
    public bool IsTutorialTrigger(TUTORIAL_LOCATION location, int levelShow, int hotelId)
    {
        if (levelShow == -1) levelShow = DataManager.Get().GetHotelLevel(hotelId);
        if (Rows.Find(row => row.location == (int)location && IsDue(row, levelShow, hotelId)
            && (location != TUTORIAL_LOCATION.MAP || CanPoint(row))) is not { } due) return false;
        tutorialMapData = due;
        return true;
    }

    static bool IsDue(TutorialData row, int level, int hotelId)
    {
        bool anywhere = row.check_unlock == 1;
        if (!anywhere && row.hotel_id != hotelId) return false;
        if (level != row.level_show && !(anywhere && IsReached(row))) return false;
        return !IsDone(row) && !IsUpgradeUnavailable(row);
    }

    /// <summary>A feature whose button is not on the map is not explained there.</summary>
    bool CanPoint(TutorialData row) => row.steps is not [{ obj_focus: not "" } first, ..] || GetFocusObject(first.obj_focus) != null;

    static bool IsReached(TutorialData row) => GameUtils.IsFeatureUnlocked(new UnlockData { hotel = row.hotel_id, level = row.level_show });
    static bool IsDone(TutorialData row) => Done.GetInt(row.save_key) != 0;

    /// <summary>Already bought, or too expensive: the steps after the purchase would point at buttons that never appear.</summary>
    static bool IsUpgradeUnavailable(TutorialData row)
    {
        if (row.location != (int)TUTORIAL_LOCATION.MAP || !upgradeOf.TryGetValue(row.save_key, out int item)) return false;
        if (DataManager.Get().GetDataUpgrade(row.hotel_id).GetModel(item).level >= 2) return true;
        return UpgradeManager.GetUpgradeDatas(row.hotel_id)?.Find(item, 2)?.costCoin > CurrencyManager.GetCoin(row.hotel_id);
    }

    static TutorialData? Find(string saveKey) => saveKey == "" ? null : Rows.Find(row => row.save_key == saveKey);

    /// <summary>That tutorial, if it is still to come.</summary>
    public TutorialData? HasTutData(string save_key) => Find(save_key) is { } row && !IsDone(row) ? row : null;

    /// <summary>Starts that tutorial if it is still to come.</summary>
    public bool CheckCustomTut(string save_key)
    {
        if (HasTutData(save_key) is not { } row) return false;
        InitTutorialData(row);
        StartTutorial();
        return true;
    }

    public void InitTutorialData(TutorialData data) => tutorialMapData = data;

    /// <summary>Progress was set from outside: whoever is past the lucky wheel's introduction does not get it any more.</summary>
    public void OnForceSetData()
    {
        if (Find("mtut_spin") is not { } spin || DataManager.Get().GetHotelLevel(spin.hotel_id) < spin.level_show) return;
        foreach (var row in new[] { spin, Find("mtut_spin_end"), Find("mtut_spin_cb") })
            if (row != null) Done.SetInt(row.save_key, 1);
    }

    static void MarkDone(TutorialData row)
    {
        Done.SetInt(row.save_key, 1);
        if (row.save_key2 != "") Done.SetInt(row.save_key2, 1);
    }
}
