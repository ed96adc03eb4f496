namespace EventEndless;

/// <summary>The endless challenge, as levels and map know it.</summary>
public static class APIManager
{
    /// <summary>None while there is no event.</summary>
    public static EventData? eventData { get; set; }
}
