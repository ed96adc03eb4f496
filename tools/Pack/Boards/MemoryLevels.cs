namespace Lobbyhop.Pack.Boards;

/// <summary>The levels of the two memory games. Their boards are shuffled as they are played.</summary>
static class MemoryLevels
{
    /// <summary>The room for each board on its backdrop, and the gap between two cards.</summary>
    const int CardsWide = 740, CardsHigh = 548, CardGap = 5, LargestCard = 160, GridWide = 540, GridHigh = 496, LargestSquare = 150;

    /// <summary>Each size is played several times, with a little less time each.</summary>
    static readonly (int Rows, int Columns, int Times)[] cardBoards =
    [
        (2, 2, 1), (2, 3, 2), (2, 4, 2), (2, 5, 1), (3, 4, 3), (4, 4, 3), (3, 6, 2), (4, 5, 3),
        (4, 6, 3), (4, 7, 2), (5, 6, 2), (6, 6, 2), (5, 8, 2), (6, 7, 1), (6, 8, 1),
    ];

    /// <summary>The lit squares of each level on that size.</summary>
    static readonly (int Rows, int Columns, int[] Lit)[] gridBoards =
    [
        (3, 3, [2, 3, 4]), (3, 4, [4, 4, 5]), (4, 4, [5, 5, 6, 6]), (4, 5, [6, 7, 7, 8]), (5, 5, [7, 8, 8, 9]),
        (5, 6, [9, 9, 10, 10]), (6, 6, [10, 11, 11, 12]), (6, 7, [12, 12, 13, 14]),
    ];

    public static IEnumerable<CardGame.ModelLevel> Cards() =>
        from board in cardBoards
        from repeat in Enumerable.Range(0, board.Times)
        let pairs = board.Rows * board.Columns / 2
        select new CardGame.ModelLevel
        {
            num_row = board.Rows,
            num_card = pairs * 2,
            img_size = Math.Min(LargestCard, Math.Min(CardsWide / board.Columns, CardsHigh / board.Rows) - CardGap),

            // A perfect memory needs about 3 seconds a pair; a person forgets more the more pairs there are.
            time = (int)((8 + pairs * (4.5 + pairs * .08)) * (1 - repeat * .07)),
            score_add = pairs,
        };

    public static IEnumerable<MemoryGrid.LevelModel> Grids() =>
        from board in gridBoards
        from lit in board.Lit
        select new MemoryGrid.LevelModel
        {
            num_row = board.Rows,
            num_square = board.Rows * board.Columns,
            square_size = Math.Min(LargestSquare, Math.Min(GridWide / board.Columns, GridHigh / board.Rows)),
            num_item_active = lit,
            time = 8 + lit * 3 / 2,
            time_show_result = 2 + lit / 4,
        };
}
