/// <summary>The player's progress and coins in one hotel.</summary>
public sealed class DataHotel(int hotelId) : DataItemBase("hot_" + hotelId)
{
    public DataUpgrade upgrade { get; } = new(hotelId);
    public DataLevelStage dataLevelStage { get; } = new($"hot_{hotelId}_lvlstg");

    /// <summary>Levels completed, which is also the last one completed.</summary>
    public int Level { get => GetInt("lvl", 0); set => SetInt("lvl", value); }

    /// <summary>1 when the player may play here.</summary>
    public int UnLock { get => GetInt("unlock", 0); set => SetInt("unlock", value); }
    public int Coins { get => GetInt("pc", 0); set => SetInt("pc", value); }

    /// <summary>When the hotel list's coins can be claimed again, in the device's time; empty: now.</summary>
    public string TimeReward { get => GetString("tw", ""); set => SetString("tw", value); }
    public int StarGift { get => GetInt("star_c", 0); set => SetInt("star_c", value); }
    public int StarStage { get => GetInt("star_stage", 0); set => SetInt("star_stage", value); }
    public int StarClaimIndex { get => GetInt("star_claimidx", 0); set => SetInt("star_claimidx", value); }

    public override void Reset()
    {
        base.Reset();
        upgrade.Reset();
        dataLevelStage.Reset();
    }
}
