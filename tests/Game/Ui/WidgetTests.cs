/*
 * Tries the small parts of the interface one by one: typed text, hints, tips, bubbles, scroll
 * arrows, reward boxes, pressed buttons and bone followers. A test builds its widget in code or
 * from a scrap of layout, lets game time pass with Run or single frames, and reads the nodes.
 * Times are chosen just before and just after the moment when something should happen, so a
 * changed duration in a widget shows up here. Callbacks are counted, which catches one that comes
 * twice as well as one that is missing. All tests place their nodes on the canvas of the shared
 * field, which is new for each test.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Puts a component on the given node, or on a new one of size 100 on the canvas. The result is
    /// cast back to T so that a test can keep it in one expression.
    /// </summary>
    T Add<T>(T component, Node? node = null) where T : Component =>
        (T)(node ?? new Node("thing", game.Canvas) { Size = new(100) }).Add(component);

    [Fact]
    public void A_text_is_typed_behind_a_cursor_and_a_new_one_replaces_it()
    {
        // The emoji takes two chars in a string. It has to appear as one step, never as half a
        // pair.
        var label = Add(new Label { Text = "abc😀" });
        var typing = Add(new TextTypeWriterEffect { leadingChar = "_", timeBtwChars = .1f }, label.Node);
        var seen = new List<string>();
        void Watch(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                game.Stage.Frame(.05);
                // Frames last .05 s and letters .1 s, so a text stands for several frames; only
                // changes are noted.
                if (seen.Count == 0 || seen[^1] != label.Text) seen.Add(label.Text);
            }
        }
        Watch(20);
        // The blank start is skipped. The cursor stays behind the last letter for a step and then
        // goes, which gives the fifth entry.
        Assert.Equal(["a_", "ab_", "abc_", "abc😀_", "abc😀"], seen.SkipWhile(t => t == ""));
        seen.Clear();
        typing.ResetNewText("xyz");
        Watch(2);
        // Comes after .1 s, before the three letters of "xyz" can be typed. The old typing must
        // stop, or it would go on writing into the same label.
        typing.ResetNewText("k");
        Watch(10);
        Assert.Equal("k", label.Text);
        Assert.DoesNotContain("xyz", seen);
    }

    [Fact]
    public void A_hint_goes_by_itself_when_it_is_touched_or_after_a_while_and_stays_in_view()
    {
        int hidden = 0;
        var hint = HintText.Create(game.Canvas, new(9.5f, 0), "no_internet");
        hint.AutoHide(() => hidden++);
        game.Run(2);
        // The hint is placed near the right edge, so its bubble has to be moved inwards. The
        // world's origin is the middle of the view, which puts the edge at half its width.
        Assert.True(hint.bubble.ToWorld(new(hint.bubble.Box.Right, 0)).X < View.Size.X / 2);
        // Moving the hint puts off its hiding: four seconds pass in all without a callback,
        // although 3.1 are enough after the next AutoHide.
        hint.SetPos(new(-5, 0));
        game.Run(2);
        Assert.Equal((0, true), (hidden, hint.Node.Active));
        hint.AutoHide(() => hidden++);
        game.Run(3.1f);
        // One call, not two: the callback given first must not come as well.
        Assert.Equal((1, false), (hidden, hint.Node.Active));
        hint.Node.Active = true;
        // Time merely hides the hint, which can then be shown again; a tap destroys it.
        game.Tap(game.Stage.PlaceOf(hint.bubble));
        Assert.False(hint.Alive);
    }

    [Fact]
    public void A_hint_shows_no_tail_while_it_is_pushed_down_from_the_top_edge()
    {
        var hint = HintText.Create(game.Canvas, new(0, 5), "no_internet");
        game.Run(.1f);
        Assert.True(hint.bubble.ToWorld(new(0, hint.bubble.Box.Top)).Y < View.Size.Y / 2);
        // The bubble no longer sits above its point, so a tail would point at the wrong place.
        Assert.False(hint.tail.Active);
        hint.SetPos(Vector2.Zero);
        hint.SetText("no_internet");
        game.Run(.1f);
        // Away from the edge the bubble stands above its point again and the tail returns.
        Assert.True(hint.tail.Active && hint.bubble.At.Y > 0);
    }

    [Theory]
    [InlineData(TipDirection.Up, 0, 1)]
    [InlineData(TipDirection.Left, -1, 0)]
    [InlineData((TipDirection)9, -1, 0)]
    public void A_tip_slides_away_and_lets_touches_through(TipDirection direction, int x, int y)
    {
        int ended = 0;
        TipText.Create(null, direction, "no_internet", () => ended++);
        var tip = game.Canvas.GetBelow<TipText>()!;
        var start = tip.plate.Position;
        game.Run(1.49f);
        // Just before its end at about 1.5 s the plate has moved 40 units in its direction, give
        // or take one.
        Assert.InRange(Vector2.Distance(start + new Vector2(x, y) * 40, tip.plate.Position), 0, 1);
        // Nothing takes a touch at this point although the tip is still alive.
        Assert.Null(game.Stage.DrawList.HitAt(new(0, 48)));
        game.Run(.1f);
        Assert.Equal((1, false), (ended, tip.Alive));
    }

    [Fact]
    public void A_column_of_buttons_scrolls_with_arrows_only_if_it_is_too_long()
    {
        // View and grid are equally high at first, so nothing can scroll. At 600 the grid has 400
        // more than fits, and the list rests at its top with only the lower arrow.
        var view = new Node("view", game.Canvas) { Size = new(80, 200) };
        var grid = new Node("grid", view) { Size = new(80, 200) };
        var column = Add(new AutoCheckScrollBtn
        {
            scrollBtn = view.Add<ScrollView>(),
            gridBtn = grid,
            btnUp = Add(new Button()),
            btnDown = Add(new Button()),
        });
        (bool Up, bool Down) Arrows() => (column.btnUp.Node.Active, column.btnDown.Node.Active);
        game.Run(.1f);
        Assert.Equal((false, false), Arrows());
        grid.Height = 600;
        game.Run(.1f);
        Assert.Equal((false, true), Arrows());
        // Goes one step rather than all the way: both arrows show, so the list is at neither end.
        // ResetScrollToBottom then does reach the end.
        column.ScrollToBottom();
        game.Run(.3f);
        Assert.Equal((true, true), Arrows());
        column.ResetScrollToBottom();
        game.Run(.3f);
        Assert.Equal((true, false), Arrows());
        // A change of map takes the column back to its top.
        EventManager.Fire(new OnMapChangeEvent());
        game.Run(.3f);
        Assert.Equal((false, true), Arrows());
    }

    [Fact]
    public void A_tip_with_a_width_wraps_its_text_there()
    {
        Vector2 SizeOfText(float width)
        {
            TipText.Create(null, TipDirection.Up, "MiniGame/txt_convert_not_enough", textWidth: width);
            game.Run(.1f);
            // Earlier tips may still be on the canvas, so the last one is the one just made.
            return game.Canvas.GetAllBelow<TipText>().Last().txtMsg.Node.Size;
        }
        // A width of -1 means none: the text then takes the room it needs in one go.
        Vector2 free = SizeOfText(-1), narrow = SizeOfText(120);
        // The text's node is as wide as asked, 450 as well as 120, even if the words need less.
        Assert.Equal((120, 450), (narrow.X, SizeOfText(450).X));
        Assert.True(free.X > 120 && narrow.Y > free.Y);
    }

    [Fact]
    public void A_tip_keeps_a_given_height_and_starts_at_its_margin()
    {
        TipText.Create(null, TipDirection.Up, "no_internet", textHeight: 90, marginPosX: 30, marginPosY: -20);
        game.Run(.1f);
        var tip = game.Canvas.GetBelow<TipText>()!;
        Assert.Equal(90, tip.txtMsg.Node.Height);
        // The margins are the tip's position itself, not a distance added to another place.
        Assert.InRange(Vector2.Distance(new(30, -20), tip.Node.Position), 0, .01f);
    }

    [Fact]
    public void A_reward_box_can_be_closed_again()
    {
        // The children bear the names of the trigger's fields, which is how it comes to its
        // picture, confetti and reward.
        var box = game.Make("""
            <object><BoxTrigger/><image name="imgBox" picture="gift_box"/><object name="confetti"/><object name="reward"/></object>
            """).Get<BoxTrigger>()!;
        box.OnOpenBox();
        Assert.Equal(("gift_open", true, true), (box.imgBox.Picture, box.confetti!.Active, box.reward!.Active));
        box.SetUpBox();
        Assert.Equal(("gift_closed", false, false), (box.imgBox.Picture, box.confetti.Active, box.reward.Active));
    }

    [Fact]
    public void A_bubble_hides_after_its_time_unless_it_gets_a_new_text_and_calls_back_on_every_hide()
    {
        int hidden = 0;
        var bubble = game.Make("""<text active="false"><UIBubbleInfor txtContent="tip"/><text name="tip"/></text>""").Get<UIBubbleInfor>()!;
        bubble.SetTextI18N("loading", new Dictionary<string, string> { ["NUM"] = "5" });
        // Without a time the bubble stays for about two seconds: still there after 1.9, gone after
        // 2.1.
        bubble.SetAutoHide(onHideCallBack: () => hidden++);
        game.Run(1.9f);
        Assert.Equal((true, "Loading 5%"), (bubble.Node.Active, bubble.txtContent.Text));
        game.Run(.2f);
        Assert.Equal((false, 1), (bubble.Node.Active, hidden));

        bubble.SetAutoHide(1, () => hidden++);
        // A new text calls off the hiding set for one second, so two seconds later the bubble
        // still stands and the count is still 1.
        bubble.SetText("as it is");
        game.Run(2);
        // The bubble showed a term before. SetText must have cut that tie, or the change of
        // language would write the term over "as it is".
        I18nManager.Instance.ChangeLanguage("German");
        Assert.Equal((true, "as it is", 1), (bubble.Node.Active, bubble.txtContent.Text, hidden));
        bubble.Hide();
        // Hiding by hand calls the last callback too, even though its timer was called off.
        Assert.Equal((false, 2), (bubble.Node.Active, hidden));
    }

    [Theory]
    [InlineData(nameof(ButtonAnim), .8f, 1.03f)]
    [InlineData(nameof(ButtonAnimBig), .9f, 1.005f)]
    public void A_pressed_thing_stays_small_until_it_is_released_or_hidden(string component, float pressed, float over)
    {
        var thing = game.Make($"""<image size="100" picture="card"><{component}/></image>""");
        // Sends the touch to the middle of the view, where the thing lies, and returns its scale
        // after the given time.
        float ScaleAfter(Action<Vector2> touch, float seconds)
        {
            touch(Vector2.Zero);
            game.Run(seconds);
            return thing.Scale.X;
        }
        Assert.Equal(pressed, ScaleAfter(game.Stage.Pointers.Down, 1), .001f);
        // On release the scale swings a little over 1 before it settles; .11 s is close to the
        // peak, hence the wider tolerance.
        Assert.Equal(over, ScaleAfter(game.Stage.Pointers.Up, .11f), .015f);
        game.Run(.3f);
        Assert.Equal(1, thing.Scale.X);

        ScaleAfter(game.Stage.Pointers.Down, .1f);
        // Hidden in mid-press, the thing must go back to full size, or it would come back small.
        thing.Active = false;
        Assert.Equal(1, ScaleAfter(game.Stage.Pointers.Up, 1));
    }

    [Fact]
    public void A_forced_offset_replaces_that_of_a_bone_follower()
    {
        // Both followers sit on one node and name different bones. The hat must end at the head's
        // place, so the bone comes from the first and the offset from the second, whose attribute
        // is spelled "offet".
        var person = game.Make("""
            <person look="waiter_1" animation="Idle">
              <object name="hat"><BoneFollower bone="head" offset="9,9"/><BoneFollowerForce bone="hat" offet="5,40"/></object>
            </person>
            """).Get<Person>()!;
        game.Run(.1f);
        var hat = person.Node.GetBelow<BoneFollower>()!.Node;
        Assert.InRange(Vector2.Distance(person.PlaceOf("head") + new Vector2(5, 40), hat.Position), 0, 1);
    }

    [Fact]
    public void The_panel_of_a_backpack_item_takes_a_tap_only_once_it_has_grown()
    {
        var panel = game.Stage.Layouts.Make("Map/BackPackItemInfor", game.Canvas).Get<BackPackItemInfor>()!;
        // The second round shows that a closed panel ignores early taps again while it grows.
        for (int shown = 0; shown < 2; shown++)
        {
            panel.Show();
            game.Tap(panel.button);
            Assert.True(panel.Node.Active);
            game.Run(.3f);
            game.Tap(panel.button);
            Assert.False(panel.Node.Active);
        }
    }
}
