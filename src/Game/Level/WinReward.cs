/*
 * Works out the coins of a won level in the constructor, from a copy of the level's counters and
 * the rates in the general data, and pays them. The parts are fixed from then on, so the purse,
 * achievements, chapters, events and analytics that Book serves get the same Total. Book pays
 * through Grant and then reports; Grant alone only pays. Each call pays the full total, so a win
 * should use one of them, once.
 */
namespace GamePlay;

/// <summary>What a won level pays, part by part.</summary>
public sealed class WinReward
{
    readonly LevelData level;

    /// <summary>
    /// Cloned when the object is created, before the constructor body reads it, so the reward rests
    /// on its own copy and not on the running counters.
    /// </summary>
    public readonly LevelDataCount Count = GamePlayManager.dataCount.Clone();
    public readonly int Likes, Smiles, MatchKeys, Trash, MissKey, MissOrder, Outfits;

    public WinReward(LevelData level)
    {
        this.level = level;
        var rules = GamePlayDataManager.generalData;
        (LikesOpen, SmilesOpen, MatchKeysOpen) =
            (GameUtils.IsFeatureUnlocked(rules.unlockLike), GameUtils.IsFeatureUnlocked(rules.unlockSmile),
                GameUtils.IsFeatureUnlocked(rules.unlockMatchKey));
        // A feature that is still locked pays 0 whatever was counted. With 12 likes and a rate of
        // 2, an open one pays 24.
        Likes = LikesOpen ? Count.likes * rules.coinLike : 0;
        Smiles = SmilesOpen ? Count.smiles * rules.coinSmile : 0;
        MatchKeys = MatchKeysOpen ? Count.match_keys * rules.coinMatchKey : 0;
        // The next three are flat amounts that depend on the kind of level, not on a count.
        Trash = APIManager.IsLevelTrash(level) ? rules.coinLvTrash : 0;
        MissKey = APIManager.IsLevelMissKey(level) ? rules.coinLvMissKey : 0;
        MissOrder = APIManager.IsLevelMissOrder(level) ? rules.coinLvMissOrder : 0;
        // Derived from the gold alone, and added to that gold in Total.
        Outfits = APIManager.GetCoinByFashion(Count.gold);
    }

    public bool LikesOpen { get; }
    public bool SmilesOpen { get; }
    public bool MatchKeysOpen { get; }
    public int Total => Count.gold + Outfits + Likes + Smiles + MatchKeys + Trash + MissKey + MissOrder;

    /// <summary>Pays, and tells everybody who counts what guests and levels bring.</summary>
    public void Book()
    {
        Grant("GameWin");
        EventHalloween.APIManager.AddCandyWin();
        // Only this score waits for the unlock; the calls below pass on the raw counts.
        if (LikesOpen) DailyQuestManager.AddScoreLike(Count.likes);
        DailyQuestManager.AddScoreCheckOut(Count.num_cus_checkout);
        AchievementManager.GameWinEvent(Total, Count.smiles);
        ChapterManager.GameWinEvent(GamePlayManager.currentLevel, GamePlayManager.currentHotel, Total, Count.likes, Count.smiles);
        EventHT.APIManager.OnGameWin(Count, Total, onlyCoin: false);
        var report = LevelReport.Run(level, GamePlayManager.boostData).With(Count, "coin_total", Total);
        // Has to be read before ForgetLosses runs below.
        report["lose_times"] = LevelReport.TimesLost;
        GameAnalytics.TrackEventGamePlay("Win", report);
        GameAnalytics.TrackEventGamePlayOld("GameWin", report);
        GameAnalytics.SetLastLevelWin();
        GameAnalytics.SetTotalStar();
        LevelReport.ForgetLosses();
        MediationAdsController.CountLevelWin();
        Decorate.DecorateManager.AddCardWin(level.card_deco);
    }

    /// <summary>Into the hotel's purse. Whoever shows it tells the top bar.</summary>
    public void Grant(string changeType) =>
        CurrencyManager.AddCoin(GamePlayManager.currentHotel, Total, raiseEvent: false,
            new() { ["location"] = "GamePlay", ["change_type"] = changeType });
}
