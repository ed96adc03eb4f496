using System.Numerics;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Input;

namespace Lobbyhop.Host.Interface;

/// <summary>Scrolls its first child by drag and wheel, with inertia and elastic ends, and clips it to the node.</summary>
public class ScrollView : Component, IDragHandler, IWheelHandler
{
    const float WheelStep = 90, CatchSpeed = 60;

    readonly Glide glide = new(slowing: .05f, still: 8);
    (Vector2 Offset, Vector2 Range) told;
    Vector2 grabbedAt, grabbedOffset, offsetBefore;
    Node? content;

    public Node Content => content ?? SetUp();

    /// <summary>The axes that can be dragged. Switching one off later leaves the content where it is.</summary>
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>1 at the top; 0 at the bottom, and when all fits. Beyond that the soft ends bring it back.</summary>
    public float VerticalPosition
    {
        get => Range.Y == 0 ? 0 : 1 - Offset.Y / Range.Y;
        set => JumpTo(new(Offset.X, (1 - value) * Range.Y));
    }

    /// <summary>0 at the left, and when all fits; 1 at the right.</summary>
    public float HorizontalPosition
    {
        get => Range.X == 0 ? 0 : Offset.X / Range.X;
        set => JumpTo(new(value * Range.X, Offset.Y));
    }

    public bool Dragging { get; private set; }

    /// <summary>Nobody drags it and it stands still.</summary>
    public bool AtRest => !Dragging && glide.AtRest && Offset == Inside(Offset);

    /// <summary>Raised when the content has moved or changed its size.</summary>
    public event Action? Moved;
    public event Action? DragBegan;
    public event Action? Dragged;
    public event Action? DragEnded;

    /// <summary>1 for each axis on which the content scrolls.</summary>
    internal Vector2 Ways { get; private set; }

    /// <summary>How far the content has been moved to the left and up.</summary>
    internal Vector2 Offset
    {
        get => new Vector2(-Content.At.X, Content.At.Y) * Ways;
        set => Content.At = new(Ways.X > 0 ? -value.X : Content.At.X, Ways.Y > 0 ? value.Y : Content.At.Y);
    }

    /// <summary>The offset at the far ends.</summary>
    internal Vector2 Range => Vector2.Max(Vector2.Zero, Content.Size - Node.Size) * Ways;

    /// <summary>Moves until the child of the content is at the start of the view, or as near as the ends allow.</summary>
    public void ScrollTo(Node child, bool atOnce = true)
    {
        Stage.Layout.Now(Content);
        var corner = Content.ToLocal(child.ToWorld(new(child.Box.X, child.Box.Top)));
        GoTo(new(corner.X - Content.Box.X, Content.Box.Top - corner.Y), atOnce);
    }

    /// <summary>Brings content that was placed beyond an end back at once.</summary>
    public void Settle() => GoTo(Offset, atOnce: true);

    /// <summary>Ends every movement of its own.</summary>
    public void Stop() => glide.Stop();

    internal void GoTo(Vector2 offset, bool atOnce)
    {
        if (atOnce) JumpTo(Inside(offset));
        else glide.To(Inside(offset));
    }

    /// <summary>Where it will come to rest if nothing stops it.</summary>
    internal Vector2 Bound => Inside(glide.EndFrom(Offset));

    internal virtual int PageCount => Content.Children.Count;

    /// <summary>Where the start of a page is, and how long it is.</summary>
    internal virtual (Vector2 Start, Vector2 Size) Page(int index)
    {
        var page = Content.Children[index];
        return (new(page.Position.X + page.Box.X - Content.Box.X, Content.Box.Top - page.Position.Y - page.Box.Top), page.Size);
    }

    /// <summary>The offset that puts the page in the middle.</summary>
    internal Vector2 OffsetOfPage(int index) => Inside(Page(index).Start - (Node.Size - Page(index).Size) / 2);

    protected Vector2 Inside(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, Range);

    protected internal override void OnCreate() => _ = Content;

