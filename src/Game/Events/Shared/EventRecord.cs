/// <summary>One round of a live event, as the server describes it. The members are named as on the wire.</summary>
public abstract class EventRecord
{
    public int id;
    public string time_from = "";

    /// <summary>The end of play.</summary>
    public string time_to = "";

    /// <summary>Whole seconds of play that remain; negative after the end.</summary>
    public int SecondsLeft => SecondsUntil(time_to);

    /// <summary>Play goes on, even if the machine has slept since the login.</summary>
    public bool IsRunning => DateTimeUtils.Parse(time_to) > TimeUtils.LatestServerTime;

    /// <summary>False if an end time is no date. Such a record says nothing about whether the round is over.</summary>
    public virtual bool IsReadable => ServerTime.IsDate(time_to);

    protected static int SecondsUntil(string time) => (int)(ServerTime.SecondsUntil(time) ?? 0);
}
