namespace EventEndless;

/// <summary>One round of the endless challenge.</summary>
public sealed class EventData : EventRecord
{
    public EventCountBy count_by;

    /// <summary>The results stay on the map until then.</summary>
    public string show_to = "";

    public int SecondsShown => SecondsUntil(show_to);

    /// <summary>The term that says what a run scores.</summary>
    public string ContentTerm => $"Endless/content_{(int)count_by}";
}
