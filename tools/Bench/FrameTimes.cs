using System.Diagnostics;
using SkiaSharp;

/// <summary>What a frame costs through the engine, and what the same pictures cost the drawing library alone.</summary>
sealed class FrameTimes(Stage stage, Func<SKCanvas> begin, Action show)
{
    const int Frames = 240, WarmUp = 60;
    static readonly SKRect view = new(0, 0, View.Width, View.Height);

    readonly Painter painter = new();
    Action<Stage>? draw;

    public void Compare(string name, Action move)
    {
        Engine(WarmUp, move);
        // Background threads draw what came near but was not exact.
        Thread.Sleep(300);
        var frames = Record(move);
        Bare(frames);
        double engine = Engine(Frames, move), bare = Bare(frames);
        Console.WriteLine($"{name,-12} {engine,8:0.00} ms a frame, {bare,8:0.00} ms for the bare drawing: {engine / bare:0.00} times; {1000 / engine:0} frames a second");
    }

    /// <summary>Bytes that a frame leaves to the garbage collector.</summary>
    public double Garbage(Action move)
    {
        Engine(WarmUp, move);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Engine(Frames, move);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
    }

    double Engine(int frames, Action move)
    {
        draw ??= Draw;
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < frames; i++)
        {
            move();
            stage.Frame(1 / 60.0, draw);
        }
        return watch.Elapsed.TotalMilliseconds / frames;
    }

    void Draw(Stage stage)
    {
        var canvas = begin();
        canvas.Clear(SKColors.Black);
        DrawOn(canvas);
        show();
    }

    void DrawOn(SKCanvas canvas)
    {
        painter.Open(canvas, view);
        stage.DrawList.Draw(stage.Root, painter);
    }

    List<SKPicture> Record(Action move)
    {
        var frames = new List<SKPicture>();
        for (int i = 0; i < WarmUp; i++)
        {
            using var recorder = new SKPictureRecorder();
            var canvas = recorder.BeginRecording(view);
            move();
            stage.Frame(1 / 60.0, _ => DrawOn(canvas));
            frames.Add(recorder.EndRecording());
        }
        return frames;
    }

    double Bare(List<SKPicture> frames)
    {
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < Frames; i++)
        {
            var canvas = begin();
            canvas.Clear(SKColors.Black);
            canvas.DrawPicture(frames[i % frames.Count]);
            show();
        }
        return watch.Elapsed.TotalMilliseconds / Frames;
    }
}
