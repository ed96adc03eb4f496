namespace EventHT;

/// <summary>The tournament of hotels, as levels and map know it.</summary>
public static class APIManager
{
    /// <summary>Asks the server for the event and for the rewards of the last one.</summary>
    public static void StartGame() { }
}
