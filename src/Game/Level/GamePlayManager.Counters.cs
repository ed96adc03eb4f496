namespace GamePlay;

// What guests bring, and what the level does not forgive.
public sealed partial class GamePlayManager
{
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
        if (hasGameResult || finishCountTime) return;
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
        FailIf(currentLevelData.no_banished, GamePreviousState.MissKey);
    }

    public void HandleMissOrder()
    {
        dataCount.no_expire++;
        FailIf(currentLevelData.no_expire, GamePreviousState.MissOrder);
    }

    public void HandleTrashItem()
    {
        dataCount.no_trash++;
        FailIf(currentLevelData.no_trash, GamePreviousState.Trash);
    }

    void FailIf(int forbidden, GamePreviousState reason)
    {
        // A decided level stays as it is, whatever goes wrong while the staff still cheer.
        if (forbidden <= 0 || hasGameResult) return;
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
