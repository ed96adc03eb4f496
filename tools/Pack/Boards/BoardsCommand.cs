/*
 * Generates level files for four mini-games below the content folder, overwriting those of the
 * same name. Ball-sort and link-dot get a file for each level, the two memory games one file each
 * for all their levels.
 */
using LinkDot;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Pack.Boards;

/// <summary>Writes the levels of all mini-games into the content. The seed is fixed, so only a changed rule changes them.</summary>
static class BoardsCommand
{
    const int Seed = 1;

    public static int Run(string content)
    {
        string settings = File.ReadAllText(Path.Combine(content, "games/BallSort/level_config_new.json"));
        var config = JsonUtils.DeserializeObject<LevelConfig>(settings)!;
        var random = new Random(Seed);
        // All difficulties draw from one Random, so a change to one can shift the boards of those
        // after it. The shortest solution comes first: with a min_level of 11, index 0 becomes
        // level 11.
        foreach (var difficulty in config.level_dificulty)
            foreach (var (index, level) in BallSortBoards.Make(difficulty, random).Index())
                Write("games/" + difficulty.FileOf(difficulty.min_level + index), JsonUtils.SerializeObject(level));
        // Starts from the seed anew, so ball-sort changes leave these boards alone. The files
        // count from 1.
        foreach (var (index, level) in LinkDotBoards.Make(new(Seed)).Index())
            Write(LinkDotData.FileOf(index + 1), JsonUtils.SerializeObject(level));
        Write("games/CardGame/DataFile.json", OnePerLine(MemoryLevels.Cards()));
        Write("games/MemoryGrid/DataFile.json", OnePerLine(MemoryLevels.Grids()));
        return 0;

        void Write(string path, string text)
        {
            string file = Path.Combine(content, path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text + "\n");
        }
    }

    static string OnePerLine(IEnumerable<object> levels) =>
        $"[\n  {string.Join(",\n  ", levels.Select(level => JsonUtils.SerializeObject(level)))}\n]";
}
