namespace GamePlay;

/// <summary>Ripples on the things that would help.</summary>
public sealed class TouchHelper : SingletonOnce<TouchHelper>
{
    public void ShowTouchId(int touchId) { }
    public void ShowTouchListId(IReadOnlyList<int> touchIds) { }
}
