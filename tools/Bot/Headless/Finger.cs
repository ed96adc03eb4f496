using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Bot;

/// <summary>Touches the screen at points of the view, and so reaches only what lies on top there.</summary>
public sealed class Finger(Stage stage)
{
    /// <summary>Where a thing is tried, as parts of its size from its middle.</summary>
    static readonly Vector2[] spots = [new(0, 0), new(0, -.3f), new(0, .3f), new(-.3f, 0), new(.3f, 0), new(-.35f, -.35f), new(.35f, .35f)];

    public void Tap(Vector2 view)
    {
        stage.Pointers.Down(view);
        stage.Pointers.Up(view);
    }

    /// <summary>False when something lies over it, or it is not on the screen.</summary>
    public bool Tap(Component? thing)
    {
        if (thing == null || Find(thing) is not { } place) return false;
        Tap(place);
        return true;
    }

    /// <summary>Scrolls what lies under the thing's place on the screen.</summary>
    public void Wheel(Node over, float steps) => stage.Pointers.Wheel(PlaceOf(over), steps);

    /// <summary>Turns the wheel a step over the scroll view that hides the thing, if there is one.</summary>
    public void ScrollTowards(Node thing)
    {
        if (thing.Parent?.GetAbove<ScrollView>() is not { } view) return;
        var way = PlaceOf(thing) - PlaceOf(view.Node);
        Wheel(view.Node, MathF.Sign(view.Vertical ? way.Y : -way.X));
    }

    public bool Reaches(Component thing) => Find(thing) != null;

    /// <summary>Those of the things that can be tapped, each with a place for the tap.</summary>
    public List<(Component Thing, Vector2 Place)> PlacesOf(IEnumerable<Component> things)
    {
        stage.DrawList.Collect(stage.Root);
        var found = new List<(Component, Vector2)>();
        foreach (var thing in things)
            if (FreeSpotOf(thing) is { } place) found.Add((thing, place));
        return found;
    }

    /// <summary>A point of the view at which a tap reaches the thing; null if there is none.</summary>
    public Vector2? Find(Component thing)
    {
        if (!thing.IsActive) return null;
        stage.DrawList.Collect(stage.Root);
        return FreeSpotOf(thing);
    }

    Vector2? FreeSpotOf(Component thing)
    {
        foreach (var spot in spots)
            if (PlaceOf(thing.Node, spot) is var place && Hits(place, thing)) return place;
        return null;
    }

    bool Hits(Vector2 place, Component thing)
    {
        if (stage.Pointers.IsIgnoring || MathF.Abs(place.X) > View.Width / 2 || MathF.Abs(place.Y) > View.Height / 2) return false;
        return Pointers.ControlOf(stage.DrawList.HitAt(place)) == thing.Node;
    }

    /// <summary>Where in the view a thing's middle is, or a spot of it.</summary>
    public Vector2 PlaceOf(Node node, Vector2 spot = default)
    {
        var box = node.Box;
        return stage.DrawList.CameraOf(node).ToView(node.ToWorld(new Vector2(box.X, box.Y) + box.Size * (new Vector2(.5f) + spot)));
    }
}
