/*
 * Tests everything that waits: delayed calls, tweens, sequences, routines and the splitting of
 * long frames. Each test gets a new stage with one node that owns what it starts. Callbacks write
 * through Say, Frames moves time on by sixteenths of a second, and Expect compares the lines and
 * empties them, so each Expect covers the frames since the one before.
 */
namespace Lobbyhop.Tests;

public sealed class TimeTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> lines = [];
    readonly Node node;

    /// <summary>
    /// The node is made here because a field initialiser cannot read another instance field such as
    /// stage.
    /// </summary>
    public TimeTests() => node = new Node("owner", stage.Lasting);

    public void Dispose() => stage.Dispose();

    void Expect(params string[] expected)
    {
        Assert.Equal(expected, lines);
        lines.Clear();
    }

    void Say(string line) => lines.Add(line);

    /// <summary>Of a sixteenth of a second, which adds up without rounding.</summary>
    void Frames(int count)
    {
        for (int i = 0; i < count; i++) stage.Frame(1 / 16.0);
    }

    /// <summary>
    /// A delay of 0 means the next frame, also for a call made inside another one. A call that
    /// keeps renewing itself thus cannot hold up a frame for ever.
    /// </summary>
    [Fact]
    public void A_delayed_call_never_runs_in_the_frame_that_makes_it()
    {
        node.After(0, () =>
        {
            Say("first");
            node.After(0, () => Say("second"));
        });
        Expect();
        Frames(1);
        Expect("first");
        Frames(1);
        Expect("second");
    }

    /// <summary>
    /// Numbers are shared: 1000 stands for two calls, which pause and resume together. "paused" has
    /// used 1 of its 3 sixteenths before the pause, so it comes in the second frame after it, ahead
    /// of the tick made later.
    /// </summary>
    [Fact]
    public void Delayed_calls_pause_go_on_and_end_by_their_number()
    {
        node.After(3 / 16f, () => Say("paused"), id: 1000);
        node.After(3 / 16f, () => Say("killed"), id: 1001);
        node.After(3 / 16f, () => Say("free"));
        node.Every(1 / 16f, () => Say("tick"), id: 1000);
        Frames(1);
        Expect("tick");
        stage.Tweens.PauseAll(1000);
        stage.Tweens.KillAll(1001);
        Frames(20);
        Expect("free");
        stage.Tweens.ResumeAll(1000);
        Frames(2);
        Expect("tick", "paused", "tick");
    }

    /// <summary>
    /// Two frames are one of delay and one of four of the way, 8 / 4 = 2. The pause adds nothing,
    /// and at double speed one frame adds 4, which makes 6. The notice reads 8, so the end value is
    /// written before it.
    /// </summary>
    [Fact]
    public void A_tween_writes_nothing_early_and_its_end_before_the_notice()
    {
        float value = -1;
        var tween = node.Count(0f, 8f, 4 / 16f, v => value = v).Eased(Ease.Linear).Delayed(1 / 16f).Then(() => Say($"end {value}"));
        Assert.Equal(-1, value);
        Frames(2);
        Assert.Equal(2, value, 3);
        tween.Pause();
        Frames(3);
        tween.Resume();
        tween.TimeScale = 2;
        Frames(1);
        Assert.Equal(6, value, 3);
        Expect();
        Frames(3);
        Expect("end 8");
    }

    /// <summary>
    /// With game time standing still the tween moves on. The 30 seconds count for less than .15,
    /// yet with one more sixteenth the .15 is reached, so they count for at least .0875.
    /// </summary>
    [Fact]
    public void Tweens_ignore_the_time_scale_and_count_a_long_frame_as_a_short_one()
    {
        stage.Clock.TimeScale = 0;
        node.After(.15f, () => Say("now"));
        stage.Frame(30);
        Expect();
        Frames(1);
        Expect("now");
    }

    /// <summary>
    /// An hour is cut to six steps of a sixtieth, .1 of game time, while real time takes all of it.
    /// FrameCount counts the steps, not the pictures.
    /// </summary>
    [Theory]
    [InlineData(1 / 144.0, 1, 1 / 144.0)]
    [InlineData(1 / 60.0, 1, 1 / 60.0)]
    [InlineData(1 / 30.0, 2, 1 / 30.0)]
    [InlineData(3600, 6, .1)]
    public void A_long_frame_is_played_in_steps_and_drawn_once(double seconds, int steps, double gameSeconds)
    {
        stage.FrameInSteps(seconds, _ => Say("drawn"));
        Expect("drawn");
        Assert.Equal((steps, seconds), (stage.Clock.FrameCount, stage.Clock.RealSeconds));
        Assert.Equal(gameSeconds, stage.Clock.GameSeconds, 1e-6);
    }

    /// <summary>
    /// A killed tween neither moves its node nor gives its notice. Complete skips the waiting but
    /// runs what is left in order, and leaves the node at the end value.
    /// </summary>
    [Fact]
    public void Killing_stops_and_completing_jumps()
    {
        node.At = default;
        node.MoveAtTo(new(10, 0), 1).Then(() => Say("killed")).Kill();
        var sequence = node.Sequence();
        sequence.Append(node.MoveAtTo(new(0, 5), 1).Then(() => Say("one"))).Wait(3).Call(() => Say("two")).Then(() => Say("end"));
        Frames(1);
        sequence.Complete();
        Expect("one", "two", "end");
        Assert.Equal(new Vector2(0, 5), node.At);
        Assert.False(sequence.Alive);
    }

    /// <summary>
    /// A frame is 10/160 of a second and a leg 3/160, so one frame holds three legs and a third of
    /// the fourth: 3 + 1/3. Each leg begins from the exact end of the one before.
    /// </summary>
    [Fact]
    public void A_sequence_skips_no_notice_and_loses_no_time_on_a_long_frame()
    {
        var walk = node.Sequence();
        for (int i = 0; i < 6; i++)
        {
            // A copy for the closure: the loop variable is shared by all rounds, and every notice
            // would report its last value.
            int leg = i;
            walk.Append(node.MoveAtTo(new(i + 1, 0), 3 / 160f).Eased(Ease.Linear).OnBegin(() => Say($"from {node.At.X}"))
                .Then(() => Say($"leg {leg}")));
        }
        Frames(1);
        Expect("from 0", "leg 0", "from 1", "leg 1", "from 2", "leg 2", "from 3");
        Assert.Equal(3 + 1 / 3f, node.At.X, 3);
        Frames(1);
        Assert.Equal(6, node.At.X);
        Assert.Equal("leg 5", lines[^1]);
    }

    /// <summary>
    /// Two rounds of 1/32 fit into a frame. Repeated(3) means three rounds in all with one notice
    /// after them; without a number it goes on, even while its node is inactive, until that node is
    /// destroyed.
    /// </summary>
    [Fact]
    public void Rounds_begin_at_the_first_values_and_an_endless_sequence_ends_with_its_owner()
    {
        node.Sequence().Append(node.MoveAtTo(new(1, 0), 1 / 32f).Then(() => Say($"{node.At.X}"))).Repeated(3).Then(() => Say("end"));
        Frames(2);
        Expect("1", "1", "1", "end");

        node.Sequence().Wait(1 / 32f).Call(() => Say("again")).Repeated();
        Frames(2);
        Expect("again", "again", "again", "again");
        node.Active = false;
        Frames(1);
        Expect("again", "again");
        node.Destroy();
        Frames(3);
        Expect();
    }

    /// <summary>
    /// The value grows by .5 a frame: .5, 1, 1.5, 2, 2.5, 3, 3.5, 4. Halves go to the even
    /// neighbour, so 1.5 and 2.5 both give 2.
    /// </summary>
    [Fact]
    public void Whole_numbers_round_halves_to_even()
    {
        var seen = new List<int>();
        node.Count(0, 4, .5f, seen.Add).Eased(Ease.Linear);
        Frames(8);
        Assert.Equal([0, 1, 2, 2, 2, 3, 4, 4], seen);
    }

    /// <summary>
    /// Game time runs at half speed, so the same 2/16 take two frames on the real clock and four on
    /// the game's.
    /// </summary>
    [Fact]
    public void A_routine_runs_to_its_first_wait_and_each_wait_follows_its_clock()
    {
        stage.Clock.TimeScale = .5f;
        var diary = Diary.On(node, []);
        diary.Run(Steps());
        Expect("begin");
        Frames(1);
        Expect("frame");
        Frames(2);
        Expect("real");
        Frames(4);
        Expect("game");

        IEnumerator<Wait> Steps()
        {
            Say("begin");
            yield return Wait.Frame;
            Say("frame");
            yield return Wait.RealSeconds(2 / 16f);
            Say("real");
            yield return Wait.Seconds(2 / 16f);
            Say("game");
        }
    }

    [Fact]
    public void A_routine_ends_with_its_node_but_not_with_its_switch()
    {
        var diary = Diary.On(node, []);
        diary.Run(Ticks());
        diary.Enabled = false;
        Frames(2);
        Expect("tick", "tick");
        // Hiding the node ends the routine for good; showing it again does not bring it back.
        node.Active = false;
        node.Active = true;
        Frames(2);
        Expect();

        Routine self = null!;
        self = diary.Run(EndsItself());
        Frames(3);
        // Ending a routine that has already ended does nothing.
        self.End();
        Expect("once");

        diary.Run(Ticks());
        node.Destroy();
        Frames(2);
        Expect();

        IEnumerator<Wait> Ticks()
        {
            while (true)
            {
                yield return Wait.Frame;
                Say("tick");
            }
        }

        IEnumerator<Wait> EndsItself()
        {
            while (true)
            {
                // Must wait before it uses self: Run goes on to the first wait before it returns,
                // and until then self is null.
                yield return Wait.Frame;
                Say("once");
                self.End();
            }
        }
    }
}
