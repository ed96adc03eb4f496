/*
 * Checks scrolling, lists that make only the rows in view, and pagers, by playing touches on
 * screens built from short markup. Screen offers whole gestures such as Drag and Click, and Frames
 * lets time pass so that gliding and springing back can settle. Where the timing of single frames
 * matters, the tests drive the stage's Pointers and FrameInSteps themselves. A vertical position
 * of 1 is the top and 0 the bottom, while a horizontal position of 1 is the right end.
 */
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public class ScrollTests
{
    /// <summary>
    /// Two templates of different height, so that the place of a row can't be had by multiplying
    /// its index. With the gap, a text row takes 60 and a sticker row 100.
    /// </summary>
    const string Rows = """
        <object>
          <list name="list" size="400,300" gap="10">
            <image name="text" size="400,50"><Button/></image>
            <image name="sticker" size="400,90"><Button/></image>
          </list>
        </object>
        """;

    [Fact]
    public void Dragging_a_list_clicks_no_row_and_a_tap_does()
    {
        using var screen = new Screen("""
            <object>
              <scroll name="scroll" size="400,300"><object><Column/>
                <image name="a" size="400,200"><Button/></image><image name="b" size="400,200"><Button/></image><image name="c" size="400,200"><Button/></image>
              </object></scroll>
            </object>
            """);
        var scroll = screen.Get<ScrollView>("scroll");
        int clicks = 0, moves = 0;
        foreach (var name in new[] { "a", "b", "c" }) screen.Get<Button>(name).AddListener(() => clicks++);
        scroll.Moved += () => moves++;
        Assert.Equal(1, scroll.VerticalPosition);

        screen.Drag(new(0, -50), new(0, 60));
        Assert.Equal(0, clicks);
        // The content is 600 tall in a view of 300, so 300 can be scrolled. The finger moves 110,
        // of which a little is lost before the drag takes hold: 1 - 100 / 300 is about .67.
        Assert.InRange(scroll.VerticalPosition, .6f, .7f);
        // The button that the drag began on must not stay pressed in: its size is back to normal.
        Assert.Equal(1, screen.Find("a").Scale.X, .1f);

        screen.Click(Vector2.Zero);
        Assert.Equal(1, clicks);

        // Pulled far beyond the end it gives way, and comes back.
        screen.Drag(new(0, 140), new(0, -350));
        // More than .05 of 300 is over 15 beyond the top. Two seconds of frames then bring it back
        // to exactly 1.
        Assert.True(scroll.VerticalPosition > 1.05f);
        screen.Frames(120);
        Assert.Equal(1, scroll.VerticalPosition);

        // What leaves the view cannot be touched.
        screen.Click(new Vector2(0, 200));
        Assert.Equal(1, clicks);

        scroll.ScrollTo(screen.Find("b"));
        // Row b begins 200 below the top of the content.
        Assert.Equal(1 - 200 / 300f, scroll.VerticalPosition, .001f);

        moves = 0;
        screen.Stage.Pointers.Wheel(Vector2.Zero, -1);
        screen.Frames(60);
        // One notch of the wheel adds 90 to the 200 from before. More than five moves show that it
        // glides there instead of jumping.
        Assert.Equal(1 - 290 / 300f, scroll.VerticalPosition, .001f);
        Assert.True(moves > 5);

        // A flick glides on; the next touch stops it and presses nothing.
        scroll.VerticalPosition = 1;
        screen.Down(new(0, -100));
        for (int i = 1; i <= 5; i++) screen.Move(new(0, -100 + i * 15));
        screen.Up(new(0, -25));
        screen.Frames(3);
        float gliding = scroll.VerticalPosition;
        screen.Click(Vector2.Zero);
        screen.Frames(10);
        Assert.True(gliding < .8f);
        // After the touch the content may drift at most .1, which is 30 units.
        Assert.InRange(scroll.VerticalPosition, gliding - .1f, gliding);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_flick_carries_a_list_as_far_on_a_slow_computer()
    {
        using var screen = new Screen("""<scroll name="scroll" size="400,300"><image size="400,5000"/></scroll>""");
        var scroll = screen.Get<ScrollView>("scroll");
        float usual = Flick(60);
        Assert.True(usual > 200);
        // The distance after letting go may differ by a tenth at most, whether the speed was
        // measured from a few long frames or many short ones.
        foreach (int framesPerSecond in (int[])[10, 20, 240]) Assert.Equal(usual, Flick(framesPerSecond), usual * .1f);

        // How far it goes on after 0.3 s at a steady speed.
        float Flick(int framesPerSecond)
        {
            scroll.VerticalPosition = 1;
            screen.Stage.Pointers.Down(new(0, -140));
            for (float time = 0; time < .3f; time += 1f / framesPerSecond)
            {
                // The finger moves at 1000 units a second whatever the frame rate, so only the
                // number of samples differs.
                screen.Stage.Pointers.Move(new(0, -140 + time * 1000));
                Frame();
            }
            float letGo = scroll.Content.At.Y;
            screen.Stage.Pointers.Up(screen.Stage.Pointers.At);
            // Three seconds, enough for the glide to run out.
            for (int frame = 0; frame < 3 * framesPerSecond; frame++) Frame();
            return scroll.Content.At.Y - letGo;

            void Frame() => screen.Stage.FrameInSteps(1.0 / framesPerSecond, static _ => { });
        }
    }

    [Theory]
    [InlineData(60)]
    [InlineData(10)]
    public void A_quick_flick_carries_a_list_on_wherever_the_frames_end(int framesPerSecond)
    {
        using var screen = new Screen("""<scroll name="scroll" size="400,300"><image size="400,5000"/></scroll>""");
        var (scroll, pointers) = (screen.Get<ScrollView>("scroll"), screen.Stage.Pointers);
        // It takes 80 ms. On a slow computer the mouse may have let go before the game hears of the press.
        for (int pressedAt = 0; pressedAt < 100; pressedAt += 10)
        {
            scroll.VerticalPosition = 1;
            // Each turn is one millisecond. The finger moves 2 units in each, reported every 8 ms,
            // so the drag itself covers only 160; anything beyond that is glide.
            for (int time = 0; time < 2000; time++)
            {
                int since = time - pressedAt;
                if (since == 0) pointers.Down(new(0, -140));
                if (since is > 0 and <= 80 && since % 8 == 0) pointers.Move(new(0, -140 + since * 2));
                if (since == 80) pointers.Up(pointers.At);
                // True once per frame: at 10 frames a second, when time is a multiple of 100. A
                // press at 10 is then released at 90, wholly between two frames. The pointer calls
                // come first, so a frame sees what happened in its own millisecond.
                if (time * framesPerSecond % 1000 < framesPerSecond) screen.Stage.FrameInSteps(1.0 / framesPerSecond, static _ => { });
            }
            Assert.InRange(scroll.Content.At.Y, 350, 750);
        }
    }

    [Fact]
    public void A_list_makes_only_the_rows_in_view_from_mixed_templates()
    {
        using var screen = new Screen(Rows);
        var list = screen.Get<ListView>("list");
        var filled = new List<int>();
        list.Fill(101, i =>
        {
            filled.Add(i);
            // Returning null leaves the row out: the list holds 101 entries, but the last one ever
            // shown is 99.
            return i == 100 ? null : list.Row(i % 3 == 0 ? "sticker" : "text");
        });
        Assert.Equal([0, 1, 2, 3], list.Shown.Select(r => r.Index));
        // Tops count down from the upper edge of the view. Row 0 is a sticker, 90 and a gap of 10,
        // and the text rows then step by 60. Row 3 ends at -310, so row 4 would begin out of view.
        Assert.Equal([0, -100, -160, -220], list.Shown.Select(r => r.Top));

        list.MoveTo(50);
        Assert.Equal((50, 0f), (list.Shown[0].Index, list.Shown[0].Top));
        Assert.Equal("text", list.ShownRow(50)!.Name);
        Assert.Null(list.ShownRow(0));

        // The count itself, one past the last index, is allowed and means the very end.
        list.MoveTo(list.Count);
        Assert.Equal(99, list.Shown[^1].Index);
        Assert.Equal(0, list.VerticalPosition, .001f);
        Assert.Equal(-300, list.Shown[^1].Top - list.Shown[^1].Length, .01f);
        // Rows that left the view must not pile up as nodes.
        Assert.True(list.Content.Children.Count < 20);

        // All the way up by hand: no row may jump under the finger.
        for (int i = 0; i < 90; i++)
        {
            var before = list.Shown.ToDictionary(r => r.Index, r => r.Top);
            screen.Drag(new(0, 100), new(0, 0));
            // Only rows visible both before and after can be compared. At the top the list can't
            // follow the whole drag, so the check is left out there.
            foreach (var row in list.Shown)
                if (before.TryGetValue(row.Index, out float top) && list.VerticalPosition < 1) Assert.Equal(top - 90, row.Top, 1f);
        }
        screen.Frames(60);
        Assert.Equal((0, 0f), (list.Shown[0].Index, list.Shown[0].Top));

        filled.Clear();
        list.Refresh();
        // Refresh fills the rows in view again and no others.
        Assert.Equal([0, 1, 2, 3], filled);
    }

    [Fact]
    public void A_changed_count_keeps_the_place_or_goes_back_and_growing_rows_push_the_others()
    {
        using var screen = new Screen(Rows);
        var list = screen.Get<ListView>("list");
        list.Fill(30, _ => list.Row("text"));
        list.MoveTo(10);
        list.SetCount(40);
        Assert.Equal((10, 0f), (list.Shown[0].Index, list.Shown[0].Top));
        list.ShownRow(11)!.Height = 150;
        screen.Frames(2);
        // Row 10 takes 60 and the grown row 11 takes 160, so row 12 begins at -220.
        Assert.Equal(-220, list.Shown[2].Top);

        // Eight rows are 470 long, so row 10 is gone and the list comes to rest at its new end.
        // Three rows, 170 long, don't even fill the view.
        list.SetCount(8);
        Assert.Equal(0, list.VerticalPosition, .001f);
        list.SetCount(3);
        Assert.Equal([0, 1, 2], list.Shown.Select(r => r.Index));
        list.SetCount(50, backToStart: true);
        Assert.Equal(0, list.Shown[0].Index);
        list.SetCount(0);
        Assert.Empty(list.Shown);
    }

    [Fact]
    public void A_pager_brings_one_page_to_rest()
    {
        using var screen = new Screen("""
            <object><list name="list" size="400,300" horizontal="true" vertical="false"><Pager/>
              <image name="page" size="400,300"/>
            </list></object>
            """);
        var list = screen.Get<ListView>("list");
        var pager = screen.Get<Pager>("list");
        var finished = new List<int>();
        var nearest = new List<int>();
        pager.Finished += finished.Add;
        pager.NearestChanged += nearest.Add;
        list.Fill(4, _ => list.Row("page"));
        screen.Frames(2);
        Assert.Equal([0], finished);

        // 250 is more than half a page, so the next page comes. The 60 further down is too little,
        // and page 1 returns and is reported as finished once more.
        screen.Drag(new(100, 0), new(-150, 0));
        screen.Frames(90);
        Assert.Equal([0, 1], finished);
        screen.Drag(new(0, 0), new(-60, 0));
        screen.Frames(90);
        Assert.Equal([0, 1, 1], finished);

        pager.GoTo(3);
        screen.Frames(90);
        Assert.Equal([0, 1, 1, 3], finished);
        // On the way from 1 to 3, page 2 is nearest for a while but never comes to rest, so it
        // appears here and not in finished. The drag that fell back adds nothing here.
        Assert.Equal([0, 1, 2, 3], nearest);
        Assert.Equal(1, list.HorizontalPosition, .001f);

        // Takes away the page that is showing; the pager must still find its way to page 0.
        list.SetCount(2);
        list.Refresh();
        pager.GoTo(0);
        screen.Frames(90);
        Assert.Equal(0, finished[^1]);
    }

    [Fact]
    public void A_list_across_another_leaves_it_the_drags_along_it()
    {
        using var screen = new Screen("""
            <object><scroll name="outer" size="400,300"><object><Column/>
              <list name="inner" size="400,200" horizontal="true" vertical="false"><image name="tile" size="150,200"><Button/></image></list>
              <image size="400,400"/>
            </object></scroll></object>
            """);
        var (outer, inner) = (screen.Get<ScrollView>("outer"), screen.Get<ListView>("inner"));
        inner.Fill(10, _ => inner.Row("tile"));
        // 100 across and 10 up: the direction of the drag decides that the inner list gets it,
        // though both lie under the finger.
        screen.Drag(new(100, 50), new(0, 60));
        Assert.True(inner.HorizontalPosition > 0 && outer.VerticalPosition == 1);
        float across = inner.HorizontalPosition;
        screen.Drag(new(0, 0), new(10, 100));
        Assert.True(inner.HorizontalPosition == across && outer.VerticalPosition < 1);

        // A finger that first slips sideways still gets hold of a list that only goes up and down.
        outer.VerticalPosition = 1;
        // Begins below the inner list, which spans 150 to -50 here, so only the outer one is
        // concerned.
        screen.Down(new(0, -100));
        screen.Move(new(15, -100));
        screen.Move(new(15, -60));
        screen.Move(new(15, 0));
        screen.Up(new(15, 0));
        Assert.True(outer.VerticalPosition < 1);

        // One that may not be dragged any more keeps its place.
        inner.Horizontal = false;
        screen.Drag(new(100, 50), new(-100, 50));
        Assert.Equal(across, inner.HorizontalPosition);
    }
}
