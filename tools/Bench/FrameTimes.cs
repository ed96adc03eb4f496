using SkiaSharp;

/// <summary>What a frame costs through the engine, and what the same pictures cost the drawing library alone.</summary>
sealed class FrameTimes(Stage stage, Display display)
{
    const int Frames = 120, WarmUp = 30;

    readonly Painter painter = new();

    /// <summary>The two take turns frame by frame, so that a busy machine slows both alike.</summary>
    public void Compare(Action move)
    {
        var frames = Record(move);
        double engine = 0, bare = 0;
        for (int i = -WarmUp; i < Frames; i++)
        {
            if (i == 0) engine = bare = 0;
            engine += ThreadTime.Of(() => Frame(move));
            bare += display.Show(frames[(i + WarmUp) % frames.Count]);
        }
        Report.Bound($"{display.Name}: {engine / Frames:0.0} ms against {bare / Frames:0.0} ms", engine / bare, 1.2);
    }

    void Frame(Action move)
    {
        move();
        stage.Frame(1 / 60.0, _ => display.Show(DrawOn));
    }

    void DrawOn(SKCanvas canvas)
    {
        painter.Open(canvas, Display.Bounds);
        stage.DrawList.Draw(stage.Root, painter);
    }

    List<SKPicture> Record(Action move)
    {
        var frames = new List<SKPicture>();
        for (int i = 0; i < WarmUp; i++)
        {
            using var recorder = new SKPictureRecorder();
            var canvas = recorder.BeginRecording(Display.Bounds);
            move();
            stage.Frame(1 / 60.0, _ => DrawOn(canvas));
            frames.Add(recorder.EndRecording());
            BackgroundTasks.Finish();
        }
        return frames;
    }
}
