namespace GamePlay;

// What guests bring, and what the level does not forgive.
public sealed partial class GamePlayManager
{
    /// <summary>Nothing counts any more once the level is decided or its time is up.</summary>
    public static bool StillCounts => !hasGameResult && !finishCountTime;

    /// <summary>Coins for a service, and a like from who is happy with it.</summary>
    public void TakePay(int coins, BubbleStatus mood, Vector2 from, bool isMale = true)
    {
        if (!StillCounts) return;
        AddCoin(coins);
        EffectManager.Instance?.CreatAnim(EffectType.AddCoin, from, coins, isMale);
        if (mood != BubbleStatus.Happy || !GameUtils.IsFeatureUnlocked(GamePlayDataManager.generalData.unlockLike)) return;
        AddLike();
        EffectManager.Instance?.CreatAnim(EffectType.AddLike, from, 1, isMale);
    }

    public void AddCoin(int numCoin)
    {
        if (boostData.doubleIncome) numCoin *= 2;
        dataCount.gold += numCoin;
        Score(currentLevelData.gold, numCoin);
    }

    public void AddLike()
    {
        dataCount.likes++;
        Score(currentLevelData.likes, 1);
    }

    public void AddSmile()
    {
        dataCount.smiles++;
        Score(currentLevelData.smiles, 1);
    }

    public void AddKeysRoom()
    {
        if (!StillCounts) return;
        dataCount.keys++;
        Score(currentLevelData.keys, 1);
    }

    public void AddMatchKey()
    {
        dataCount.match_keys++;
        Score(currentLevelData.match_keys, 1);
    }

    static void Score(int goal, int delta)
    {
        if (goal > 0) onScoreChange.Fire(delta);
    }

    /// <summary>A guest leaves without having got a room.</summary>
    public void HandleMissKey()
    {
        dataCount.no_banished++;
        FailIf(currentLevelData.no_banished, GamePreviousState.MissKey, nameof(HandleMissKey));
    }

    public void HandleMissOrder()
    {
        dataCount.no_expire++;
        FailIf(currentLevelData.no_expire, GamePreviousState.MissOrder, nameof(HandleMissOrder));
    }

    public void HandleTrashItem()
    {
        dataCount.no_trash++;
        FailIf(currentLevelData.no_trash, GamePreviousState.Trash, nameof(HandleTrashItem));
    }

    void FailIf(int forbidden, GamePreviousState reason, string logLine)
    {
        // A decided level stays as it is, whatever goes wrong while the staff still cheer.
        if (forbidden <= 0 || hasGameResult) return;
        Log.Info(logLine);
        previousState = reason;
        CallNeedSecondChange();
    }

    public void HandleCusGoOut()
    {
        if (IsEndless) return;
        countCusGoOut++;
        if (countCusGoOut >= currentLevelData.num_cus) CheckGameResult();
    }
}
