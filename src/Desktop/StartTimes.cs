using System.Diagnostics;
using Lobbyhop.Host;

namespace Lobbyhop.Desktop;

/// <summary>Tells developers what the start costs, step by step, until the first scene has been seen.</summary>
sealed class StartTimes
{
    readonly Stopwatch step = Stopwatch.StartNew();
    readonly double before = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;

    public StartTimes() => Console.WriteLine($"{before,6:f0} ms  the program is loaded");

    public void Done(string what)
    {
        Console.WriteLine($"{step.Elapsed.TotalMilliseconds,6:f0} ms  {what}");
        step.Restart();
    }

    public void FollowFirstScene(Stage stage)
    {
        stage.Scenes.Loaded += Seen;
        void Seen(string scene)
        {
            stage.Scenes.Loaded -= Seen;
            Done($"{scene} is made");
            // Real seconds pass only between two pictures, so this one has been drawn by then.
            GameSceneManager.Instance.InvokeSafe(() => Done($"{scene} is seen"), .001f);
        }
    }
}
