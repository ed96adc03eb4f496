/*
 * Checks how pictures are found, decoded, stretched, filled and drawn, mostly by rendering a small
 * scene and reading its pixels back. A test gives Canvas its files as pairs of path and content,
 * adds drawables to the stage and calls Look; then At names the colour at a point, with "" for
 * nothing painted, and Covered gives the painted bounds. Points are counted from the middle of the
 * screen. After a drawable changes, Look must run again before the pixels show it.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using SkiaSharp;
using System.Text;

namespace Lobbyhop.Tests;

public class PictureTests
{
    /// <summary>Red corners and edges of 10, green inside.</summary>
    static readonly string framed =
        Canvas.Svg(40, 40, "<rect width='40' height='40' fill='#f00'/><rect x='10' y='10' width='20' height='20' fill='#0a0'/>");
    static readonly string plain = Canvas.Svg(40, 40, "<rect width='40' height='40' fill='#0a0'/>");

    [Fact]
    public void Pictures_are_found_by_name_or_path_and_missed_once()
    {
        using var canvas = new Canvas(("art/interface/Thing.svg", plain), ("art/hotels/1/thing.svg", framed), ("art/hotels/1/bed.svg",
            plain), ("art/hotels/2/bed.svg", plain), ("extra/lamp.svg", plain), ("hotels/hotel1/atlas/desk.svg", plain));
        var pictures = canvas.Stage.Pictures;
        // Both things are 40 wide in their files. The short name reaches the one under interface,
        // at 40, while the hotel's own one is found by its path and measures 40 / 100 = .4.
        Assert.Equal(new(40), pictures.Find("thing")!.Size);
        Assert.Equal(.4f, pictures.Find("HOTELS/1/thing")!.Size.X, .001f);
        Assert.NotNull(pictures.Find("extra/lamp"));
        Assert.Equal(.4f, pictures.Atlas("hotels/hotel1/atlas").Find("desk")!.Size.X, .001f);
        Assert.NotNull(pictures.Atlas("1").Find("bed"));
        Assert.NotNull(pictures.Atlas("1").Find("coin1"));
        // A miss in an atlas gives null without an error, which the empty log on the next line
        // confirms.
        Assert.Null(pictures.Atlas("1").Find("nowhere"));
        Assert.Empty(LoggedErrors.Take());
        // Two hotels have a bed, so the bare name is ambiguous and gives null. Six failed lookups
        // leave two errors, one for each name instead of one for each call.
        for (int i = 0; i < 3; i++) Assert.Null(pictures.Find("bed"));
        for (int i = 0; i < 3; i++) Assert.Null(pictures.Find("nowhere"));
        Assert.Equal(2, LoggedErrors.Take().Length);
    }

    [Fact]
    public void A_picture_is_told_by_what_is_in_it()
    {
        using var canvas = new Canvas(("art/block.svg", plain));
        canvas.Add<Image>(0, 0, 1280, 720).Picture = "block";
        using var photo = canvas.Stage.TakePicture(16, 9);
        foreach (var format in new[] { SKEncodedImageFormat.Png, SKEncodedImageFormat.Jpeg })
            Assert.Equal(new(16, 9), canvas.Stage.Pictures.Read(photo.Encode(format, 90).ToArray())!.Size);
        // A byte order mark and a blank line before the first tag must not keep the bytes from
        // being taken for SVG.
        Assert.Equal(new(40), canvas.Stage.Pictures.Read(Encoding.UTF8.GetBytes("\ufeff\n" + plain))!.Size);
        Assert.Null(canvas.Stage.Pictures.Read("<html>Not found</html>"u8.ToArray()));
        Assert.Null(canvas.Stage.Pictures.Read([1, 2, 3]));
        Assert.Null(canvas.Stage.Pictures.Read([]));
        // The web page, the three stray bytes and the empty array each give null and log one
        // error.
        Assert.Equal(3, LoggedErrors.Take().Length);
    }

    [Theory]
    [InlineData("1", 10)]
    [InlineData("2", 20)]
    [InlineData("height", 25)]
    public void Borders_keep_their_shape(string scale, int border)
    {
        // The four tens are the borders in the picture's own pixels, and the last word scales
        // them. With "height" the scale is 100 / 40 = 2.5, so a border of 10 becomes 25.
        using var canvas = new Canvas(("art/frame.svg", framed), ("art/pictures.txt", $"frame 10 10 10 10 {scale}"));
        canvas.Add<Image>(0, 0, 300, 100).Picture = "frame";
        canvas.Look();
        Assert.Equal((-150, -50, 149, 49), canvas.Covered());
        foreach (int side in new[] { -1, 1 })
        {
            // Samples lie just on either side of where the border should end. For a border of 20,
            // x = 132 is still red and x = 127 already green.
            Assert.Equal("red", canvas.At(side * (150 - border + 2), 0));
            Assert.Equal("green", canvas.At(side * (150 - border - 3), 0));
            Assert.Equal("red", canvas.At(0, side * (50 - border + 2)));
            Assert.Equal("green", canvas.At(0, side * (50 - border - 3)));
        }
    }

    [Theory]
    [InlineData(FillFrom.Left, -90, 90)]
    [InlineData(FillFrom.Right, 90, -90)]
    [InlineData(FillFrom.Clockwise, 90, -90)]
    [InlineData(FillFrom.CounterClockwise, -90, 90)]
    public void A_picture_fills_from_one_side(FillFrom from, int there, int missing)
    {
        using var canvas = new Canvas(("art/block.svg", plain));
        var image = canvas.Add<Image>(0, 0, 200, 200);
        (image.Picture, image.FillFrom, image.Fill) = ("block", from, .5f);
        canvas.Look();
        // Looking near the top and the bottom tells a filled half from a filled quarter: half a
        // clockwise turn covers the whole right side.
        Assert.Equal("green", canvas.At(there, 80));
        Assert.Equal("green", canvas.At(there, -80));
        Assert.Equal("", canvas.At(missing, 80));
        image.Fill = 0;
        canvas.Look();
        Assert.Equal("", canvas.At(there, 80));
    }

    [Fact]
    public void A_nearly_empty_bar_is_as_long_as_thick()
    {
        using var canvas = new Canvas();
        var bar = canvas.Add<Image>(0, 0, 300, 32);
        (bar.Picture, bar.Fill) = ("bar_green", .01f);
        canvas.Look();
        var covered = canvas.Covered();
        // One hundredth of 300 would be 3 wide, yet the bar stays about as long as its height of
        // 32, so its ends keep their shape.
        Assert.InRange(covered.Right - covered.Left, 29, 32);
    }

    [Fact]
    public void A_cover_has_holes_that_no_touch_passes()
    {
        using var canvas = new Canvas(("art/block.svg", plain));
        canvas.Add<Image>(0, 0, 1280, 720).Picture = "block";
        var cover = canvas.Add<HoleCover>(0, 0, 10, 10);
        cover.Tint = Color.Black;
        // The second pair is half the size of the hole: this one reaches from -280 to -120 across.
        // Slot 1 stays unused, so the slots need not be filled in order.
        cover.SetRound(0, new(-200, 100), new(80, 40));
        cover.SetRectangle(2, new(200, -100), new(50, 60));
        canvas.Look();
        // The point (-275, 135) lies inside the box around the round hole but outside the ellipse,
        // so it stays black. It is also far outside the cover's own 10 by 10, as the black reaches
        // beyond that.
        Assert.Equal(("green", "black", "green"), (canvas.At(-270, 100), canvas.At(-275, 135), canvas.At(245, -45)));
        Assert.Equal("black", canvas.At(0, 0));
        // A hole is only for the eye: a touch in it still lands on the cover.
        Assert.Same(cover, canvas.Stage.DrawList.HitAt(new(-200, 100)));
        cover.Clear();
        canvas.Look();
        Assert.Equal("black", canvas.At(-200, 100));
    }

    [Fact]
    public void Who_fails_to_draw_hides_nobody_else()
    {
        using var canvas = new Canvas(("art/red.svg", Canvas.Svg(10, 10, "<rect width='10' height='10' fill='#f00'/>")));
        canvas.Add<BadPicture>(0, 0, 10, 10);
        canvas.Add<Image>(0, 0, 50, 50).Picture = "red";
        canvas.Look();
        Assert.Equal("red", canvas.At(0, 0));
        Assert.Contains("a bad picture", Assert.Single(LoggedErrors.Take()));
    }

    /// <summary>
    /// Leaves the canvas in the worst state before it throws: saved but not restored, and clipped
    /// to nothing. The red image, added after it, shows only if that state is undone.
    /// </summary>
    sealed class BadPicture : Drawable
    {
        protected internal override void Draw(Painter painter)
        {
            painter.Canvas.Save();
            painter.Canvas.ClipRect(default);
            throw new InvalidOperationException("a bad picture");
        }
    }

    [Fact]
    public void The_next_start_knows_how_dense_the_screen_was()
    {
        var folder = Directory.CreateTempSubdirectory("dense");
        // The query is lazy, so each start runs while the results are compared, and its stage is
        // disposed before the next one opens the same folder. The scale is read before drawing:
        // the first start knows only 1, the second finds 2560 / 1280 = 2, and the third still sees
        // that 2 although its own screen is narrower.
        Assert.Equal([1, 2, 2], new[] { 2560, 2560, 1280 }.Select(width =>
        {
            using var stage = new Stage(new StageOptions { Content = [], DataFolder = folder.FullName });
            float known = stage.Pictures.ScreenScale;
            using var surface = SKSurface.Create(new SKImageInfo(10, 10));
            using var painter = new Painter();
            painter.Open(surface.Canvas, new(0, 0, width, width * 9 / 16));
            stage.DrawList.Draw(stage.Root, painter);
            return known;
        }));
        folder.Delete(recursive: true);
    }

    /// <summary>The collector's pauses are seen as stutter.</summary>
    [Fact]
    public void Standing_things_leave_no_garbage()
    {
        using var canvas = new Canvas();
        for (int i = 0; i < 20; i++)
        {
            canvas.Add<Image>(i * 20 - 200, 0, 50, 50).Picture = i % 2 == 0 ? "coin1" : "panel";
            canvas.Add<Label>(i * 20 - 200, 100, 100, 30).Text = "Hello";
        }
        canvas.Add<TouchBox>(0, 0, 10, 10).Node.Add<Mask>();
        var guest = canvas.Add<Person>(0, -100, 0, 0);
        (guest.Look, guest.Animation) = ("guest_lady", "Wait");
        new Node("head", guest.Node).Add(new BoneFollower { Person = guest, Bone = "head" });
        using var surface = SKSurface.Create(new SKImageInfo(1280, 720));
        using var painter = new Painter();
        // Created once, outside the measured frames, so that the delegate itself doesn't count as
        // garbage.
        Action<Stage> draw = stage =>
        {
            painter.Open(surface.Canvas, new(0, 0, 1280, 720));
            stage.DrawList.Draw(stage.Root, painter);
        };
        canvas.Stage.Pointers.Down(default);
        // Lets first-time work such as filling caches happen before the count begins. The pointer
        // stays down, so frames with a held touch are measured too.
        for (int i = 0; i < 50; i++) canvas.Stage.Frame(1 / 60.0, draw);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++) canvas.Stage.Frame(1 / 60.0, draw);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
