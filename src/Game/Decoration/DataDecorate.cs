/// <summary>The player's progress in one decoration area, with a model for each item.</summary>
public sealed class DataDecorate(int id) : DataRecord<Dictionary<int, DecorateModel>>("deco_" + id);
