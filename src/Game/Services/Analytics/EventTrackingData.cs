/// <summary>An event of the statistics that the attribution service hears of, under its own name.</summary>
public sealed class EventTrackingData
{
    public string analytics_event = "";
    public string attribution_event = "";
    public int enable_track;
}
