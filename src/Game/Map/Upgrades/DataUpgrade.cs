/// <summary>The upgrades of one hotel: a model for each item that was ever bought.</summary>
public sealed class DataUpgrade(int hotelId) : DataRecord<Dictionary<int, UpgradeModel>>($"hot_{hotelId}_upgr")
{
    /// <summary>The saved model, or that of an item never bought, which is not part of the record yet.</summary>
    public UpgradeModel GetModel(int id) => Record.GetValueOrDefault(id) ?? new UpgradeModel { id = id };

    public void SaveModel(UpgradeModel data)
    {
        Record[data.id] = data;
        SaveRecord();
        AddChangedData(data.id.ToString(), ToRow(data));
    }

    /// <summary>The sum of all levels; it tells whose progress is ahead.</summary>
    public int CountAllUpgrade() => Record.Values.Sum(m => m.level);

    /// <summary>The server keeps each item as a row of five values.</summary>
    public override string ObjectValueToJson() => JsonUtils.SerializeObject(Record.ToDictionary(m => m.Key, m => ToRow(m.Value)));

    static object?[] ToRow(UpgradeModel m) => [m.id, m.level, m.time_dv, m.claim_dv, m.w_ad];
}
