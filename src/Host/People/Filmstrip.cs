/*
 * Poses a new person for each frame of each animation and draws it into its cell of one PNG.
 * SaveFilmstrip turns the rows into strips of look and animation, has Pose bring a person to the
 * right moment for each cell, and draws it directly, without running a stage frame.
 */
using System.Numerics;
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Renders animations frame by frame into one picture, for artists.</summary>
public static class Filmstrip
{
    static readonly SKColor paper = new(0xff, 0xe2, 0xb8);

    /// <summary>
    /// A row for each text: "waiter_1:Run+Hand_left_middle" is a look with an animation and overlays, "guest_lady" a look
    /// with all it can do. With one frame they stand side by side.
    /// </summary>
    /// <param name="height">Pixels for somebody of 1.9 world units.</param>
    public static void SaveFilmstrip(this Stage stage, string path, IEnumerable<string> rows, int frames = 10, int height = 200)
    {
        var strips = rows.SelectMany(row =>
            row.Contains(':') ? [row] : stage.Wardrobe.AnimationsOf(row).Select(a => row + ":" + a)).ToArray();
        int columns = frames == 1 ? strips.Length : frames;
        var cell = new SKSizeI(height * 9 / 10, height * 3 / 2);
        using var surface = SKSurface.Create(new SKImageInfo(cell.Width * columns, cell.Height * (frames == 1 ? 1 : strips.Length)));
        using var painter = new Painter { Exact = true };
        using var font = new SKFont(SKTypeface.Default, 11);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        painter.Open(surface.Canvas, new SKRect(0, 0, View.Width, View.Height));
        surface.Canvas.Clear(paper);
        for (int i = 0; i < strips.Length * frames; i++)
        {
            // Cells are counted row by row. With 10 frames, cell 23 is the fourth frame of the
            // third strip. With one frame there are as many columns as strips, so all land in the
            // first row.
            var corner = new Vector2(i % columns * cell.Width, i / columns * cell.Height);
            var person = Pose(strips[i / frames], i % frames, frames);
            float zoom = height / 1.9f;
            // The canvas has y down, hence the negative scale. The person stands a tenth of the
            // height above the cell's lower edge.
            painter.Begin(person, Matrix3x2.CreateScale(zoom, -zoom) * Matrix3x2.CreateTranslation(corner.X + cell.Width / 2,
                corner.Y + cell.Height - height * .1f), 1, null);
            person.Draw(painter);
            // The label is placed in pixels, so the person's transform must be gone first.
            surface.Canvas.ResetMatrix();
            if (i % frames == 0) surface.Canvas.DrawText(strips[i / frames], corner.X + 4, corner.Y + 12, SKTextAlign.Left, font, ink);
        }
        using var data = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    static Person Pose(string strip, int frame, int frames)
    {
        var names = strip.Split(':', '+');
        var person = new Person { Look = names[0] };
        new Node(strip).Add(person);
        // The first animation goes on track 0 and the overlays on the tracks after it; only the
        // first sets the length.
        for (int track = 0; track < names.Length - 1; track++) person.Play(names[track + 1], track);
        float length = person.LengthOf(names[1]);
        // A loop ends where it begins, so its end is left out: 10 frames of 1 s run from 0 to .9.
        // Other animations are divided by 9 to show their last pose, and by at least 1 for a
        // single frame.
        person.OnFrame(length * frame / (person.Loops ? frames : Math.Max(1, frames - 1)));
        return person;
    }
}
