/// <summary>The player's progress in one decoration area, with a model for each item.</summary>
public sealed class DataDecorate(int id) : DataById<DecorateModel>("deco_" + id)
{
    /// <summary>The stage whose items are being decorated; one past the last when all are.</summary>
    public int StageDeco { get => GetInt("stg_deco", 1); set => SetInt("stg_deco", value); }

    /// <summary>The stage whose gifts are being claimed; one past the last when all are.</summary>
    public int StageReward { get => GetInt("stg_rw", 1); set => SetInt("stg_rw", value); }

    /// <summary>The position of the next gift in that stage.</summary>
    public int ClaimIndex { get => GetInt("clm_idx", 0); set => SetInt("clm_idx", value); }

    /// <summary>All cards that were spent.</summary>
    public int Score { get => GetInt("score", 0); set => SetInt("score", value); }

    protected override DecorateModel Empty(int itemId) => new() { id = itemId };

    public void SaveModel(DecorateModel model) => Save(model.id, model);
}
