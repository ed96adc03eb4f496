/// <summary>A reply with the player's standing in one round.</summary>
public sealed class APIStandingResult<T> : APIResultBase where T : class
{
    /// <summary>Null while the player has none.</summary>
    public T? meData { get; private set; }

    protected override void ReadData()
    {
        if (dataResponse is { Count: > 0 }) meData = JsonUtils.DeserializeObject<T>(data);
    }
}
