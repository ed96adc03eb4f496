namespace Pexwick.MiniGame.BallSort.Data;

public sealed class LevelDifficulty
{
    public string level_difficulty = "";

    /// <summary>Seconds for a board.</summary>
    public int time;

    /// <summary>The numbers of its first and last level file.</summary>
    public int min_level, max_level;

    /// <summary>A term.</summary>
    public string display_name = "";

    /// <summary>The folder of its level files, and the key of its badge.</summary>
    public string source_dir = "";
    public int point_each_tube;

    public IEnumerable<string> Files => Enumerable.Range(min_level, max_level - min_level + 1).Select(FileOf);

    public string FileOf(int stage) => $"BallSort/LevelData/{source_dir.ToLowerInvariant()}/level_{stage}.bytes";
}
