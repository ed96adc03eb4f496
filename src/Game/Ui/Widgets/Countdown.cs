using Lobbyhop.Host.Drawing;

/// <summary>Shows the time that is left, by default once a second while it is visible. It sits on a label or above one called txtTime.</summary>
public sealed class Countdown : Component
{
    Func<int>? secondsLeft;
    Action? onOver;
    Routine? ticking;

    public Label? txtTime;

    /// <summary>Seconds between two looks at the time.</summary>
    public float interval = 1;

    /// <summary>A pattern of <see cref="GameUtils.GetTimeString(string, int)"/>, like "%mm:%ss". Empty: the two largest units.</summary>
    public string format = "";

    /// <summary>A term with the parameter TIME to put the time into. Empty: the time alone.</summary>
    public string term = "";

    /// <param name="onOver">Called once when no time is left: inside this call if that is so already and the label is visible.</param>
    /// <param name="secondsLeft">Asked at every tick, so the countdown follows whatever clock it reads.</param>
    public void Show(Func<int> secondsLeft, Action? onOver = null)
    {
        this.secondsLeft = secondsLeft;
        this.onOver = onOver;
        if (IsActive) OnEnable();
    }

    /// <summary>Counts down to a moment of the server's clock.</summary>
    public void ShowUntil(DateTime serverTime, Action? onOver = null) =>
        Show(() => (int)Math.Ceiling((serverTime - TimeUtils.GetStableServerTime()).TotalSeconds), onOver);

    /// <summary>Leaves the text as it is and calls nobody.</summary>
    public void Stop()
    {
        secondsLeft = null;
        onOver = null;
        ticking?.End();
    }

    protected override void OnEnable()
    {
        ticking?.End();
        if (secondsLeft == null) return;
        ticking = this.InvokeRepeatingSafe(Tick, interval, interval);
        Tick();
    }

    protected override void OnDisable() => ticking?.End();

    void Tick()
    {
        int left = Math.Max(0, secondsLeft!());
        string time = format == "" ? GameUtils.GetTimeStringFormat(left) : GameUtils.GetTimeString(format, left);
        var label = txtTime ?? Get<Label>()!;
        if (term == "") label.Text = time;
        else label.SetTextI18n(term, "TIME", time);
        if (left > 0) return;
        var over = onOver;
        Stop();
        over?.Invoke();
    }
}
