/// <summary>Maps an analytics event to a token of the attribution service.</summary>
public sealed class EventTrackingData
{
    public string analytics_event = "";
    public string attribution_event = "";
    public int enable_track;
}
