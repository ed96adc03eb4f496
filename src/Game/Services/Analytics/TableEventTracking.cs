/// <summary>
/// Holds the rows that TrackingAutoEvent searches in list order.
/// </summary>
public sealed class TableEventTracking
{
    public List<EventTrackingData> configs = [];
}
