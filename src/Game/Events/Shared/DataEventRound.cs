/// <summary>Saved progress that belongs to one round of an event and is wiped with it.</summary>
/// <param name="name">The event's name in the log.</param>
public abstract class DataEventRound(string storageKey, string name) : DataItemBase(storageKey)
{
    /// <summary>0 while no round is recorded.</summary>
    public int EventId { get => GetInt("event_id"); set => SetInt("event_id", value); }

    /// <summary>Records the current round, and wipes the progress of the last one.</summary>
    /// <param name="id">0 if no round is on.</param>
    /// <returns>False if the last one goes on, or there was none.</returns>
    public bool BeginRound(int id)
    {
        int last = EventId;
        if (id == last) return false;
        if (last != 0)
        {
            Log.Info("reset event " + name);
            ClearIntValues();
            ClearStringValues();
        }
        if (id != 0) EventId = id;
        return last != 0;
    }
}
