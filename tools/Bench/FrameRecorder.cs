using Lobbyhop.Bot;
using SkiaSharp;

/// <summary>
/// Times each frame of a game up to its drawing commands, and keeps those. Filling the pixels of every frame would take far too long.
/// </summary>
sealed class FrameRecorder
{
    readonly Painter painter = new();
    readonly SKPictureRecorder recorder = new();
    double start;
    long bytes;

    public FrameRecorder(WholeGame game)
    {
        game.Draw = Draw;
        game.FrameStarting += Begin;
        game.FramePassed += End;
    }

    public SKPicture? Previous { get; private set; }
    public SKPicture? Frame { get; private set; }

    /// <summary>Milliseconds of the last frame: the rules, loading, rendering into caches and the drawing commands.</summary>
    public double Work { get; private set; }

    /// <summary>Bytes that the last frame allocated.</summary>
    public long Garbage { get; private set; }

    void Begin()
    {
        // The game runs faster than real time here; a player's machine would have had the time for these.
        BackgroundTasks.Finish();
        painter.Open(recorder.BeginRecording(Display.Bounds), Display.Bounds);
        bytes = GC.GetAllocatedBytesForCurrentThread();
        start = ThreadTime.Now;
    }

    void Draw(Stage stage) => stage.DrawList.Draw(stage.Root, painter);

    void End()
    {
        Work = ThreadTime.Now - start;
        Garbage = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Previous?.Dispose();
        Previous = Frame;
        Frame = recorder.EndRecording();
    }
}
