using System.Diagnostics;

static class Frames
{
    /// <summary>Longer than the slowest machine needs.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <summary>Lets frames and time pass until something on another thread has happened.</summary>
    public static void RunUntil(this Stage stage, Func<bool> happened) => Run(stage, .005, happened);

    /// <summary>The same for a game being played, where more time has to pass.</summary>
    public static void PlayUntil(this Stage stage, Func<bool> happened) => Run(stage, 1 / 30.0, happened);

    static void Run(Stage stage, double frame, Func<bool> happened)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < Patience && !happened();)
        {
            Thread.Sleep(1);
            stage.Frame(frame);
        }
        Assert.True(happened());
    }
}
