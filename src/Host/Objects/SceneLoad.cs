namespace Lobbyhop.Host;

/// <summary>A scene load in progress.</summary>
public sealed class SceneLoad
{
    readonly long frame;
    readonly Task work;

    /// <summary>Its pictures are drawn on other threads from now on.</summary>
    internal SceneLoad(string name, Stage stage) =>
        (Name, frame, work) = (name, stage.Clock.FrameCount, stage.Layouts.Warm("Scenes/" + name));

    public string Name { get; }

    /// <summary>While false, progress stops at 0.9 and the old scene stays.</summary>
    public bool AllowActivation { get; set; } = true;
    public float Progress => IsDone ? 1 : work.IsCompleted ? .9f : .45f;
    public bool IsDone { get; private set; }
    internal bool IsPreparing => !work.IsCompleted;
    internal Action? Done;

    /// <summary>One more action for when the scene is there.</summary>
    public void OnDone(Action action) => Done += action;

    /// <summary>A load never completes in the frame that started it.</summary>
    internal bool IsReady(Stage stage) => work.IsCompleted && AllowActivation && stage.Clock.FrameCount > frame;

    internal void Finish()
    {
        IsDone = true;
        Stage.GuardAll(Done);
    }
}
