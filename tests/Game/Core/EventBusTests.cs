/*
 * Checks the order and lifetime of subscriptions in EventManager, with Rung as the event. A
 * Listener writes its node's name into the shared list heard and then runs its Then action, which
 * lets a test subscribe, unsubscribe, fire or throw in the middle of a firing. Expect compares the
 * whole list in order and clears it, so each call covers only the rings since the last one.
 */
namespace Lobbyhop.Tests;

public sealed class EventBusTests : IDisposable
{
    struct Rung { public string Who; }

    readonly Stage stage = new();
    readonly List<string> heard = [];

    public void Dispose() => stage.Dispose();

    void Ring(string who = "") => EventManager.Fire(new Rung { Who = who });

    void Expect(params string[] expected)
    {
        Assert.Equal(expected, heard);
        heard.Clear();
    }

    Listener New(string name, Action? then = null)
    {
        var listener = new Node(name, stage.Lasting).Add<Listener>();
        (listener.Heard, listener.Then) = (heard, then);
        EventManager.Subscribe<Rung>(listener, listener.OnRung);
        return listener;
    }

    [Fact]
    public void A_subscription_ends_when_its_component_is_hidden_or_only_when_it_is_destroyed()
    {
        var node = new Node("listener", stage.Lasting);
        var listener = node.Add<Listener>();
        listener.Listen<Rung>(e => heard.Add("shown " + e.Who));
        listener.ListenUntilDestroyed<Rung>(e => heard.Add("alive " + e.Who));
        Ring("a");
        node.Active = false;
        Ring("b");
        node.Destroy();
        // Destroy alone does not silence a listener until the frame ends, so a frame has to pass
        // before "c".
        stage.Frame(.1);
        Ring("c");
        Expect("shown a", "alive a", "alive b");
    }

    [Fact]
    public void Listeners_join_and_leave_while_an_event_is_fired()
    {
        Listener? last = null;
        Listener first = null!;
        first = New("first", () =>
        {
            if (last != null) return;
            EventManager.Unsubscribe<Rung>(first.OnRung);
            last = New("last");
        });
        // The name is added before Then runs, so the count is 2 in the first ring and 1 in the
        // second. First it removes a handler that has already left, then it removes last before
        // its turn comes.
        var second = New("second", () => EventManager.Unsubscribe<Rung>(heard.Count == 2 ? first.OnRung : last!.OnRung));
        // Subscribing the same handler again adds nothing: "second" is expected once in each ring.
        EventManager.Subscribe<Rung>(null, second.OnRung);

        Ring();
        Expect("first", "second", "last");
        EventManager.Subscribe<Rung>(first, first.OnRung);
        Ring();
        Expect("second", "first");
    }

    [Fact]
    public void An_event_inside_its_own_event_skips_nobody()
    {
        Listener leaving = null!;
        // The inner ring comes while the outer one stands at echo. The handler that left is passed
        // over in it, echo and last hear it, and then the outer ring still goes on to last.
        leaving = New("leaving", () => EventManager.Unsubscribe<Rung>(leaving.OnRung));
        bool again = true;
        New("echo", () =>
        {
            if (!again) return;
            again = false;
            Ring();
        });
        New("last");
        Ring();
        Expect("leaving", "echo", "echo", "last", "last");
    }

    [Fact]
    public void A_failure_reaches_the_firer_and_the_bus_goes_on_working()
    {
        bool fails = true;
        New("failing", () => { if (fails) throw new InvalidOperationException(); });
        var last = New("last");
        // The exception leaves Fire at once, so last does not hear this ring.
        Assert.Throws<InvalidOperationException>(() => Ring());
        Expect("failing");
        fails = false;
        EventManager.Unsubscribe<Rung>(last.OnRung);
        Ring();
        Ring();
        Expect("failing", "failing");
        // An unsubscribed handler can stay in the count for a while; 1 shows that last's entry has
        // really been removed.
        Assert.Equal(1, EventManager.Instance.HandlerOf<Rung>().Count);
    }

    [Fact]
    public void The_destroyed_hear_until_the_end_of_the_frame_and_are_dropped_with_the_next_scene()
    {
        stage.Scenes.Register("room", () => new Node("room"));
        New("dying").Node.Destroy();
        Ring();
        Expect("dying");
        stage.Scenes.Load("room");
        stage.Frame(.02);
        stage.Frame(.02);
        Ring();
        Expect();
        // The bus's helper node outlives the change of scene, and there is just one.
        Assert.Single(stage.Lasting.Children, n => n.Name == "[EventHelper]");
    }

    [Fact]
    public void Unsubscribing_first_makes_nothing()
    {
        // This listener has no node, and unsubscribing it must not create the helper either.
        EventManager.Unsubscribe<Rung>(new Listener().OnRung);
        Assert.Empty(stage.Lasting.Children);
    }

    [Fact]
    public void Pending_removals_are_applied_every_ten_seconds()
    {
        EventManager.Unsubscribe<Rung>(New("a").OnRung);
        // A sixteenth is exact in binary, so the sum has no rounding error. These 161 frames make
        // 10.0625 seconds and the entry is still counted; the next frame removes it.
        for (int i = 0; i <= 160; i++) stage.Frame(1 / 16.0);
        Assert.Equal(1, EventManager.Instance.HandlerOf<Rung>().Count);
        stage.Frame(1 / 16.0);
        Assert.Equal(0, EventManager.Instance.HandlerOf<Rung>().Count);
    }

    sealed class Listener : Component
    {
        public List<string> Heard = [];
        public Action? Then;

        public void OnRung(Rung rung)
        {
            Heard.Add(Node.Name);
            Then?.Invoke();
        }
    }
}
