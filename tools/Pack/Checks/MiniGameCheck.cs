using LinkDot;
using Lobbyhop.Pack.Boards;
using Newtonsoft.Json;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Pack.Checks;

/// <summary>Every level of the mini-games can be won, and their prices and rewards are complete.</summary>
public sealed class MiniGameCheck : ICheck
{
    const int FewestTubes = 5, Colors = 12, CardFaces = 24;

    readonly List<ContentProblem> problems = [];
    Content content = null!;
    string file = "";

    public IEnumerable<ContentProblem> Run(Workshop workshop)
    {
        content = workshop.Content;
        Check<LevelConfig>("games/BallSort/level_config_new.json", CheckBallSort);
        Check<List<CardGame.ModelLevel>>("games/CardGame/DataFile.json", levels =>
            Require(levels.TrueForAll(l => l.num_card % 2 == 0 && l.num_card <= CardFaces * 2), $"Cards are up to {CardFaces} pairs."));
        Check<CardGame.GeneralData>("games/CardGame/GeneralData.json", data =>
            CheckRun(data.reward_datas, data.price_nmt, data.price_nsc));
        Check<List<MemoryGrid.LevelModel>>("games/MemoryGrid/DataFile.json", levels =>
            Require(levels.TrueForAll(l => l.num_item_active <= l.num_square), "More squares are lit than there are."));
        Check<MiniGameGeneralData>("games/MemoryGrid/GeneralData.json", data => CheckRun(data.reward_datas, data.price_nsc));
        Check<MiniGameGeneralData>("games/LinkDot/GeneralData/GeneralData.json", data => CheckRun(data.reward_datas));
        int levelCount = content.List("link_dot").Count(path => path.EndsWith(".json"));
        for (int level = 1; level <= levelCount; level++) Check<LinkDotData>(LinkDotData.FileOf(level), CheckLinkDot);
        return problems;
    }

    void Check<T>(string path, Action<T> check)
    {
        file = path;
        try
        {
            if (content.ReadText(path) is { } text) check(JsonUtils.DeserializeObject<T>(text)!);
            else Require(false, "The file is missing.");
        }
        catch (JsonException e) { problems.Add(JsonFault.In(path, e)); }
    }

    void Require(bool holds, string rule)
    {
        if (!holds) problems.Add(new(file, 1, rule));
    }

    void CheckRun(List<MiniGameStage> stages, params List<int>[] prices)
    {
        var goals = stages.ConvertAll(stage => stage.goal_score);
        Require(goals is [> 0, _, ..] && goals.SequenceEqual(goals.Distinct().Order()), "Two or more stages have rising goals.");
        Require(Array.TrueForAll(prices, list => list.Count > 0), "Every offer has a price.");
    }

    void CheckBallSort(LevelConfig config)
    {
        CheckRun(config.rewards.ConvertAll(reward => reward.ToStage()), config.price_nmt, config.price_nsc);
        var terms = TextCheck.TextsOf(content);
        foreach (string name in config.user_level.SelectMany(band => band.level_difficulty))
            Require(config.level_dificulty.Exists(known => known.level_difficulty == name), $"There is no difficulty '{name}'.");
        foreach (string term in config.level_dificulty.Select(difficulty => difficulty.display_name))
            Require(terms?.ContainsKey(term) != false, $"There is no text '{term}'.");
        foreach (var difficulty in config.level_dificulty)
            foreach (string board in difficulty.Files) Check<LevelData>("games/" + board, level => CheckBoard(level, difficulty.time));
    }

    void CheckBoard(LevelData level, int seconds)
    {
        var balls = level.bubbleTypes;
        bool fits = level.numStack >= FewestTubes && balls.Count <= level.numStack * Tube.MAX_BALL
            && balls.CountBy(color => color).All(same => same is { Key: >= 0 and < Colors, Value: Tube.MAX_BALL });
        if (!fits) Require(false, $"A board has at least {FewestTubes} tubes, and in them four balls each of up to {Colors} colours.");
        else if (BallSortSolver.Solve(level) is not { } moves) Require(false, "The board cannot be solved without the added tube.");
        else Require(moves.Count * BallSortBoards.SecondsPerMove <= seconds, $"{moves.Count} moves take longer than {seconds} seconds.");
    }

    void CheckLinkDot(LinkDotData level)
    {
        var covered = level.l.SelectMany(line => line.v).OrderBy(point => (point.y, point.x));
        var all = Enumerable.Range(0, level.r * level.r).Select(i => new LinkDotData.Point(i % level.r, i / level.r));
        Require(covered.SequenceEqual(all), "The paths cover every cell once.");
        Require(level.l.TrueForAll(line => line.v.Zip(line.v.Skip(1), LinkDotBoards.AreNeighbours).All(joined => joined)),
            "A path goes from each cell to a neighbour.");
        Require(level.l.Count <= Colors && level.l.TrueForAll(line => line.v.Count >= LinkDotBoards.ShortestPath),
            $"There are at most {Colors} paths, each of at least {LinkDotBoards.ShortestPath} cells.");
    }
}
