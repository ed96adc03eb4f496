/*
 * Books the player's gems under the hotel and the screen where they changed. Look compares the
 * balance with the one it last saw, which runs on across hotels, and writes the difference to the
 * current hotel's page; Print sums the pages up. As the balance starts at 0, gems that the player
 * owns at the first Look count as earned.
 */
namespace Lobbyhop.Bot;

/// <summary>The player's gems and chapters, hotel by hotel.</summary>
sealed class Ledger(WholeGame game)
{
    sealed class Page
    {
        /// <summary>
        /// Lowest starts at the top so that the first booking replaces it. A page whose Highest is
        /// still 0 is not printed.
        /// </summary>
        public int Lowest = int.MaxValue, Highest, Last;

        /// <summary>By the screen that was on top.</summary>
        public readonly Dictionary<string, int> Earned = [], Spent = [];

        /// <summary>Like "3 at level 17".</summary>
        public readonly List<string> Chapters = [];
    }

    readonly SortedDictionary<int, Page> pages = [];
    int gems, chapters;

    /// <summary>Once a frame.</summary>
    public void Look()
    {
        int hotel = GamePlayManager.currentHotel;
        if (!pages.TryGetValue(hotel, out var page)) pages[hotel] = page = new();
        // Chapters count up from 1 across all hotels, and several claimed since the last frame get
        // an entry each.
        while (ChapterManager.IsChapterClaimed(chapters + 1))
            page.Chapters.Add($"{++chapters} at level {DataManager.Get().GetHotelLevel(hotel)}");

        // Only the net change is seen: 10 gained and 3 spent between two looks are 7 earned.
        int change = CurrencyManager.GetGem() - gems;
        if (change == 0) return;
        gems += change;
        var side = change > 0 ? page.Earned : page.Spent;
        // Without a popup MaxBy gives null, and the scene's name is used.
        string screen = game.Stage.FindAll<UIPopup>().MaxBy(static p => p.Node.Order)?.Node.Name ?? game.Stage.Scenes.Name;
        side[screen] = side.GetValueOrDefault(screen) + Math.Abs(change);
        page.Lowest = Math.Min(page.Lowest, gems);
        page.Highest = Math.Max(page.Highest, gems);
        page.Last = gems;
    }

    public void Print()
    {
        foreach (var (hotel, page) in pages.Where(static p => p.Value.Highest > 0))
            Console.WriteLine($"""

                Hotel {hotel}
                  gems      {page.Lowest} to {page.Highest}, {page.Last} at the end
                  earned    {Sum(page.Earned)}
                  spent     {Sum(page.Spent)}
                  chapters  {string.Join(", ", page.Chapters)}
                """);
    }

    /// <summary>
    /// Total first, then the largest: A with 5 and B with 20 give "25: B 20, A 5".
    /// </summary>
    static string Sum(Dictionary<string, int> side) =>
        $"{side.Values.Sum()}: {string.Join(", ", side.OrderByDescending(static s => s.Value).Select(static s => $"{s.Key} {s.Value}"))}";
}
