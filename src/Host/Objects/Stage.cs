using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Host;

/// <summary>
/// The running game: its tree, clocks and services. A frame is: clocks, input, change of scenes, first-frame steps,
/// per-frame steps, routines, tweens and delayed calls, layout, drawing, end-of-frame waits, removals.
/// </summary>
public sealed partial class Stage : IDisposable
{
    readonly LiveList perFrame = new();
    readonly List<Component> starting = [];
    readonly List<object> dead = [];

    public Stage(StageOptions? options = null)
    {
        Current = this;
        Options = options ?? new StageOptions();
        Clock = new Clock(Options.DeviceTime);
        Random = Options.Seed is { } seed ? new Random(seed) : new Random();
        Root = new Node("stage") { IsRoot = true, SizeDelta = View.Size };
        Root.RefreshTree();
        Lasting = new Node("lasting", Root);
        Lasting.Fill();
        Scenes = new Scenes(this);
        OpenServices();
    }

    /// <summary>The one that runs. Tests make a new one each.</summary>
    public static Stage Current { get; private set; } = null!;

    public StageOptions Options { get; }
    public Clock Clock { get; }
    public Random Random { get; }
    public Node Root { get; }

    /// <summary>What hangs here survives every change of scenes.</summary>
    public Node Lasting { get; }
    public Scenes Scenes { get; }
    public Routines Routines { get; } = new();
    public Tweens Tweens { get; } = new();
    public LayoutStep Layout { get; } = new();
    public DrawList DrawList { get; } = new();
    public Pointers Pointers { get; } = new();

    /// <summary>
    /// Raised after a click, for its sound. Silent buttons and those that do not shrink, such as a popup's shade, do not raise it.
    /// </summary>
    public event Action? ButtonClicked;

    /// <summary>Minimised: no frames until it is back.</summary>
    public bool Paused { get; private set; }

    /// <summary>
    /// A node that takes over the window, such as a full-screen ad. Until it is destroyed only it runs; the rest of the game gets no
    /// frames and no events, and its time stands still.
    /// </summary>
    public Node? Interlude { get => field is { Alive: true } ? field : null; set; }

    /// <summary>One frame. <paramref name="draw"/> gets its turn between layout and the end of the frame.</summary>
    public void Frame(double realSeconds, Action<Stage>? draw = null) => Step(realSeconds, Math.Min(realSeconds, Clock.LongestFrame), draw);

    /// <summary>
    /// A frame for the player. A long one is played in steps of about 1/60 s, of which the last is drawn. Staff begin each job a step after
    /// the one before, so in a single step guests would wait longer on a slow computer.
    /// </summary>
    public void FrameInSteps(double realSeconds, Action<Stage> draw)
    {
        double gameSeconds = Math.Min(realSeconds, Clock.LongestFrame);
        int steps = Math.Max(1, (int)Math.Round(gameSeconds * 60));
        for (int step = 1; step <= steps; step++)
            Step(step == 1 ? realSeconds : 0, gameSeconds / steps, step == steps ? draw : null);
    }

    void Step(double realSeconds, double gameSeconds, Action<Stage>? draw)
    {
        if (Paused)
        {
            Clock.PassUnseen(realSeconds);
            return;
        }
        bool interrupted = Interlude != null;
        Clock.Advance(realSeconds, gameSeconds, interrupted);
        Sound.Step(realSeconds);
        if (!interrupted) Mailbox.Deliver();
        Pointers.Deliver();
        Keyboard.Deliver();
        if (!interrupted) Scenes.Step();
        RunStarts();
        perFrame.Run(static c => { if (Current.Runs(c.Node)) c.OnFrame(Current.Clock.Delta); });
        Routines.Step(this);
        Tweens.Step(this);
        Layout.Run();
        if (draw != null) Guard(draw, this, static (d, stage) => d(stage));
        Routines.StepEndOfFrame(this);
        RemoveDead();
        Preferences.Step(realSeconds);
    }

