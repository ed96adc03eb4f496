/*
 * Tests the spotlight of the tutorials: which taps reach the hole, which count as outside, and
 * when taps are ignored. The callbacks of a Box write a word to the heard list, and the tests
 * compare that list with the words expected in order. xUnit makes a new instance for each test, so
 * the list and the game start fresh.
 */
namespace Lobbyhop.Tests;

public class SpotlightTests : IDisposable
{
    /// <summary>
    /// Far from the hole, which lies around the origin where Press puts the pointer.
    /// </summary>
    static readonly Vector2 outside = new(-500, -300);

    readonly NewPlayer game = new(levelsDone: 0);
    readonly List<string> heard = [];

    static UIFocusHelper Spotlight => UIFocusHelper.Instance;

    /// <summary>
    /// Gives a new model at each call, so a test can change one box without touching the others.
    /// </summary>
    FocusModel Box(UIFocusType type = UIFocusType.Circle1) => new()
    {
        type = type,
        size = new(60),
        isShowImage = true,
        OnClickFocusCallback = () => heard.Add("tap"),
        OnDoubleClickFocusCallback = () => heard.Add("twice"),
        OnHoldFinishCallback = () => heard.Add("held"),
        OnClickBackgroundCallback = () => heard.Add("outside"),
    };

    void Press(float seconds)
    {
        game.Stage.Pointers.Down(default);
        game.Run(seconds);
        game.Stage.Pointers.Up(default);
        game.Run(.1f);
    }

    [Fact]
    public void A_hole_hears_a_tap_two_taps_or_a_long_press()
    {
        Spotlight.SetFocusOne(Box());
        Press(.1f);
        var twice = Box();
        twice.isCheckDoubleTap = true;
        Spotlight.SetFocusOne(twice);
        Press(.05f);
        // The second press begins 0.1 s after the first is released, which makes the two a double
        // tap; they must be heard as one word.
        Press(.05f);
        game.Run(1);
        var held = Box();
        held.isCheckHold = true;
        Spotlight.SetFocusOne(held);
        // A press of 0.3 s is too short for a hold and must leave no word, not even a tap; the
        // press of 2 s is heard.
        Press(.3f);
        Press(2);
        Assert.Equal(["tap", "twice", "held"], heard);
    }

    /// <summary>"Tap to go on" stands in the bubble, so that is where people tap.</summary>
    [Fact]
    public void What_the_guide_says_keeps_no_taps()
    {
        Spotlight.SetFocusOne(Box(UIFocusType.Rect3));
        TutorialManager.Instance.ShowBubble(new() { keyContent = "hotel1_coins", isShowTap = true });
        game.Run(1);
        var speech = TutorialManager.Instance.bubbleRight;
        foreach (var part in new[] { speech.txtContent.Node, speech.tapToSkip, speech.girl.Node })
            game.Tap(game.Stage.DrawList.Interface.ToView(part.WorldPosition));
        // Text, hint and girl let the tap through, so each of the three is heard as a tap on the
        // background.
        Assert.Equal(["outside", "outside", "outside"], heard);
    }

    [Fact]
    public void A_tap_outside_is_one_step_whatever_boxes_there_are()
    {
        Spotlight.SetFocusOne(Box(UIFocusType.Rect3));
        game.Tap(outside);
        Assert.Equal(["outside"], heard);

        var first = Box();
        // The callback puts up a new box that would itself write a word. If the same tap also
        // reached that box or the second one, the list would grow beyond the one word from the
        // first part.
        first.OnClickBackgroundCallback = () => Spotlight.SetFocusOne(Box());
        Spotlight.SetFocusOne(first);
        Spotlight.AddOneFocus(Box(UIFocusType.Circle2));
        game.Tap(outside);
        Assert.Equal(["outside"], heard);
    }

    [Fact]
    public void Nothing_counts_before_a_hole_opens_or_while_the_guide_begins_to_speak()
    {
        var late = Box();
        late.delayCircleTime = 1;
        Spotlight.SetFocusOne(late);
        game.Tap(default);
        game.Tap(outside);
        // Just past the delay of one second the hole is open, but the bubble that starts now holds
        // taps back again until it has had its time.
        game.Run(1.1f);
        TutorialManager.Instance.ShowBubble(new() { keyContent = "hotel1_welcome" });
        game.Tap(default);
        game.Tap(outside);
        Assert.Equal([], heard);
        game.Run(1);
        game.Tap(default);
        Assert.Equal(["tap"], heard);
    }

    public void Dispose() => game.Dispose();
}
