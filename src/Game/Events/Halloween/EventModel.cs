namespace EventHalloween;

public sealed class EventModel : EventRecord
{
    /// <summary>The round stays visible for a while after its end.</summary>
    public string time_show_to = "";

    public int SecondsShown => SecondsUntil(time_show_to);
    public override bool IsReadable => base.IsReadable && ServerTime.IsDate(time_show_to);
}
