/// <summary>
/// What the end of a round means in every event. Screens outlive it, so they ask at the moment when a button is pressed.
/// </summary>
public static class RoundEnd
{
    /// <summary>For what is of use only in a running round: unless it still runs, the player is told and nothing may be paid.</summary>
    public static bool Refuses(this EventRecord? round)
    {
        if (round is { IsRunning: true }) return false;
        TellPlayer();
        return true;
    }

    /// <summary>Without the server's time, a round may only seem to be over.</summary>
    public static void TellPlayer() => UIUtils.Notice(TimeUtils.useServerTime ? "event_end_text" : UIUtils.NoServer);

    /// <summary>
    /// The next round wipes the progress of an ended one or counts something else. It therefore waits while a level is played or
    /// something is shown on the map.
    /// </summary>
    /// <param name="owesReward">The map has yet to show what the last level has brought.</param>
    public static bool StaysBefore(this EventRecord? round, EventRecord? next, bool owesReward = false)
    {
        bool goesOn = next is { SecondsLeft: > 0 } && next.id == round?.id;
        return round != null && !goesOn && (owesReward || IsPlayerBusy);
    }

    public static bool IsPlayerBusy => GameUtils.InSceneGamePlay() || UIMap.Instance is { IsAtRest: false };
}
