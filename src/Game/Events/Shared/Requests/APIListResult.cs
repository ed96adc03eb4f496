/// <summary>A reply with a list, which is empty if the data is no array.</summary>
public sealed class APIListResult<T> : APIResultBase
{
    public List<T> rows { get; private set; } = [];

    protected override void ReadData()
    {
        if (dataJArray != null) rows = JsonUtils.DeserializeObject<List<T>>(data) ?? [];
    }
}
