using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>Makes a scroll view or list snap, so that one child or row rests in the middle.</summary>
public sealed class Pager : Component
{
    ScrollView? view;
    int target = -1, draggedFrom = -1;
    bool finished;

    /// <summary>The page nearest to the middle; -1 without pages.</summary>
    public int Nearest { get; private set; } = -1;

    /// <summary>Raised when <see cref="Nearest"/> changes.</summary>
    public event Action<int>? NearestChanged;

    /// <summary>Raised when a page has come to rest, also the first one.</summary>
    public event Action<int>? Finished;

    ScrollView View => view ??= Get<ScrollView>() ?? throw new InvalidOperationException($"{Node.Path} has nothing to scroll.");

    /// <summary>Moves to a page, gliding or at once.</summary>
    public void GoTo(int page, bool atOnce = false)
    {
        if (View.PageCount == 0) return;
        (target, finished) = (Math.Clamp(page, 0, View.PageCount - 1), false);
        View.GoTo(View.OffsetOfPage(target), atOnce);
    }

    /// <summary>Glides to the next page, or with a negative step to the one before.</summary>
    public void Turn(int step) => GoTo((target < 0 ? Nearest : target) + step);

    // A drag can begin and end between two frames.
    protected internal override void OnCreate() => View.DragBegan += () =>
    {
        draggedFrom = Nearest;
        target = -1;
        finished = false;
    };

    protected internal override void OnFrame(float seconds)
    {
        ShowNearest();
        if (Nearest < 0 || View.Dragging) return;
        if (draggedFrom >= 0) LetGo();
        if (finished) return;
        if (target < 0 || target >= View.PageCount) GoTo(Nearest);
        if (!View.AtRest || View.Offset != View.OffsetOfPage(target)) return;
        finished = true;
        Finished?.Invoke(target);
    }

    /// <summary>A flick carries the content on, but never past the next page.</summary>
    void LetGo()
    {
        int page = Math.Clamp(PageAt(View.Bound), draggedFrom - 1, draggedFrom + 1);
        draggedFrom = -1;
        GoTo(page);
    }

    void ShowNearest()
    {
        int nearest = PageAt(View.Offset);
        if (nearest == Nearest) return;
        Nearest = nearest;
        NearestChanged?.Invoke(nearest);
    }

    int PageAt(Vector2 offset)
    {
        int nearest = -1;
        float least = float.MaxValue;
        for (int i = 0; i < View.PageCount; i++)
        {
            float distance = Vector2.DistanceSquared(View.OffsetOfPage(i), offset);
            if (distance >= least) continue;
            (nearest, least) = (i, distance);
        }
        return nearest;
    }
}
