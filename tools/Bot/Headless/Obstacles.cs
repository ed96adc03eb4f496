using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Bot;

/// <summary>Finds labels and ornaments that swallow a press meant for a control. A <see cref="Finger"/> taps around them.</summary>
public static class Obstacles
{
    /// <summary>Where a drawable is tried, as parts of its size from its middle.</summary>
    static readonly Vector2[] spots = [.. Enumerable.Range(0, 9).Select(static i => new Vector2(i % 3 - 1, i / 3 - 1) * .4f)];

    /// <summary>The first one on the screen, with the control that it hides; null if there is none.</summary>
    public static (Node Obstacle, Node Control)? Find(Stage stage)
    {
        var screen = stage.DrawList;
        var finger = new Finger(stage);
        screen.Collect(stage.Root);
        foreach (var thing in stage.FindAll<Drawable>().Where(d => MayBeInTheWay(d, screen)))
            foreach (var spot in spots)
                if (ControlBehind(thing, screen.HitsAt(finger.PlaceOf(thing.Node, spot))) is { } control) return (thing.Node, control);
        return null;
    }

    static bool MayBeInTheWay(Drawable thing, DrawList screen) =>
        thing is { Blocks: true, Node.Size: { X: > 0, Y: > 0 } } && screen.CameraOf(thing.Node) == screen.Interface
        && !IsCover(thing.Node);

    /// <param name="hits">What lies at one place, from the top down.</param>
    static Node? ControlBehind(Drawable thing, IEnumerable<Drawable> hits)
    {
        if (hits.FirstOrDefault() != thing) return null;
        var owner = Pointers.ControlOf(thing);
        foreach (var hit in hits)
        {
            if (Pointers.ControlOf(hit) is { } control && control != owner)
                return (owner == null || IsInside(control, owner)) && !IsWindowOverShade(thing, control) ? control : null;
            if (IsCover(hit.Node)) break;
        }
        return null;
    }

    /// <summary>What is meant to hide things: a shade, or a bar with controls of its own.</summary>
    static bool IsCover(Node node) => FillsScreen(node) || HasControls(node);

    /// <summary>A click on the pictures of a window is not meant for the shade around it, which would close it.</summary>
    static bool IsWindowOverShade(Drawable thing, Node control)
    {
        if (thing is Label || !FillsScreen(control)) return false;
        for (var node = thing.Node; node != null && !IsInside(control, node); node = node.Parent)
            if (HasControls(node)) return true;
        return control.GetAbove<UIPopup>()?.btnOutSide?.Node == control;
    }

    static bool FillsScreen(Node node) => node is { Width: >= View.Width, Height: >= View.Height };
    static bool HasControls(Node node) => node.GetAllBelow<IPressHandler>(hiddenToo: false).Any();
    static bool IsInside(Node? node, Node ancestor) => node != null && (node == ancestor || IsInside(node.Parent, ancestor));
}
