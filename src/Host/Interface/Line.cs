using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>What rows and columns have in common.</summary>
public abstract class Line : Group
{
    float gap;
    Place along, across = Place.Middle;

    public float Gap { get => gap; set => Set(ref gap, value); }

    /// <summary>Where the children lie when the node is longer than they are.</summary>
    public Place Along { get => along; set => Set(ref along, value); }

    /// <summary>Where each child lies between the two long edges.</summary>
    public Place Across { get => across; set => Set(ref across, value); }

    /// <summary>The main axis: 1, 0 or 0, 1.</summary>
    protected abstract Vector2 Way { get; }

    protected override bool IsBackground(Node child) => Vector2.Dot(child.AnchorMax - child.AnchorMin, Way) != 0;

    protected override void Arrange(List<Node> items)
    {
        var side = Vector2.One - Way;
        var content = Way * gap * Math.Max(0, items.Count - 1);
        foreach (var item in items)
        {
            bool spansSide = Vector2.Dot(item.AnchorMax - item.AnchorMin, side) != 0;
            content += item.Size * Way;
            if (!spansSide) content = Vector2.Max(content, item.Size * side);
        }
        GrowTo(content + PaddingSize);

        var room = Node.Size - PaddingSize;
        float place = Shift(along, Vector2.Dot(room - content, Way));
        foreach (var item in items)
        {
            Put(item, Way * place + side * Shift(across, Vector2.Dot(room - item.Size, side)));
            place += Vector2.Dot(item.Size, Way) + gap;
        }
    }
}