    /// <summary>On first use, since a screen may be filled before it is shown.</summary>
    Node SetUp()
    {
        Ways = new(Horizontal ? 1 : 0, Vertical ? 1 : 0);
        content = FindContent();
        Hang(content);
        if (Get<Mask>() == null) Node.Add<Mask>();
        if (Get<Drawable>() == null) Node.Add<TouchBox>();
        return content;
    }

    protected virtual Node FindContent() => Node.Children.Count > 0 ? Node.Children[0] : new Node("content", Node);

    /// <summary>Anchors the content at its upper left corner, so that it grows to the right and down.</summary>
    void Hang(Node content)
    {
        var (min, max, pivot, at, size) = (content.AnchorMin, content.AnchorMax, content.Pivot, content.At, content.SizeDelta);
        if (Ways.X > 0) (min.X, max.X, pivot.X, at.X) = (0, 0, 0, 0);
        else if (size.X == 0) (min.X, max.X, at.X) = (0, 1, 0);
        if (Ways.Y > 0) (min.Y, max.Y, pivot.Y, at.Y) = (1, 1, 1, 0);
        else if (size.Y == 0) (min.Y, max.Y, at.Y) = (0, 1, 0);
        (content.AnchorMin, content.AnchorMax, content.Pivot, content.At, content.SizeDelta) = (min, max, pivot, at, size);
    }

    protected internal override void OnFrame(float seconds)
    {
        if (Dragging) glide.Follow(Offset - offsetBefore, Stage.Clock.RealDelta);
        else if (!AtRest) Offset = glide.Step(Offset, Inside(Offset), seconds);
        offsetBefore = Offset;
        TellMoved();
    }

    protected internal override void OnDisable()
    {
        EndDrag();
        Stop();
    }

    /// <summary>The content has moved or changed its size; called before <see cref="Moved"/> is.</summary>
    protected virtual void OnMoved() { }

    protected void TellMoved()
    {
        if (told == (Offset, Range)) return;
        OnMoved();
        told = (Offset, Range);
        Moved?.Invoke();
    }

    /// <summary>Compensates for a size change of rows above the view, so that the visible rows stay in place.</summary>
    internal void Shift(Vector2 by)
    {
        Offset += by;
        grabbedOffset += by;
        offsetBefore += by;
        glide.Shift(by);
    }

    void JumpTo(Vector2 offset)
    {
        glide.Stop();
        Offset = offset;
        TellMoved();
    }

    bool IDragHandler.Catches(Pointer pointer)
    {
        if (glide.Speed < CatchSpeed) return false;
        glide.Stop();
        return true;
    }

    bool IDragHandler.WantsDrag(Pointer pointer)
    {
        var way = Vector2.Abs(pointer.At - pointer.PressedAt);
        return way.X > way.Y ? Horizontal : Vertical;
    }

    void IDragHandler.Dragged(Pointer pointer)
    {
        var at = pointer.In(Node);
        if (!Dragging)
        {
            Dragging = true;
            (grabbedAt, grabbedOffset, offsetBefore) = (at, Offset, Offset);
            DragBegan?.Invoke();
        }
        var pulled = grabbedOffset + new Vector2(grabbedAt.X - at.X, at.Y - grabbedAt.Y);
        var inside = Inside(pulled);
        Offset = inside + Glide.Give(pulled - inside, Node.Size);
        TellMoved();
        Dragged?.Invoke();
    }

    void IDragHandler.DragEnded(Pointer pointer) => EndDrag();

    void EndDrag()
    {
        if (!Dragging) return;
        Dragging = false;
        glide.LetGo(Offset - offsetBefore, Stage.Clock.RealDelta);
        DragEnded?.Invoke();
    }

    bool IWheelHandler.WantsWheel => (Horizontal || Vertical) && Range != Vector2.Zero;

    void IWheelHandler.Wheeled(float steps)
    {
        if (Get<Pager>() is { } pager)
        {
            pager.Turn(-Math.Sign(steps));
            return;
        }
        var way = Vertical ? Vector2.UnitY : Vector2.UnitX;
        glide.To(Inside((glide.Goal ?? Offset) - way * steps * WheelStep));
    }
}
