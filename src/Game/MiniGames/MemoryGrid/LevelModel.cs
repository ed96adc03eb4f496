namespace MemoryGrid;

public sealed class LevelModel
{
    public int num_row, num_square;

    /// <summary>A square's width and height, in canvas units.</summary>
    public int square_size = 150;

    /// <summary>How many squares light up.</summary>
    public int num_item_active;

    /// <summary>Seconds to find them, and to remember them before.</summary>
    public int time = 20, time_show_result = 3;

    /// <summary>-1: a point for each lit square.</summary>
    public int score_add = -1;

    public int PointsOr(int fallback) => score_add == -1 ? fallback : score_add;
}