    /// <summary>Whether the node gets frames now.</summary>
    internal bool Runs(Node? node)
    {
        if (Interlude is not { } interlude) return true;
        while (node != null && node != interlude) node = node.Parent;
        return node != null;
    }

    void RunStarts()
    {
        // Components added during these steps start in the next frame.
        int count = starting.Count;
        for (int i = 0; i < count; i++)
        {
            var c = starting[i];
            if (c.Started || !c.IsActive) continue;
            if (!Runs(c.Node))
            {
                starting.Add(c);
                continue;
            }
            c.Started = true;
            Guard(c, static c => c.OnStart());
            if (c.IsActive && Steps.Of(c).HasFrame && c.LiveSlot < 0) perFrame.Add(c);
        }
        starting.RemoveRange(0, count);
    }

    internal void Wake(Component c)
    {
        if (c.Awake) return;
        c.Awake = true;
        Guard(c, static c => c.OnEnable());
        if (!c.IsActive) return;
        if (!c.Started) starting.Add(c);
        else if (Steps.Of(c).HasFrame && c.LiveSlot < 0) perFrame.Add(c);
    }

    internal void Sleep(Component c)
    {
        if (!c.Awake) return;
        c.Awake = false;
        perFrame.Remove(c);
        Guard(c, static c => c.OnDisable());
        Guard(c, static c => c.AfterDisable());
    }

    internal void Bury(object nodeOrComponent) => dead.Add(nodeOrComponent);

    /// <summary>Runs the last steps of all destroyed nodes and removes them, including those destroyed meanwhile.</summary>
    internal void RemoveDead()
    {
        for (int i = 0; i < dead.Count; i++)
        {
            if (dead[i] is Node node) node.Remove();
            else if (dead[i] is Component component) component.Node.Remove(component);
        }
        dead.Clear();
    }

    public void SetPaused(bool paused)
    {
        if (Paused == paused) return;
        Paused = paused;
        Sound.SetPaused(paused);
        TellAll(c => { if (Runs(c.Node)) c.OnPause(paused); });
        Preferences.Save();
    }

    public void SetFocus(bool focused)
    {
        Pointers.PlayerIsAway = !focused;
        if (!focused) Pointers.Cancel();
        TellAll(c => { if (Runs(c.Node)) c.OnFocus(focused); });
    }

    /// <summary>The player closes the game: all components get the quit step, then the preferences are saved.</summary>
    public void Quit()
    {
        TellAll(c => c.OnQuit());
        Preferences.Save();
    }

    internal void TellClicked() => GuardAll(ButtonClicked);

    void TellAll(Action<Component> notice)
    {
        foreach (var component in Root.GetAllBelow<Component>(hiddenToo: false).ToArray())
            if (component.Created && component.Alive) Guard(component, notice);
    }

    /// <summary>Active components of that type, lasting ones included.</summary>
    public IEnumerable<T> FindAll<T>() where T : class =>
        Root.GetAllBelow<T>(hiddenToo: false).Where(c => c is not Component { IsActive: false });

    public T? Find<T>() where T : class => FindAll<T>().FirstOrDefault();

    /// <summary>Runs a callback that may fail: the failure is logged and stops nothing else.</summary>
    public static void Guard<T>(T target, Action<T> step)
    {
        try { step(target); }
        catch (Exception e) { Log.Error(e, target); }
    }

    internal static void Guard<T, A>(T target, A argument, Action<T, A> step)
    {
        try { step(target, argument); }
        catch (Exception e) { Log.Error(e, target); }
    }

    /// <summary>Each of several callbacks, in joining order; one that fails does not keep the others from running.</summary>
    public static void GuardAll(Action? actions)
    {
        foreach (var action in Delegate.EnumerateInvocationList(actions)) Guard(action, static a => a());
    }

    internal static void GuardAll<T>(Action<T>? actions, T argument)
    {
        foreach (var action in Delegate.EnumerateInvocationList(actions)) Guard(action, argument, static (a, about) => a(about));
    }

    public void Dispose()
    {
        Root.Destroy();
        RemoveDead();
        CloseServices();
    }
}
