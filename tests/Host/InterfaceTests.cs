/*
 * Builds small screens from layout text and checks the sizes, places and states that come out.
 * Changes take effect when frames run, or at once through Layout.Now. Y points upwards, and a
 * node's Box is measured from its own pivot, so the expected boxes have negative numbers below and
 * to the left of it. Most expected sizes are sums of children, gaps and padding, and have to be
 * worked out again when a layout here changes.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public class InterfaceTests
{
    [Fact]
    public void Rows_and_columns_place_what_is_shown_and_grow_with_it()
    {
        using var screen = new Screen("""
            <object size="400,300">
              <object name="column" anchor="top" pivot="top"><Column gap="10" padding="20,5" across="Start"/>
                <image name="background" fill="parent"/>
                <object name="first" size="100,40"/>
                <object name="hidden" size="500,500" active="false"/>
                <object name="row"><Row gap="4"/><object name="a" size="30,20"/><object name="b" size="50,60" pivot="0,0"/></object>
                <object name="free" size="10" ignoreLayout="true" at="7,7"/>
              </object>
            </object>
            """);
        var column = screen.Find("column");
        // Width is the widest shown child and its padding, 100 + 2 * 20. Height is 5 + 40 + 10 +
        // 60 + 5. The hidden, the free and the parent-filling child do not count.
        Assert.Equal(new Vector2(140, 120), column.Size);
        Assert.Equal(column.Size, screen.Find("background").Size);
        // 30 + 4 + 50 wide, and as high as its tallest child.
        Assert.Equal(new Vector2(84, 60), screen.Find("row").Size);
        // The column's pivot is its top middle, so its left edge is at -70 and the padding leads
        // to -50. The first child spans -5 to -45; after the gap of 10 the row spans -55 to -115.
        Assert.Equal(new Box(-50, -45, 100, 40), BoxIn(column, "first"));
        Assert.Equal(new Box(-50, -115, 84, 60), BoxIn(column, "row"));
        // X is set to -42 on the box that was found, so the comparison is about Y and size. The
        // row is 60 high around its middle, which puts the lower edge at -30.
        Assert.Equal(new Box(-42, -30, 50, 60), BoxIn(screen.Find("row"), "b") with { X = -42 });
        Assert.Equal(new Vector2(7, 7), screen.Find("free").At);

        // The same call that shows it may ask for the new size.
        screen.Find("hidden").Active = true;
        screen.Stage.Layout.Now(screen.Root);
        // The shown child adds itself and one more gap: 500 + 40 wide, and 5 + 40 + 10 + 500 + 10
        // + 60 + 5 high.
        Assert.Equal(new Vector2(540, 630), column.Size);
        screen.Find("hidden").Destroy();
        screen.Find("a").Size = new(100, 20);
        screen.Frames();
        // The row is now 100 + 4 + 50 = 154 wide, and the padding makes it 194. Here ordinary
        // frames do the layout, without a call to Now.
        Assert.Equal(new Vector2(194, 120), column.Size);

        Box BoxIn(Node parent, string name)
        {
            var node = screen.Find(name);
            // Moves the box from the node's own coordinates into those of its parent.
            return node.Box with { X = node.Position.X + node.Box.X, Y = node.Position.Y + node.Box.Y };
        }
    }

    /// <summary>
    /// Five cells of 100 with gaps of 10: two need 210, three need 320. So a width of 230 holds two
    /// in a line, which makes three lines and a height of 320. A fixed number of columns goes
    /// before the width, and two rows for five cells mean three in a line, rounded up.
    /// </summary>
    [Theory]
    [InlineData("size='230,0'", "", 2, 210, 320)]
    [InlineData("size='230,0'", "columns='4'", 4, 230, 210)]
    [InlineData("", "columns='3'", 3, 320, 210)]
    [InlineData("", "rows='2'", 3, 320, 210)]
    public void Grids_wrap_and_grow(string size, string constraint, int inFirstLine, float width, float height)
    {
        using var screen = new Screen($"""
            <object><object name="grid" {size}><Grid cell="100" gap="10" {constraint}/>
              <object/><object/><object/><object/><object/></object></object>
            """);
        var grid = screen.Find("grid");
        // Y points upwards, so the first line has the greatest one.
        float top = grid.Children.Max(c => c.Position.Y);
        Assert.Equal(inFirstLine, grid.Children.Count(c => c.Position.Y == top));
        // A width given in the layout stays at 230 even when four columns would need more; without
        // one the grid takes the width of its longest line.
        Assert.Equal(size == "" ? width : 230, grid.Width);
        Assert.Equal(height, grid.Height);
    }

    [Fact]
    public void Bubbles_grow_with_their_text_up_to_a_width()
    {
        using var screen = new Screen("""
            <object><image name="bubble" picture="tooltip"><Column padding="20"/><text name="tip"><FitText maxWidth="300"/></text></image></object>
            """);
        var (bubble, tip) = (screen.Find("bubble"), screen.Get<Lobbyhop.Host.Drawing.Label>("tip"));
        var sizes = new[] { "Hi", "Hi there", string.Concat(Enumerable.Repeat("one more word ", 10)), "Hi" }.Select(text =>
        {
            tip.Text = text;
            // Lays out at once, so that each size belongs to the text just set.
            screen.Stage.Layout.Now(bubble);
            return bubble.Size;
        }).ToArray();
        // At most 340: the text's 300 and a padding of 20 on both sides.
        Assert.True(sizes[0].X < sizes[1].X && sizes[1].X < sizes[2].X && sizes[2].X <= 340);
        Assert.True(sizes[0].Y == sizes[1].Y && sizes[2].Y > sizes[1].Y * 2);
        // The short text comes last again to show that a bubble shrinks as well as grows.
        Assert.Equal(sizes[0], sizes[3]);
    }

    [Fact]
    public void Tabs_show_one_choice()
    {
        using var screen = new Screen("""
            <object>
              <Tabs><items>
                <tab button="tab1" page="page1" selectedLook="on1"/>
                <tab button="tab2" page="page2"/>
              </items></Tabs>
              <image name="tab1" size="50" at="-200,0"><Button/><object name="on1"/></image>
              <image name="tab2" size="50" at="-100,0"><Button/></image>
              <object name="page1"/><object name="page2"/>
            </object>
            """);
        // The first tab is chosen without a click.
        Assert.True(screen.Find("page1").Active && screen.Find("on1").Active && !screen.Find("page2").Active);
        screen.Click("tab2");
        Assert.True(!screen.Find("page1").Active && !screen.Find("on1").Active && screen.Find("page2").Active);
        // The button of the chosen tab is switched off, that of the other one on.
        Assert.Equal((true, false), (screen.Get<Button>("tab1").Enabled, screen.Get<Button>("tab2").Enabled));
    }

    [Fact]
    public void A_standing_screen_makes_no_garbage()
    {
        using var screen = new Screen("""
            <object><object><Column gap="5"/>
              <image size="100,50"><Button/><text fill="parent">Play</text></image>
              <scroll size="300,100"><object><Row/><image size="100"/><image size="100"/></object></scroll>
              <list name="list" size="300,100"><Pager/><image name="row" size="300,40"/></list>
              <image name="field" size="200,40"><TextField/><text name="label" fill="parent"/></image>
            </object></object>
            """);
        var list = screen.Get<ListView>("list");
        list.Fill(50, _ => list.Row("row"));
        // The text field is made active, so that its work in each frame is measured too.
        screen.Click("field");
        // Lets the first layout, the list's rows and other one-time work finish before the count
        // starts.
        screen.Frames(200);
        // Counts this thread alone, so garbage from work on other threads does not show here.
        long before = GC.GetAllocatedBytesForCurrentThread();
        screen.Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData("button_green")]
    [InlineData("button_grey")]
    public void A_button_gets_its_look_back_when_it_can_be_clicked_again(string picture)
    {
        using var screen = new Screen($"<object><image name='button' picture='{picture}'><Button offPicture='button_grey'/></image></object>");
        var (button, image) = (screen.Find("button").Get<Button>()!, screen.Find("button").Get<Image>()!);
        Assert.Equal(picture, image.Picture);
        button.Interactable = false;
        Assert.Equal("button_grey", image.Picture);
        button.Interactable = true;
        // The picture from before the switch must come back, although offPicture is the only one
        // that the button was told.
        Assert.Equal(picture, image.Picture);
    }
}
