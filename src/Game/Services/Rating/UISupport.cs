/// <summary>When players are asked what they think of the game: after some won levels, and never again once they have rated it.</summary>
public static class UISupport
{
    const string KeyRate = "rate", KeyClaimRate = "claim_rate", KeyShowRate = "show_rate", KeyCountPlayRate = "play_rate";
    const string KeyLikeFanpage = "like_fanpage", KeyClaimedLikeFanpage = "claim_like_fanpage";

    static DataCommon Saved => DataManager.Get().common;
    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    public static bool HasRated => Saved.GetInt(KeyRate) == 1;
    static bool IsOpen => GameUtils.IsFeatureUnlocked(Rules.unlockRate);

    /// <summary>The thank-you reward comes before the first prompt, and only once.</summary>
    public static bool CanAutoShowRateReward() => IsOpen && Saved.GetInt(KeyClaimRate) != 1;

    public static bool CanShowRate()
    {
        if (HasRated || Rules.countShowRate is not { Count: > 0 } steps) return false;
        return Saved.GetInt(KeyCountPlayRate) >= steps[Math.Min(Saved.GetInt(KeyShowRate), steps.Count - 1)];
    }

    /// <summary>Counts a won level towards the next prompt.</summary>
    public static void CountPlayRate()
    {
        if (IsOpen && !HasRated) Add(KeyCountPlayRate);
    }

    public static void CountShowRate() => Add(KeyShowRate);
    public static void ResetCountPlayRate() => Saved.SetInt(KeyCountPlayRate, 0);
    public static void SetKeyRate() => Saved.SetInt(KeyRate, 1);
    public static void SetKeyClaimRate() => Saved.SetInt(KeyClaimRate, 1);
    public static void SetKeyLikeFanpage() => Saved.SetInt(KeyLikeFanpage, 1);
    public static void SetKeyClaimedFanpage() => Saved.SetInt(KeyClaimedLikeFanpage, 1);

    static void Add(string key) => Saved.SetInt(key, Saved.GetInt(key) + 1);
}
