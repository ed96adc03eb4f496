/// <summary>Asks for an event's next round once the current one is over.</summary>
/// <param name="secondsLeft">Null while no round is known.</param>
/// <param name="duringPlay">Also while the player is busy.</param>
sealed class RoundWatch(Func<int?> secondsLeft, Action fetch, bool duringPlay = false)
{
    const double Pause = 60;

    double askedAt = double.NegativeInfinity;

    public void Update()
    {
        double now = Stage.Current.Clock.RealSeconds;
        // At 0 the round may still run on the server for a part of a second.
        if (secondsLeft() >= 0 || now < askedAt + Pause || (RoundEnd.IsPlayerBusy && !duringPlay)) return;
        askedAt = now;
        fetch();
    }
}
