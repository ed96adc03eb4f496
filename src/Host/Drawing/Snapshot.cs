/*
 * Lays out a stage, paints it once onto an off-screen surface and returns the pixels as an image,
 * which SavePicture encodes as PNG.
 */
using SkiaSharp;

namespace Lobbyhop.Host.Drawing;

/// <summary>Screenshots of the stage, rendered on the processor.</summary>
public static class Snapshot
{
    /// <summary>Writes what is on the stage now to a PNG file.</summary>
    public static void SavePicture(this Stage stage, string path, int width = 1280, int height = 720)
    {
        using var picture = stage.TakePicture(width, height);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        // GetFullPath gives a bare name such as "a.png" a folder; without it the folder would be
        // "", which CreateDirectory rejects.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    /// <summary>
    /// The caller owns the image and disposes it, as SavePicture does.
    /// </summary>
    public static SKImage TakePicture(this Stage stage, int width = 1280, int height = 720)
    {
        stage.Layout.Run();
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var painter = new Painter { Exact = true };
        painter.Open(surface.Canvas, new SKRect(0, 0, width, height));
        stage.DrawList.Draw(stage.Root, painter);
        return surface.Snapshot();
    }
}
