namespace EventHalloween;

/// <summary>The rules of one stage of the board, over the saved game. Rewards are granted without change events.</summary>
/// <param name="Index">From 0.</param>
public readonly record struct CandyStage(int Index)
{
    static DataHalloween Saved => DataManager.Get().halloween;
    static int LastIndex => APIManager.Config.stages.Count - 1;

    public static IEnumerable<CandyStage> All => Enumerable.Range(0, LastIndex + 1).Select(static index => new CandyStage(index));
    public static CandyStage LastUnlocked => new(Math.Min(Saved.LastUnlockedStageIndex, LastIndex));

    public StageData Config => APIManager.Config.stages[Index];
    public bool IsLast => Index == LastIndex;
    public bool IsStageUnlocked => Index <= Saved.LastUnlockedStageIndex;
    public bool IsCompleted => Saved.GetClaimStageStatusByIndex(Index);
    public bool CanFlipTile => Saved.Candy >= Config.candyRequired;
    public int Pumpkins => Saved.GetPumpkinNum(Index);

    /// <summary>Every tile is turned over.</summary>
    public bool IsCleared => Saved.GetShownTileList(Index).Count >= Config.tileReward.Count;

    public bool IsFlipped(int tileId) => Saved.GetShownTileList(Index).Contains(tileId);
    public GameRewardItem RewardOf(int tileId) => Config.tileReward[tileId - 1].reward[0];

    /// <summary>The tile ids in board order. It is shuffled once a round, and again only if the table's tiles have changed.</summary>
    public List<int> GetOrder()
    {
        int[] ids = [.. Config.tileReward.Select(static tile => tile.tileId)];
        var order = Saved.GetRandomTileListByIndex(Index);
        if (order.Order().SequenceEqual(ids)) return order;
        Stage.Current.Random.Shuffle(ids);
        Saved.SetRandomTileListByIndex(Index, [.. ids]);
        return [.. ids];
    }

    /// <summary>Pays for a tile and grants what is under it. False if it is turned, locked or too dear.</summary>
    public bool Flip(int tileId)
    {
        if (!IsStageUnlocked || IsFlipped(tileId) || !CanFlipTile) return false;
        Saved.SubtractCandy(Config.candyRequired);
        EventManager.Fire(new CandyChangeEvent());
        var reward = RewardOf(tileId);
        if (reward.type == RewardType.Pumpkin) Saved.SetPumpkinNum(Index, reward.number);
        else GameUtils.SaveGameRewardItem(reward, raiseEvent: false, Report(TRACK_EVENT_NAME.CLAIM_TILE_HALLOWEEN));
        Saved.SetShownTileList(Index, tileId);
        return true;
    }

    /// <summary>Grants the stage's reward and opens the next one. False if pumpkins are missing, or if that was done before.</summary>
    public bool Complete()
    {
        if (IsCompleted || Pumpkins < Config.pumpkinRequired) return false;
        Saved.SetClaimStageStatusByIndex(Index);
        Saved.LastUnlockedStageIndex = Math.Clamp(Index + 1, LastUnlocked.Index, LastIndex);
        GameUtils.SaveListGameRewardItem(Config.pumpkinReward, raiseEvent: false, Report(TRACK_EVENT_NAME.CLAIM_STAGE_HALLOWEEN));
        GameAnalytics.TrackEvent("ClaimStageHalloween", new() { ["stageIdx"] = Index });
        return true;
    }

    Dictionary<string, object> Report(TRACK_EVENT_NAME change) =>
        new() { ["change_type"] = change, ["location"] = "Map", ["stageIdx"] = Index };
}
