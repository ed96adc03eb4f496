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

    /// <summary>Where the cells of a row that is not full lie.</summary>
    public Place Along { get => along; set => Set(ref along, value); }

    public override void Arrange() { }
}
