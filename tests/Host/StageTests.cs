/*
 * Drives a Stage by hand, one Frame call at a time, and compares the exact lines written meanwhile
 * with those expected. Diary components and plain callbacks write into the same list, so its order
 * shows how mail, input, component steps, tweens, layout and drawing follow one another. xUnit
 * makes a new instance for each test, which gives it a stage and a list of its own. Errors thrown
 * by callbacks are read back through LoggedErrors.Take.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Tests;

/// <summary>The order in which the game is called. Rules of the game lean on every line of it.</summary>
public sealed class StageTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> lines = [];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Compares the whole list in order, then empties it, so that the next call sees what was
    /// written since this one. Without arguments it asserts that nothing was written.
    /// </summary>
    void Expect(params string[] expected)
    {
        Assert.Equal(expected, lines);
        lines.Clear();
    }

    /// <summary>
    /// With no parent given, the node goes under Lasting, which is on the stage, so the create and
    /// enable lines are written before this returns.
    /// </summary>
    Diary New(string name, Node? parent = null) => Diary.On(new Node(name, parent ?? stage.Lasting), lines);

    [Fact]
    public void A_frame_has_one_order()
    {
        var press = stage.Lasting.Add<PressTeller>();
        press.Told = () => lines.Add("input");
        stage.Lasting.Layer = Layer.Screen;
        stage.Mailbox.Post(() => lines.Add("mail"));
        // The press waits for the frame: "input" is expected after "mail", and a line written here
        // would be lost in the Clear below.
        stage.Pointers.Down(default);
        var a = New("a");
        // Runs at once up to Wait.Frame and writes nothing yet; the rest is spread over the frame
        // below, "routine" after the frame steps and "end of frame" after the drawing.
        a.Run(Steps());
        a.Node.After(0, () => lines.Add("tween"));
        stage.Lasting.Add<Arranger>().Told = () => lines.Add("layout");
        stage.Lasting.LayoutChanged();
        var gone = New("gone");
        // Destroyed before its first frame, so it gets no start or frame line, but its disable and
        // destroy steps still come at the very end.
        gone.Node.Destroy();
        lines.Clear();

        stage.Frame(.02, _ => lines.Add("draw"));

        Expect("mail", "input", "start a", "frame a", "routine", "tween", "layout", "draw", "end of frame", "disable gone", "destroy gone");

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Frame;
            lines.Add("routine");
            yield return Wait.EndOfFrame;
            lines.Add("end of frame");
        }
    }

    /// <summary>
    /// Components under a node that is not on the stage stay silent. Once the tree is attached, its
    /// create steps all run before the first enable, parents before children.
    /// </summary>
    [Fact]
    public void Showing_and_hiding_run_their_steps_inside_the_call_parents_first()
    {
        var top = new Node("top");
        Diary.On(top, lines);
        Diary.On(new Node("left", top), lines);
        var right = Diary.On(new Node("right", top), lines);
        right.Node.Active = false;
        Expect();

        top.Parent = stage.Lasting;
        Expect("create top", "create left", "enable top", "enable left");
        // An inactive node is passed over when its tree is attached, so its create step comes with
        // its first activation. Later switches repeat enable and disable but not create.
        right.Node.Active = true;
        Expect("create right", "enable right");
        top.Active = false;
        Expect("disable top", "disable left", "disable right");
        top.Active = true;
        Expect("enable top", "enable left", "enable right");

        stage.Frame(.02);
        Expect("start top", "start left", "start right", "frame top", "frame left", "frame right");
        // Switches off the one component, not its node, and ends its frame steps until it is
        // enabled again.
        right.Enabled = false;
        Expect("disable right");
        stage.Frame(.02);
        Expect("frame top", "frame left");
    }

    /// <summary>
    /// The tree changes while the stage is still walking through it. The moved node and its child
    /// are created and enabled once, the hidden and the destroyed one not at all, and the walk
    /// still reaches "last".
    /// </summary>
    [Fact]
    public void A_creation_step_may_move_hide_and_destroy_its_neighbours()
    {
        var top = new Node("top");
        var mover = Diary.On(new Node("mover", top), lines);
        Diary.On(new Node("below", mover.Node), lines);
        var hidden = Diary.On(new Node("hidden", top), lines);
        var dead = Diary.On(new Node("dead", top), lines);
        Diary.On(new Node("last", top), lines);
        mover.Then = step =>
        {
            // Then is called for other steps too; without this check the enable step would make
            // the same changes again.
            if (step != "create") return;
            mover.Node.Parent = stage.Lasting;
            hidden.Node.Active = false;
            dead.Node.Destroy();
        };

        top.Parent = stage.Lasting;

        Expect("create mover", "create below", "create last", "enable mover", "enable below", "enable last");
    }

    /// <summary>
    /// Destroy takes effect in two stages. Alive, Children and Find show it at once, while the
    /// disable and destroy steps wait for the end of the next frame, in which no frame step runs
    /// for these two.
    /// </summary>
    [Fact]
    public void The_destroyed_are_dead_at_once_and_leave_at_the_end_of_the_frame()
    {
        var top = New("top");
        var below = New("below", top.Node);
        stage.Frame(.02);
        lines.Clear();

        top.Node.Destroy();
        Assert.False(below.Alive);
        Assert.Empty(stage.Lasting.Children);
        Assert.Null(stage.Find<Diary>());
        // Get on the node itself still answers after Destroy, so closing steps can reach their
        // neighbours.
        Assert.Same(below, below.Node.Get<Diary>());
        Expect();

        stage.Frame(.02);
        Expect("disable top", "disable below", "destroy top", "destroy below");
    }

    [Fact]
    public void Scenes_change_old_first_and_start_last()
    {
        stage.Scenes.Loaded += name => lines.Add($"loaded {name}");
        stage.Scenes.Register("one", () => Scene("one"));
        stage.Scenes.Register("two", () => Scene("two"));
        stage.Scenes.Load("one", () => lines.Add("done one"));
        stage.Frame(.02);
        // The swap comes before the start steps of the frame, so a new scene gets its start and
        // first frame step in the frame that brings it in.
        Expect("create one", "enable one", "loaded one", "done one", "start one", "frame one");

        var kept = new Node("kept", stage.Scenes.Current);
        // Takes the node out of the scene that is about to be destroyed; the last assertion finds
        // it alive and active two scenes later.
        stage.Scenes.Keep(kept);
        var load = stage.Scenes.Load("two", () => lines.Add("done two"));
        // Holds the swap back: progress stops at .9 and the old scene goes on getting its frames.
        load.AllowActivation = false;
        // Asking again for the scene under way returns the same load and adds the second callback
        // to it, hence "done two" and then "done again".
        Assert.Same(load, stage.Scenes.Load("two", () => lines.Add("done again")));
        // A different scene waits its turn and comes in the frame after "two" has arrived.
        stage.Scenes.Load("one", () => lines.Add("back"));
        stage.Frame(.02);
        stage.Frame(.02);
        Assert.Equal(.9f, load.Progress);
        Expect("frame one", "frame one");

        load.AllowActivation = true;
        stage.Frame(.02);
        Expect("disable one", "destroy one", "create two", "enable two", "loaded two", "done two", "done again", "start two", "frame two");
        stage.Frame(.02);
        Assert.Equal("one", stage.Scenes.Name);
        Assert.True(kept.Alive && kept.ActiveInTree);

        Node Scene(string name)
        {
            var scene = new Node(name);
            Diary.On(scene, lines);
            return scene;
        }
    }

    /// <summary>
    /// Mail is handled early in the frame, yet the swap it asks for waits for the next one, so the
    /// rest of a frame never finds its scene exchanged.
    /// </summary>
    [Fact]
    public void A_load_asked_for_in_a_frame_never_swaps_in_it()
    {
        stage.Scenes.Register("room", () => new Node("room"));
        stage.Mailbox.Post(() => stage.Scenes.Load("room"));
        stage.Frame(.02);
        Assert.Null(stage.Scenes.Current);
        stage.Frame(.02);
        Assert.Equal("room", stage.Scenes.Name);
    }

    [Fact]
    public void A_failing_callback_is_logged_and_stops_nothing()
    {
        foreach (string failing in new[] { "create", "enable", "start", "frame", "disable", "destroy" })
        {
            // Then is set after New has returned, when create and enable have already run. The
            // steps that throw are therefore start, frame, disable and destroy, which with the
            // tween makes the five errors counted below.
            New("a").Then = step => { if (step == failing) throw new InvalidOperationException(step); };
            New("b");
        }
        stage.Lasting.After(0, () => throw new InvalidOperationException("tween"));
        stage.Lasting.After(0, () => lines.Add("later"));
        stage.Frame(.02);
        stage.Lasting.DestroyChildren();
        stage.Frame(.02);

        Assert.Equal(5, LoggedErrors.Take().Length);
        Assert.Contains("later", lines);
        Assert.Equal(6, lines.Count(l => l == "destroy b"));
    }

    /// <summary>
    /// A paused stage runs no frame steps, but the 100 seconds still count as real time: .02 + 100
    /// = 100.02, with game time left at .02.
    /// </summary>
    [Fact]
    public void Minimised_means_no_frames_while_real_time_goes_on()
    {
        New("a");
        stage.Frame(.02);
        lines.Clear();
        stage.SetFocus(false);
        stage.SetPaused(true);
        stage.Frame(100);
        stage.SetPaused(false);
        stage.Quit();
        Expect("blur a", "pause a", "resume a", "quit a");
        Assert.Equal(100.02, stage.Clock.RealSeconds, 3);
        Assert.Equal(.02, stage.Clock.GameSeconds, 3);
    }

    [Fact]
    public void An_interlude_has_the_window_for_itself()
    {
        var game = New("game");
        game.Node.After(.1f, () => lines.Add("late"));
        stage.Frame(.02);
        // Created but not yet started when the interlude begins; its start has to wait until the
        // interlude is over.
        New("unborn");
        lines.Clear();

        var ad = New("ad");
        stage.Interlude = ad.Node;
        ad.Node.After(.1f, ad.Node.Destroy);
        stage.SetFocus(false);
        for (int i = 0; i < 4; i++) stage.Frame(.05);
        // Two frames of .05 belong to the ad, whose own tween then destroys it. The game's tween
        // stood at .02 and does not count those frames: it reaches .07 in the third and .12 in the
        // fourth, where "late" comes.
        Expect("create ad", "enable ad", "blur ad", "start ad", "frame ad", "frame ad", "disable ad", "destroy ad",
            "start unborn", "frame game", "frame unborn", "frame game", "frame unborn", "late");
    }

    [Fact]
    public void Another_parent_need_not_change_what_is_seen()
    {
        var canvas = new Node("canvas", stage.Lasting) { Scale = new(.015f), Rotation = 90, At = new(3, 1) };
        var icon = new Node("icon", canvas) { At = new(100, 0), Scale = new(-2, 2), Rotation = 30 };
        var seen = icon.World;
        icon.SetParent(stage.Lasting, keepWorldPlace: true);
        Assert.Equal(120, icon.Rotation, 3);
        // A point off both axes is compared, since the position alone would not betray a wrong
        // scale, mirroring or rotation. The new rotation is 90 + 30 = 120.
        Assert.True(Vector2.Distance(Vector2.Transform(new(5, 7), seen), icon.ToWorld(new(5, 7))) < 1e-4f);
    }

    [Fact]
    public void Standing_things_allocate_nothing()
    {
        for (int i = 0; i < 50; i++)
        {
            var node = new Node("a", stage.Lasting);
            node.Add<Idle>().Run(Forever());
            node.Count(0, 1, 1000, static _ => { });
            node.Sequence().Wait(.5f).Repeated();
        }
        for (int i = 0; i < 100; i++) stage.Frame(.02);
        // The hundred frames before this let one-time allocations happen outside the measurement.
        // In the two seconds measured the routines resume and the sequences begin new rounds,
        // while the counts of 1000 seconds stay under way. The counter is that of this thread, so
        // tests on other threads do not disturb it.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) stage.Frame(.02);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        static IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.RealSeconds(.1f);
        }
    }

    [Fact]
    public void Errors_that_the_console_refuses_end_nothing()
    {
        var console = Console.Error;
        Console.SetError(new FullConsole());
        Log.Error("as on a full disk");
        // Put back before the assertion, so that a failed one still finds the real console.
        Console.SetError(console);
        Assert.Single(LoggedErrors.Take());
    }

    sealed class FullConsole : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException();
    }

    sealed class Idle : Component
    {
        protected internal override void OnFrame(float seconds) { }
    }

    sealed class PressTeller : TouchBox, IPressHandler
    {
        public Action? Told;
        public void Pressed(Pointer pointer) => Told?.Invoke();
    }

    sealed class Arranger : Component, Lobbyhop.Host.Interface.ILayoutGroup
    {
        public Action? Told;
        public void Arrange() => Told?.Invoke();
    }
}
