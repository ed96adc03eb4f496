using System.Numerics;

namespace Lobbyhop.Host.Interface;

/// <summary>Places its children in cells of one size, row by row.</summary>
public sealed class Grid : Group
{
    Vector2 cell = new(100), gap;
    int columns, rows;
    Place along;

    /// <summary>Every child gets this size.</summary>
    public Vector2 Cell { get => cell; set => Set(ref cell, value); }
    public Vector2 Gap { get => gap; set => Set(ref gap, value); }

    /// <summary>Cells side by side; 0: as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value); }

    /// <summary>With this many rows the grid is filled column by column and grows to the right.</summary>
    public int Rows { get => rows; set => Set(ref rows, value); }

    /// <summary>Where the cells lie when the node is wider than they are.</summary>
    public Place Along { get => along; set => Set(ref along, value); }

    protected override bool IsBackground(Node child) => child.AnchorMin != child.AnchorMax;

    protected override void Arrange(List<Node> items)
    {
        var step = cell + gap;
        int wide = rows > 0 ? (items.Count + rows - 1) / rows
            : columns > 0 ? Math.Min(columns, items.Count)
            : Math.Max(1, (int)((Node.Width - PaddingSize.X + gap.X) / step.X));
        int high = rows > 0 ? Math.Min(rows, items.Count) : (items.Count + wide - 1) / Math.Max(1, wide);
        var content = Vector2.Max(Vector2.Zero, new Vector2(wide, high) * step - gap);
        GrowTo(content + PaddingSize);

        float left = Shift(along, Node.Width - PaddingSize.X - content.X);
        for (int i = 0; i < items.Count; i++)
        {
            var place = rows > 0 ? new Vector2(i / rows, i % rows) : new Vector2(i % wide, i / wide);
            items[i].Size = cell;
            Put(items[i], new Vector2(left, 0) + place * step);
        }
    }
}
