using Lobbyhop.Host.Drawing;
using SkiaSharp;

namespace Lobbyhop.Tests;

/// <summary>A small picture folder, things placed on the interface canvas, and a look at single pixels.</summary>
public sealed class Canvas : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("canvas").FullName;
    readonly Node root;
    SKBitmap? seen;

    public Canvas(params (string Path, string Text)[] files)
    {
        foreach (var (path, text) in files)
        {
            string file = Path.Combine(folder, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        Stage = new Stage(new StageOptions { Content = [folder, GameContent.Folder] });
        root = new Node("canvas",
            Stage.Lasting)
        { Size = new(View.Width, View.Height), Scale = new(View.CanvasScale), Layer = Layer.Screen };
    }

    public Stage Stage { get; }

    public static string Svg(int width, int height, string shapes) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' width='{width}' height='{height}' viewBox='0 0 {width} {height}'>{shapes}</svg>";

    /// <summary>A new thing with its middle at that place, y up from the middle of the screen.</summary>
    public T Add<T>(float x, float y, float width, float height) where T : Drawable, new() =>
        new Node("thing", root) { At = new(x, y), Size = new(width, height) }.Add<T>();

    public void Look()
    {
        using var picture = Stage.TakePicture();
        seen?.Dispose();
        seen = SKBitmap.FromImage(picture);
    }

    /// <summary>Like <see cref="Look"/>, but the next frame as a window draws it, after the other threads have finished.</summary>
    public void LookLive()
    {
        BackgroundTasks.Finish();
        seen?.Dispose();
        seen = new SKBitmap((int)View.Width, (int)View.Height);
        using var canvas = new SKCanvas(seen);
        using var painter = new Painter();
        canvas.Clear();
        painter.Open(canvas, new(0, 0, View.Width, View.Height));
        Stage.Frame(1 / 60.0, stage => stage.DrawList.Draw(stage.Root, painter));
    }

    /// <summary>Of the last look.</summary>
    public byte[] Pixels => seen!.Bytes;

    /// <summary>"red", "green", "blue", or "" for nothing, at a place of the last look.</summary>
    public string At(float x, float y)
    {
        var color = seen!.GetPixel((int)(x + View.Width / 2), (int)(View.Height / 2 - y));
        return color.Alpha < 30 ? "" : color.Red > 128 ? "red" : color.Green > 100 ? "green" : color.Blue > 128 ? "blue" : "black";
    }

    /// <summary>What is covered in the last look: left, bottom, right, top.</summary>
    public (int Left, int Bottom, int Right, int Top) Covered()
    {
        int left = int.MaxValue, bottom = int.MaxValue, right = int.MinValue, top = int.MinValue;
        for (int y = 0; y < seen!.Height; y++)
            for (int x = 0; x < seen.Width; x++)
            {
                if (seen.GetPixel(x, y).Alpha < 30) continue;
                (left, right) = (Math.Min(left, x - 640), Math.Max(right, x - 640));
                (bottom, top) = (Math.Min(bottom, 359 - y), Math.Max(top, 359 - y));
            }
        return (left, bottom, right, top);
    }

    public void Dispose()
    {
        seen?.Dispose();
        Stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
