namespace EventEndless;

/// <summary>The endless challenge, as levels and map know it.</summary>
public static class APIManager
{
    /// <summary>None while there is no event.</summary>
    public static EventData? eventData { get; set; }

    /// <summary>Asks the server for the event and for the rewards of the last one.</summary>
    public static void StartGame() { }

    /// <summary>The picture of what the event counts.</summary>
    public static string GetIconEvent() => eventData?.count_by switch
    {
        2 => "icon-like",
        3 => "icon-heart",
        4 => "key",
        5 => "match_key",
        _ => "coin_default",
    };

    /// <summary>The leaderboards are read anew when they are looked at next.</summary>
    public static void CheckToGetNewLeader() { }
}
