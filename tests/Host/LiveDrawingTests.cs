/*
 * Compares LookLive, which draws a frame as a window would, with Look, which draws everything at
 * once. Each test sets up pictures that tempt the live drawing to wait, to skip what is hidden or
 * to forget what left the screen. AssertSettlesOnTheScreenshot then gives it a few frames and
 * demands the same bytes from both. The canvas is shared by the helpers and belongs to one test.
 */
using Lobbyhop.Host.Drawing;

namespace Lobbyhop.Tests;

/// <summary>A window's frames leave out and put off what a screenshot draws at once. In the end they must show the same.</summary>
public sealed class LiveDrawingTests : IDisposable
{
    /// <summary>
    /// Green and red are opaque, and glass lets nine tenths through, so it must never count as
    /// hiding anything.
    /// </summary>
    readonly Canvas canvas = new(
        ("art/green.svg", Canvas.Svg(40, 40, "<rect width='40' height='40' fill='#0a0'/>")),
        ("art/red.svg", Canvas.Svg(40, 40, "<rect width='40' height='40' fill='#f00'/>")),
        ("art/glass.svg", Canvas.Svg(40, 40, "<rect width='40' height='40' fill='#00f' opacity='.1'/>")));

    public void Dispose() => canvas.Dispose();

    Image AddPicture(string picture, float x, float width, float height)
    {
        var image = canvas.Add<Image>(x, 0, width, height);
        image.Picture = picture;
        return image;
    }

    [Fact]
    public void A_node_that_waits_for_its_images_appears_whole_and_hides_nothing_meanwhile()
    {
        AddPicture("green", 500, 100, 100);
        var panel = AddPicture("red", 0, 600, 400).Node;
        var label = canvas.Add<Label>(0, 100, 200, 40);
        label.Text = "Hello";
        label.Node.Parent = panel;
        var guest = canvas.Add<Person>(0, -180, 0, 0);
        guest.Look = "guest_lady";
        guest.UnitSize = 1;
        guest.Node.Parent = panel;
        panel.Add<DrawWhenReady>();

        // In the first frame the panel still waits, so just the green square is seen, from 450 to
        // 549. The panel must neither appear in part nor keep others from being drawn.
        canvas.LookLive();
        Assert.Equal((450, -50, 549, 49), canvas.Covered());
        canvas.LookLive();
        Assert.Equal("red", canvas.At(-290, 0));
        AssertSettlesOnTheScreenshot();

        // A new scale after everything has settled asks for the text in another size, and the
        // frames must settle once more.
        label.Node.Scale = new(1.3f);
        AssertSettlesOnTheScreenshot();
    }

    /// <summary>
    /// The view is 1280 by 720. A width of 1270 leaves five pixels open on both sides, which is
    /// enough for the probe below to be needed, as is half opacity or glass.
    /// </summary>
    [Theory]
    [InlineData("green", 1280, 1f, false)]
    [InlineData("green", 1270, 1f, true)]
    [InlineData("green", 1280, .5f, true)]
    [InlineData("glass", 1280, 1f, true)]
    public void Only_an_opaque_picture_over_the_whole_view_hides_what_is_below(string picture, int width, float opacity, bool drawn)
    {
        var below = canvas.Add<Probe>(0, 0, 10, 10);
        AddPicture(picture, 0, width, 720).Node.Opacity = opacity;
        canvas.LookLive();
        canvas.LookLive();
        Assert.Equal(drawn, below.WasDrawn);
    }

    /// <summary>
    /// The pictures overlap in part, one is flipped and glass lies between two panels. A pixel
    /// wrongly taken for hidden shows up in the comparison.
    /// </summary>
    [Fact]
    public void Pixels_are_left_out_only_where_a_panel_hides_them()
    {
        AddPicture("red", 0, 1280, 720);
        AddPicture("coin1", -200, 700, 700).Flip = true;
        AddPicture("panel", 100, 620, 584);
        AddPicture("glass", 0, 1280, 720);
        AddPicture("panel", -600, 500, 800);
        AssertSettlesOnTheScreenshot();
    }

    sealed class Probe : Drawable
    {
        public bool WasDrawn { get; private set; }

        /// <summary>
        /// Calls with Deferred set do not count as drawing, and one that comes later sets the flag
        /// back to false.
        /// </summary>
        protected internal override void Draw(Painter painter) => WasDrawn = painter.Deferred == null;
    }

    [Fact]
    public void Pictures_that_left_the_screen_are_released_oldest_first_and_come_back()
    {
        const int side = 2200;
        // One picture takes 2200 * 2200 * 4 bytes, about 19 million. The budget must hold one with
        // some room but no more than three, or the checks below would prove nothing.
        Assert.InRange(PictureMemory.Budget, side * side * 4 * 1.2, side * side * 4 * 3);
        var guest = canvas.Add<Person>(0, -100, 0, 0);
        guest.Look = "guest_lady";
        guest.UnitSize = 1;
        var images = new[] { "green", "red", "glass" }.Select(picture => AddPicture(picture, 0, side, side)).ToList();
        canvas.LookLive();
        // One node is hidden after each frame, the guest first and glass last. That gives them
        // different ages, with green older than red and glass.
        foreach (var node in images.Select(image => image.Node).Prepend(guest.Node))
        {
            canvas.LookLive();
            node.Active = false;
        }
        for (int i = 0; i < PictureMemory.Interval * 2; i++) canvas.Stage.Pictures.Memory.Tidy(screenScale: 1);
        Assert.False(IsKept(images[0]));
        Assert.True(IsKept(images[2]));

        guest.Node.Active = images[0].Node.Active = true;
        // The guest was added before the pictures, and the green one would cover it. In front, it
        // is part of the comparison.
        guest.Node.SiblingIndex = int.MaxValue;
        AssertSettlesOnTheScreenshot();

        static bool IsKept(Image image) => image.Sprite!.Renditions.Find(new(side, side), settled: false, exact: true) != null;
    }

    void AssertSettlesOnTheScreenshot()
    {
        for (int i = 0; i < 4; i++) canvas.LookLive();
        // The live pixels are fetched first, because Look draws on the same canvas. There is no
        // tolerance: one different byte fails.
        byte[] live = canvas.Pixels;
        canvas.Look();
        Assert.True(live.AsSpan().SequenceEqual(canvas.Pixels));
    }
}
