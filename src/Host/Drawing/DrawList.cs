using System.Numerics;
using System.Runtime.InteropServices;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Drawing;

/// <summary>All visible drawables in drawing order. Hit tests walk the same list backwards.</summary>
public sealed class DrawList
{
    struct Entry(Drawable what, Layer layer, int order, int index, float opacity, Clip? clip) : IComparable<Entry>
    {
        public readonly Drawable What = what;
        public readonly Layer Layer = layer;
        public float Opacity = opacity;
        public readonly Clip? Clip = clip;
        readonly long key = ((long)layer << 58) + ((long)order + int.MaxValue << 24) + index;
        public readonly bool Before(in Entry other) => key < other.key;
        public readonly int CompareTo(Entry other) => key.CompareTo(other.key);
    }

    readonly List<Entry> entries = [];
    readonly List<DrawWhenReady> arriving = [];
    readonly RenderJobs covered = new();
    readonly Occluders occluders = new();
    bool inOrder;

    /// <summary>For the layers of house, people and bubbles.</summary>
    public Camera House { get; } = new();

    /// <summary>For the layers from <see cref="Layer.Screen"/> up.</summary>
    public Camera Interface { get; } = new();

    public Camera CameraOf(Layer layer) => layer < Layer.Screen ? House : Interface;

    public Camera CameraOf(Node node)
    {
        var up = node;
        while (up is { Layer: null }) up = up.Parent;
        return CameraOf(up?.Layer ?? Layer.Default);
    }

    /// <summary>The node's position on screen, in the interface camera's world coordinates.</summary>
    public Vector2 SeenAt(Node node) => Interface.ToWorld(CameraOf(node).ToView(node.WorldPosition));

    /// <summary>Collects what is to be drawn now.</summary>
    public void Collect(Node root)
    {
        entries.Clear();
        arriving.Clear();
        inOrder = true;
        Collect(root, Layer.Default, 0, 1, null);
        if (!inOrder) entries.Sort();
    }

    void Collect(Node node, Layer layer, int order, float opacity, Clip? clip)
    {
        if (!node.Alive || !node.ActiveInTree || node.Scale.X == 0 || node.Scale.Y == 0) return;
        layer = node.Layer ?? layer;
        order = node.Order ?? order;
        opacity *= node.Opacity;
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled || !components[i].Alive) continue;
            if (components[i] is Drawable what) Add(new(what, layer, order, entries.Count, opacity, clip));
            else if (components[i] is Mask mask) clip = mask.Over(clip);
            else if (components[i] is DrawWhenReady { IsReady: false } waiting) arriving.Add(waiting);
        }
        var children = node.Children;
        for (int i = 0; i < children.Count; i++) Collect(children[i], layer, order, opacity, clip);
    }

    void Add(in Entry entry)
    {
        inOrder &= entries.Count == 0 || CollectionsMarshal.AsSpan(entries)[^1].Before(entry);
        entries.Add(entry);
    }

    public void Draw(Node root, Painter painter)
    {
        Collect(root);
        occluders.Begin(painter.ViewPixels);
        if (!painter.Exact) LeaveOutHidden(painter);
        Matrix3x2 house = painter.Through(House), canvas = painter.Through(Interface);
        int saves = painter.Canvas.SaveCount;
        for (int i = occluders.FirstVisible; i < entries.Count; i++)
        {
            var entry = entries[i];
            if (entry.Opacity * entry.What.Tint.A <= 0) continue;
            var view = entry.Layer < Layer.Screen ? house : canvas;
            painter.Begin(entry.What, view, entry.Opacity, entry.Clip);
            try
            {
                if (entry.What is Image && occluders.Over(i, entry.What, view) is { } hidden) painter.DrawAround(entry.What, hidden);
                else entry.What.Draw(painter);
            }
            catch (Exception e)
            {
                Log.Error(e, entry.What);
                // A drawable that throws must not leave its clip or layer on the canvas.
                painter.Canvas.RestoreToCount(entry.Clip == null ? saves : saves + 1);
            }
        }
        painter.End(Stage.Current.Pictures);
    }

    /// <summary>Finds what need not be drawn: nodes that wait for their images, and whatever lies below something opaque.</summary>
    void LeaveOutHidden(Painter painter)
    {
        foreach (var waiting in arriving) waiting.Prepare(this, painter);
        var all = CollectionsMarshal.AsSpan(entries);
        for (int i = 0; i < all.Length; i++)
        {
            ref var entry = ref all[i];
            if (IsHeldBack(entry.What.Node)) entry.Opacity = 0;
            if (entry is { Opacity: >= 1, Clip: null, What.OpaqueBox: { } opaque })
                occluders.Add(i, opaque, entry.What.Node.World * painter.Through(CameraOf(entry.Layer)));
        }
        if (covered.IsDone) PrepareCovered(occluders.FirstVisible, painter);
    }

    /// <summary>Other threads render the images of what is covered, such as a level behind the loading screen.</summary>
    void PrepareCovered(int count, Painter painter)
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries)[..count])
            if (entry.Opacity * entry.What.Tint.A > 0) painter.Rehearse(entry.What, CameraOf(entry.Layer), covered);
        covered.Start();
    }

    bool IsHeldBack(Node node)
    {
        foreach (var waiting in arriving)
            if (waiting.HoldsBack(node)) return true;
        return false;
    }

    /// <summary>The topmost touchable drawable at a view position, or null. The held drawable is tested with some slack.</summary>
    public Drawable? HitAt(Vector2 view, Drawable? held = null)
    {
        for (int i = entries.Count - 1; i >= 0; i--)
            if (IsHit(entries[i], view, held)) return entries[i].What;
        return null;
    }

    /// <summary>All touchable drawables at a view position, from the top down.</summary>
    public IEnumerable<Drawable> HitsAt(Vector2 view)
    {
        for (int i = entries.Count - 1; i >= 0; i--)
            if (IsHit(entries[i], view, null)) yield return entries[i].What;
    }

    bool IsHit(in Entry entry, Vector2 view, Drawable? held)
    {
        if (!entry.What.Alive || !entry.What.Blocks || entry.Layer < Layer.Screen && entry.What is not TouchBox) return false;
        var world = CameraOf(entry.Layer).ToWorld(view);
        if (entry.Clip != null && !entry.Clip.Contains(world)) return false;
        return entry.What == held || entry.What.Hit(entry.What.Node.ToLocal(world));
    }
}
