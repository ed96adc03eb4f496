namespace EventEndless;

public sealed class EventData
{
    /// <summary>1 coins, 2 likes, 3 smiles, 4 keys, 5 matching rooms.</summary>
    public int count_by = 1;
}
