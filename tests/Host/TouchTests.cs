/*
 * Builds small screens from markup, sends pointer events to them and checks which controls answer.
 * Screen's Click, Down, Move and Up serve where events come one after the other; tests that need
 * several waiting for the same frame go to Stage.Pointers directly. Button clicks are gathered by
 * name through Listen, and raw presses, releases and passes are counted by PressProbe. Much of
 * this guards against clicks on things the player has not yet seen.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public class TouchTests
{
    /// <summary>Two buttons on one spot; what is set on the lower one decides which of them is on top.</summary>
    [Theory]
    [InlineData("", "", "upper")]
    [InlineData("order='1'", "", "lower")]
    [InlineData("order='1'", "layer='UITop'", "upper")]
    [InlineData("layer='UITop'", "order='5'", "lower")]
    [InlineData("", "scale='0'", "lower")]
    [InlineData("", "scale='1,0'", "lower")]
    [InlineData("", "active='false'", "lower")]
    [InlineData("", "opacity='0'", "upper")]
    [InlineData("", "at='300,0'", "lower")]
    public void The_topmost_thing_takes_the_click(string lower, string upper, string expected)
    {
        // With nothing set, the later one in the tree is on top. A layer outweighs any order:
        // UITop wins over order 5. Something scaled to nothing on even one axis cannot be hit,
        // while something wholly transparent still can.
        using var screen = new Screen($"""
            <object>
              <image name="lower" size="100" {lower}><Button/></image>
              <object><image name="upper" size="100" {upper}><Button/></image></object>
            </object>
            """);
        var clicked = Listen(screen, "lower", "upper");
        screen.Click(Vector2.Zero);
        Assert.Equal([expected], clicked);
    }

    /// <summary>
    /// A button that is switched off still stops the press. Neither the card it lies on nor the
    /// button under both hears anything, so a greyed-out button never sets off what is behind it.
    /// </summary>
    [Theory]
    [InlineData(true, true, "button")]
    [InlineData(false, true, "")]
    [InlineData(true, false, "")]
    [InlineData(false, false, "")]
    public void A_button_needs_both_switches_and_blocks_without_them(bool enabled, bool interactable, string expected)
    {
        using var screen = new Screen("""
            <object>
              <image name="under" size="300"><Button/></image>
              <image name="card" size="300"><Button/><image name="button" size="100"><Button/></image></image>
            </object>
            """);
        var clicked = Listen(screen, "under", "card", "button");
        var button = screen.Get<Button>("button");
        (button.Enabled, button.Interactable) = (enabled, interactable);
        screen.Click("button");
        Assert.Equal(expected, string.Join(",", clicked));
    }

    /// <summary>
    /// The click is decided at the release, by what is then under the pointer. Leaving the button
    /// in between does no harm if the pointer comes back.
    /// </summary>
    [Fact]
    public void A_click_needs_down_and_up_on_one_thing()
    {
        using var screen = new Screen("""
            <object>
              <image name="a" at="-100,0" size="100"><Button/></image>
              <image name="b" at="100,0" size="100"><Button/></image>
            </object>
            """);
        var clicked = Listen(screen, "a", "b");
        var (a, b) = (screen.At("a"), screen.At("b"));

        screen.Down(a);
        screen.Up(b);
        Assert.Empty(clicked);

        screen.Down(a);
        screen.Move(b);
        screen.Move(a);
        screen.Up(a);
        Assert.Equal(["a"], clicked);

        // On the very rim, which the pressed look draws away from under the finger.
        screen.Frames(20);
        // The half width is 50, so 49 is just inside. The ten frames let the button shrink, and a
        // release judged by the shrunken picture would miss it.
        screen.Down(a + new Vector2(49, 0));
        screen.Frames(10);
        screen.Up(a + new Vector2(49, 0));
        Assert.Equal(["a", "a"], clicked);

        // Something opens between down and up.
        screen.Down(a);
        // Being later in the tree, "b" now covers "a". The release meets "b", which was never
        // pressed, so neither of them clicks.
        screen.Find("b").At = screen.Find("a").At;
        screen.Up(a);
        Assert.Equal(["a", "a"], clicked);
    }

    /// <summary>
    /// The second press takes the place of the first, whose release then does nothing. Losing the
    /// focus drops the press under way, and the button must grow back to full size although no
    /// release reaches it.
    /// </summary>
    [Fact]
    public void A_press_that_another_one_or_another_window_interrupts_clicks_nothing()
    {
        using var screen = new Screen("""
            <object><image name="a" size="100"><Button/></image><image name="b" at="200,0" size="100"><Button/></image></object>
            """);
        var clicked = Listen(screen, "a", "b");
        screen.Down(screen.At("a"));
        screen.Down(screen.At("b"));
        screen.Up(screen.At("b"));
        screen.Up(screen.At("a"));
        Assert.Equal(["b"], clicked);
        screen.Down(screen.At("a"));
        screen.Stage.SetFocus(false);
        screen.Up(screen.At("a"));
        screen.Frames(20);
        Assert.Equal(["b"], clicked);
        Assert.Equal(1, screen.Find("a").Scale.X);
    }

    [Theory]
    [InlineData("", "button")]
    [InlineData("blocks='true'", "")]
    public void A_label_takes_a_press_only_where_its_layout_says_so(string label, string expected)
    {
        // The label comes after the button and covers it, so the press meets the label first and
        // goes through unless the label blocks.
        using var screen = new Screen($"""
            <object><image name="button" size="100"><Button/></image><text size="100" text="Play" {label}/></object>
            """);
        var clicked = Listen(screen, "button");
        screen.Click("button");
        Assert.Equal(expected, string.Join(",", clicked));
    }

    [Fact]
    public void Taps_that_arrive_together_are_delivered_a_frame_apart()
    {
        using var screen = new Screen("""<image name="button" size="100"><Button/></image>""");
        var clicked = Listen(screen, "button");
        // Both taps are put in before any frame runs. Delivered together, they would leave no
        // frame in which the game could react to the first.
        for (int i = 0; i < 2; i++)
        {
            screen.Stage.Pointers.Down(Vector2.Zero);
            screen.Stage.Pointers.Up(Vector2.Zero);
        }
        screen.Frames();
        Assert.Single(clicked);
        screen.Frames();
        Assert.Equal(2, clicked.Count);
    }

    /// <summary>"open" shows "opened" over everything. The clicks are a number of frames of that length apart.</summary>
    [Theory]
    [InlineData(new[] { 0, 0 }, 6, 1 / 60.0, "open")]
    [InlineData(new[] { 0, 12 }, 24, 1 / 60.0, "open")] // slowly, and the hand slips
    [InlineData(new[] { 0, 0 }, 1, 2, "open")] // the next screen takes long to load
    [InlineData(new[] { 0, 0 }, 30, 1 / 60.0, "open,opened")]
    [InlineData(new[] { 0, 40 }, 6, 1 / 60.0, "open,opened")]
    [InlineData(new[] { 0, 0, 0, 0 }, 10, 1 / 60.0, "open,opened")] // who keeps on clicking gets through
    [InlineData(new[] { 100, 100, 100 }, 1, 1 / 60.0, "a,a,a")]
    [InlineData(new[] { 145, 155 }, 1, 1 / 60.0, "a,b")]
    public void The_second_half_of_a_double_click_reaches_no_new_control(int[] places, int frames, double seconds, string expected)
    {
        // After a click, a control that was not there before is closed to presses near the same
        // spot for a while. It is still closed after 24 frames (.4 s) and a slip of 12, but open
        // after 30 frames or at a distance of 40. One frame of 2 seconds does not use up the wait.
        using var screen = new Screen("""
            <object>
              <image name="open" size="100"><Button/></image>
              <image name="a" at="100,0" size="100"><Button pressedScale="1"/></image>
              <image name="b" at="200,0" size="100"><Button/></image>
              <image name="opened" size="600" active="false"><Button onPress="true"/></image>
            </object>
            """);
        var clicked = Listen(screen, "open", "a", "b", "opened");
        // "opened" acts at the press and covers everything, so any press that gets through to it
        // is seen at once.
        screen.Get<Button>("open").AddListener(() => screen.Find("opened").Active = true);
        foreach (int x in places)
        {
            // Of four clicks ten frames apart the last one gets through: the ones ignored do not
            // start the wait anew. At 145 and 155 the pointer crosses the edge at 150 between "a"
            // and "b"; both were there before, so both answer.
            screen.Click(new Vector2(x, 0));
            for (int i = 0; i < frames; i++) screen.Stage.Frame(seconds);
        }
        Assert.Equal(expected, string.Join(",", clicked));
    }

    /// <summary>What the first tap has hit is gone at the second, which comes at once.</summary>
    [Theory]
    [InlineData("<touchBox name='first' size='100' layer='Default'><PressProbe/></touchBox>", 1)]
    [InlineData("<image name='first' size='100'/>", 1)] // as over a board that is still being shown
    [InlineData("<image name='first' size='100'><Button/></image>", 0)]
    public void A_quick_tap_reaches_a_piece_of_the_game_unless_the_last_one_was_on_a_button(string first, int expected)
    {
        // "first" comes later in the tree and takes the first tap, so a count of 1 on the bed can
        // only come from the second. The wait after a click applies when a button was hit, not a
        // plain picture or a piece of the game.
        using var screen = new Screen($"""
            <object><touchBox name="bed" size="100" layer="Default"><PressProbe/></touchBox>{first}</object>
            """);
        screen.Click(Vector2.Zero);
        screen.Find("first").Active = false;
        screen.Click(Vector2.Zero);
        Assert.Equal(expected, screen.Get<PressProbe>("bed").Presses);
    }

    [Fact]
    public void New_presses_are_ignored_for_a_while_and_one_under_way_still_clicks()
    {
        using var screen = new Screen("""<image name="button" size="100"><Button/></image>""");
        var clicked = Listen(screen, "button");
        screen.Down(Vector2.Zero);
        // Concerns presses that begin from now on; the one already down still clicks when it is
        // released.
        screen.Stage.Pointers.Ignore(.3f);
        screen.Up(Vector2.Zero);
        Assert.Single(clicked);
        // Loading what comes up takes long, and the player has seen nothing of it yet.
        screen.Stage.Frame(2);
        screen.Down(Vector2.Zero);
        screen.Frames(20);
        // The waiting is over by now, but this release belongs to an ignored press and therefore
        // clicks nothing.
        screen.Up(Vector2.Zero);
        Assert.Single(clicked);
        screen.Click(Vector2.Zero);
        Assert.Equal(2, clicked.Count);
    }

    /// <summary>
    /// Three clicks wait at the start, and each picture lets one through. "new" appears in the
    /// middle of the first long frame, but the click handled in that frame meets "seen", the one
    /// the player was looking at.
    /// </summary>
    [Fact]
    public void Clicks_during_a_long_frame_meet_only_what_has_been_drawn()
    {
        using var screen = new Screen("""
            <object>
              <image name="seen" size="100"><Button/></image>
              <image name="new" size="600" active="false"><Button/></image>
            </object>
            """);
        var clicked = Listen(screen, "seen", "new");
        int pictures = 0;
        screen.Root.After(.05f, () => screen.Find("new").Active = true);
        for (int click = 0; click < 3; click++)
        {
            // The clicks are 30 apart, which is enough not to be taken for the second half of a
            // double click.
            screen.Stage.Pointers.Down(new(click * 30, 0));
            screen.Stage.Pointers.Up(new(click * 30, 0));
        }
        while (pictures < 3) screen.Stage.FrameInSteps(.1, _ => Assert.Equal(++pictures, clicked.Count));
        Assert.Equal("seen,new,new", string.Join(",", clicked));
    }

    /// <summary>
    /// The search starts at the thing hit and goes up the tree to the first node with handlers.
    /// Button and probe on one node both hear the press, and the popup behind them does not.
    /// </summary>
    [Fact]
    public void A_press_stops_at_the_nearest_node_with_handlers_and_all_of_those_hear_it()
    {
        using var screen = new Screen("""
            <image name="popup" size="600"><PressProbe/>
              <image name="button" size="100"><Button/><PressProbe/></image>
              <image name="picture" at="200,0" size="100"/>
            </image>
            """);
        var (popup, button) = (screen.Get<PressProbe>("popup"), screen.Get<PressProbe>("button"));
        int any = 0, clicks = 0;
        screen.Stage.Pointers.AnyPress += _ => any++;
        screen.Get<Button>("button").AddListener(() => clicks++);

        screen.Click("button");
        Assert.Equal((1, 1, 0, 1, 1), (button.Presses, button.Releases, popup.Presses, any, clicks));
        // The picture has no handlers of its own, so its parent, the popup, gets the press.
        screen.Click("picture");
        Assert.Equal((1, 1, 2), (button.Presses, popup.Presses, any));
        // The popup reaches 300 to each side, so this point is outside it. AnyPress still reports
        // it, though no node does.
        screen.Click(new Vector2(500, 300));
        Assert.Equal((1, 3), (popup.Presses, any));
    }

    [Fact]
    public void Things_in_the_house_are_touched_through_its_camera_and_only_where_no_interface_lies()
    {
        using var screen = new Screen("""
            <object>
              <object layer="Default">
                <touchBox name="bed" size="100"><PressProbe/></touchBox>
                <image name="curtain" size="500"/>
              </object>
              <image name="bar" at="0,300" size="1000,100"/>
            </object>
            """);
        var bed = screen.Get<PressProbe>("bed");
        var house = screen.Stage.DrawList.House;
        (house.Position, house.Size) = (new(-3, -4), 2.7f);
        // The bed is at the house's origin and the camera at (-3, -4), so it is seen at 3 × 360 /
        // 2.7 = 400 and 4 × 360 / 2.7 = 533.
        var seen = house.ToView(bed.Node.WorldPosition);
        Assert.Equal(new Vector2(400, 533), seen, (a, b) => Vector2.Distance(a, b) < 1);
        house.Position = new(-3, -1);
        // 45 of a half width of 50 is still on the bed, so the size has to go through the camera
        // as well as the position. The curtain lies over the bed and does not stop the press,
        // being a mere picture in the house.
        screen.Click(house.ToView(bed.Node.ToWorld(new(45, 45))));
        Assert.Equal(1, bed.Presses);
        // Now the bed is seen at a height of 2.2 × 360 / 2.7 = 293, behind the bar, which spans
        // 250 to 350 and keeps the press from it.
        house.Position = new(-3, -2.2f);
        screen.Click(house.ToView(bed.Node.WorldPosition));
        Assert.Equal(1, bed.Presses);
    }

    [Fact]
    public void A_held_pointer_is_reported_over_each_thing_it_passes()
    {
        using var screen = new Screen("""
            <object><Row gap="0"/>
              <image name="a" size="100"><PressProbe/></image>
              <image name="b" size="100"><PressProbe/></image>
              <image name="c" size="100"><PressProbe/></image>
            </object>
            """);
        var probes = new[] { "a", "b", "c" }.Select(screen.Get<PressProbe>).ToArray();
        screen.Down(screen.At("a"));
        // Faster than the frames: the cell in the middle must not be skipped.
        screen.Stage.Pointers.Move(screen.At("b"));
        screen.Stage.Pointers.Move(screen.At("c"));
        screen.Frames(3);
        Assert.Equal([1, 1, 3], probes.Select(p => p.Overs));
        screen.Up(screen.At("c"));
        Assert.True(screen.Stage.Pointers.ReleasedNow);
        // The release goes to the thing that was pressed, not to the one under the pointer at the
        // end.
        Assert.Equal([1, 0, 0], probes.Select(p => p.Releases));
        screen.Frames();
        // ReleasedNow holds until the next frame, so it has to be asked for in between.
        Assert.False(screen.Stage.Pointers.ReleasedNow);
        Assert.Equal([1, 1, 3], probes.Select(p => p.Overs));
    }

    /// <summary>
    /// The same listener added twice runs twice, and one that throws is logged without keeping the
    /// next from running. ClearListeners drops what was added in code; the call named in the markup
    /// stays and is counted at both clicks.
    /// </summary>
    [Fact]
    public void Listeners_run_in_order_and_clearing_them_leaves_the_authored_call()
    {
        using var screen = new Screen("""<image size="100" name="button"><PressProbe/><Button calls="PressProbe.Count"/></image>""");
        var button = screen.Get<Button>("button");
        var heard = new List<int>();
        Action second = () => heard.Add(2);
        button.AddListener(() => heard.Add(1));
        button.AddListener(second);
        button.AddListener(() => throw new InvalidOperationException("one bad listener"));
        button.AddListener(second);
        screen.Click("button");
        Assert.Equal([1, 2, 2], heard);
        button.ClearListeners();
        screen.Click("button");
        Assert.Equal(3, heard.Count);
        Assert.Equal(2, screen.Get<PressProbe>("button").Counted);
        Assert.Contains("one bad listener", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void A_failing_handler_does_not_end_the_game()
    {
        using var screen = new Screen("""<object><image name="a" at="-200,0" size="100"><BadDrag/></image><image name="b" size="100"><Button/></image></object>""");
        var clicked = Listen(screen, "b");
        // The drag ends over "b" but began on "a", so it makes no click there; the one in the list
        // comes from the next line.
        screen.Drag(screen.At("a"), screen.At("b"));
        screen.Click("b");
        Assert.Equal(["b"], clicked);
        Assert.Contains(LoggedErrors.Take(), error => error.Contains("a bad handler"));
    }

    /// <summary>
    /// Adds a listener to each named button and returns the list they write to, which goes on
    /// filling as the test runs. Each name needs a Button on its node.
    /// </summary>
    static List<string> Listen(Screen screen, params string[] names)
    {
        var clicked = new List<string>();
        foreach (var name in names) screen.Get<Button>(name).AddListener(() => clicked.Add(name));
        return clicked;
    }
}

/// <summary>
/// Throws when asked whether it wants the drag, which is before any Dragged call. The markup refers
/// to it by its class name.
/// </summary>
public sealed class BadDrag : Component, IDragHandler
{
    public bool WantsDrag(Pointer pointer) => throw new InvalidOperationException("a bad handler");
    public void Dragged(Pointer pointer) { }
    public void DragEnded(Pointer pointer) { }
}

/// <summary>
/// Counts what reaches its node. The tests' markup names the class as an element and Count in a
/// button's calls, so a rename compiles and shows up when the tests run.
/// </summary>
public sealed class PressProbe : Component, IPressHandler, IReleaseHandler, IOverHandler
{
    public int Presses { get; private set; }
    public int Releases { get; private set; }
    public int Overs { get; private set; }
    public int Counted { get; private set; }
    public void Count() => Counted++;
    public void Pressed(Pointer pointer) => Presses++;
    public void Released(Pointer pointer) => Releases++;
    public void Over(Pointer pointer) => Overs++;
}
