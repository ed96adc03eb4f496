/// <summary>The three events whose progress is part of the saved game: tulip, world tour and candy board.</summary>
public static class StageEvents
{
    /// <summary>Asks for their current rounds. That needs the server's time, so before the first login nothing is sent.</summary>
    public static void Fetch()
    {
        EventWT.EventManagers.GetEventData();
        EventTulip.APIManager.GetEventData();
        EventHalloween.APIManager.GetEventData();
    }

    /// <summary>For when another saved game takes this one's place. The map's buttons then fetch the rounds again.</summary>
    public static void Clear()
    {
        EventWT.EventManagers.ClearAllData();
        EventTulip.APIManager.ClearAllData();
        EventHalloween.APIManager.ClearAllData();
    }
}
