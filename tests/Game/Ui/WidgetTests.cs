using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly InterfaceGame game = new();

    public void Dispose() => game.Dispose();

    T Add<T>(T component, Node? node = null) where T : Component =>
        (T)(node ?? new Node("thing", game.Canvas) { Size = new(100) }).Add(component);

    [Fact]
    public void A_text_is_typed_behind_a_cursor_and_a_new_one_replaces_it()
    {
        var label = Add(new Label { Text = "abc😀" });
        var typing = Add(new TextTypeWriterEffect { leadingChar = "_", timeBtwChars = .1f }, label.Node);
        var seen = new List<string>();
        void Watch(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                game.Stage.Frame(.05);
                if (seen.Count == 0 || seen[^1] != label.Text) seen.Add(label.Text);
            }
        }
        Watch(20);
        Assert.Equal(["a_", "ab_", "abc_", "abc😀_", "abc😀"], seen.SkipWhile(t => t == ""));
        seen.Clear();
        typing.ResetNewText("xyz");
        Watch(2);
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
        Assert.True(hint.bubble.ToWorld(new(hint.bubble.Box.Right, 0)).X < View.Size.X / 2);
        hint.SetPos(new(-5, 0));
        game.Run(2);
        Assert.Equal((0, true), (hidden, hint.Node.Active));
        hint.AutoHide(() => hidden++);
        game.Run(3.1f);
        Assert.Equal((1, false), (hidden, hint.Node.Active));
        hint.Node.Active = true;
        game.Tap(game.Stage.PlaceOf(hint.bubble));
        Assert.False(hint.Alive);
    }

    [Fact]
    public void A_hint_shows_no_tail_while_it_is_pushed_down_from_the_top_edge()
    {
        var hint = HintText.Create(game.Canvas, new(0, 5), "no_internet");
        game.Run(.1f);
        Assert.True(hint.bubble.ToWorld(new(0, hint.bubble.Box.Top)).Y < View.Size.Y / 2);
        Assert.False(hint.tail.Active);
        hint.SetPos(Vector2.Zero);
        hint.SetText("no_internet");
        game.Run(.1f);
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
        Assert.InRange(Vector2.Distance(start + new Vector2(x, y) * 40, tip.plate.Position), 0, 1);
        Assert.Null(game.Stage.DrawList.HitAt(new(0, 48)));
        game.Run(.1f);
        Assert.Equal((1, false), (ended, tip.Alive));
    }

    [Fact]
    public void A_column_of_buttons_scrolls_with_arrows_only_if_it_is_too_long()
    {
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
        column.ScrollToBottom();
        game.Run(.3f);
        Assert.Equal((true, true), Arrows());
        column.ResetScrollToBottom();
        game.Run(.3f);
        Assert.Equal((true, false), Arrows());
        EventManager.Fire(new OnMapChangeEvent());
        game.Run(.3f);
        Assert.Equal((false, true), Arrows());
    }
}
