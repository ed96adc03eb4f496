/// <summary>Asks for an event's next round once the current one is over.</summary>
/// <param name="secondsLeft">Null while no round is known.</param>
sealed class RoundWatch(Func<int?> secondsLeft, Action fetch)
{
    const double Pause = 60;

    double askedAt = double.NegativeInfinity;

    public void Update()
    {
        double now = Stage.Current.Clock.RealSeconds;
        // At 0 the round may still run on the server for a part of a second.
        if (secondsLeft() >= 0 || now < askedAt + Pause) return;
        askedAt = now;
        fetch();
    }
}
