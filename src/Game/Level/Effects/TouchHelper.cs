namespace GamePlay;

/// <summary>Ripples on the things that would help, and on those where work begins.</summary>
public sealed class TouchHelper : SingletonOnce<TouchHelper>
{
    public List<TouchItem> listTouch = [];

    public void ShowTouchId(int touchId) => listTouch.Find(t => t.touchId == touchId)?.Show();

    public void ShowTouchListId(IReadOnlyList<int> touchIds)
    {
        foreach (int id in touchIds)
            foreach (var touch in listTouch)
                if (touch.touchId == id) touch.Show();
    }
}
