/// <summary>Saved progress that belongs to one round of an event and is wiped with it.</summary>
/// <param name="name">The event's name in the log.</param>
public abstract class DataEventRound(string storageKey, string name) : DataItemBase(storageKey)
{
    /// <summary>0 while no round is recorded.</summary>
    public int EventId { get => GetInt("event_id"); set => SetInt("event_id", value); }

    /// <summary>Does nothing and returns false while no round is recorded.</summary>
    public bool Wipe()
    {
        if (EventId == 0) return false;
        Log.Info("reset event " + name);
        ClearIntValues();
        ClearStringValues();
        return true;
    }
}
