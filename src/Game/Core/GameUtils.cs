using System.Text.RegularExpressions;

/// <summary>Rules that the whole game shares.</summary>
public static partial class GameUtils
{
    public const string ProductName = "Lobbyhop", AppIdentifier = "example.lobbyhop";

    /// <summary>The player has reached that level of that hotel.</summary>
    public static bool IsFeatureUnlocked(UnlockData? data) => data != null && HasReached(data.hotel, data.level - 1);

    /// <summary>The player has completed that level.</summary>
    public static bool IsFeatureUnlockedCompleteLevel(UnlockData? data) => data != null && HasReached(data.hotel, data.level);

    /// <summary>The player is one level short of it, or further.</summary>
    public static bool IsFeatureUnlockedV2(UnlockData? data) => data != null && HasReached(data.hotel, data.level - 2);

    /// <summary>Whether the feature's button is seen, which may be earlier than the feature opens.</summary>
    public static bool IsFeatureActiveBtn(UnlockData? data) =>
        data is { hotel_btn: not -1, level_btn: not -1 } ? HasReached(data.hotel_btn, data.level_btn - 1) : IsFeatureUnlocked(data);

    static bool HasReached(int hotel, int completed)
    {
        var record = DataManager.Get().GetDataHotel(hotel);
        return (hotel == 1 || record.UnLock != 0) && record.Level >= completed;
    }

    public static string AppVersion { get; } = typeof(GameUtils).Assembly.GetName().Version!.ToString(3);
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
    public static bool HasInternet() => InternetManager.HasInternet();
    public static bool InSceneMap() => Stage.Current.Scenes.Name == SCENE_NAME.MAP;
    public static bool InSceneGamePlay() => Stage.Current.Scenes.Name == SCENE_NAME.GAMEPLAY;
    public static bool InSceneDownloadData() => Stage.Current.Scenes.Name == SCENE_NAME.DOWNLOAD_DATA;
    public static string GetHotelName(int hotelId) => HotelUtils.GetHotelNameI18n(hotelId);
    public static int GetNewestHotelId() => HotelDataManager.GetNewestUnlockedHotelId();

    /// <summary>Levels completed in all unlocked hotels.</summary>
    public static int GetTotalStars() =>
        HotelDataManager.GetListMapData().Select(m => DataManager.Get().GetDataHotel(m.hotel_id)).Where(h => h.UnLock != 0)
            .Sum(h => h.Level);

    /// <summary>Whether the player can do something with that kind of reward yet.</summary>
    public static bool IsUnLockRewardItem(RewardType type)
    {
        var rules = TableManager.Instance.tableGlobal;
        return type switch
        {
            RewardType.Coin or RewardType.Gem or RewardType.InfiniteLives or RewardType.HEART => true,
            >= RewardType.CardSuperMachine and <= RewardType.CardGenie => true,
            >= RewardType.SuperStaff and <= RewardType.DoubleIncome => BoostManager.IsUnLock(RewardKinds.BoosterOf(type)!.Value),
            RewardType.CARD_FASHION => IsFeatureUnlocked(rules.fashionUnlock),
            RewardType.CARD_DECO => IsFeatureUnlocked(rules.unlockDecorate),
            RewardType.RUBY or RewardType.MINI_GAME_STONE => IsFeatureUnlocked(rules.miniGameUnlock),
            _ => false,
        };
    }

    public static bool IsUnlockAnyBoost() =>
        BoostManager.IsUnLock(BoostType.SuperMachines) || BoostManager.IsUnLock(BoostType.DoubleIncome)
            || BoostManager.IsUnLock(BoostType.SuperStaff);

    /// <summary>Enough cards of one kind for a booster.</summary>
    public static bool HasBoostToConvert() => TableManager.Instance.tableGlobal.listRewardConvert
        .Exists(static type => CardConversion.CountBoosters((RewardType)type) > 0);

    /// <summary>
    /// Whether the new version comes after the old one, number by number. Where a part is no number there is nothing to update.
    /// </summary>
    public static bool IsNeedUpdateVersion(string oldVersion, string newVersion)
    {
        if (Parts(oldVersion) is not { } old || Parts(newVersion) is not { } next) return false;
        int differs = old.Zip(next).TakeWhile(p => p.First == p.Second).Count();
        return differs < old.Length && differs < next.Length ? next[differs] > old[differs] : next.Length > old.Length;
    }

    static int[]? Parts(string version)
    {
        var parts = new List<int>();
        foreach (string text in version.Split('.'))
        {
            if (int.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out int part))
            {
                parts.Add(part);
                continue;
            }
            Log.Error($"'{version}' is no version.");
            return null;
        }
        return [.. parts];
    }

    /// <summary>Leaves what every machine can write: no symbols, no controls, nothing beyond the basic plane.</summary>
    public static string RemoveEmoji(string text) => Emoji().Replace(text, "");

    [GeneratedRegex(@"[\p{C}\p{So}\u20E3]")]
    private static partial Regex Emoji();

    /// <summary>Anything but letters, digits and spaces, of any script.</summary>
    public static bool HasSpecialChars(string text) => text.Any(c => !char.IsLetter(c) && !char.IsDigit(c) && !char.IsWhiteSpace(c));

    public static string RemoveSpecialChars(string text) => string.Concat(text.Where(static c => !HasSpecialChars($"{c}")));

    static readonly PerStage<bool> firstTimeGoMap = new(static () => true);

    /// <summary>True once, and once more after <see cref="SetFirstTimeGoMap"/>.</summary>
    public static bool FirstTimeGoMap()
    {
        bool first = firstTimeGoMap.Value;
        firstTimeGoMap.Value = false;
        return first;
    }

    public static void SetFirstTimeGoMap() => firstTimeGoMap.Value = true;

    static readonly PerStage<bool> showUpdate = new(static () => false);

    /// <summary>The player has been told of a new version in this run.</summary>
    public static ref bool isShowUpdate => ref showUpdate.Value;
}
