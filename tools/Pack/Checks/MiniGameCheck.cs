/*
 * Checks the data of four mini-games, one file after the other. Check hands the content of a file
 * to a rule as its own type, and Require notes a problem when its condition does not hold.
 * CheckRun is shared by the games with stages and prices. Ball Sort boards are really solved,
 * while Link Dot levels already hold their solution, which only has to be a valid one.
 */
using LinkDot;
using Lobbyhop.Pack.Boards;
using Pexwick.MiniGame.BallSort.Data;

namespace Lobbyhop.Pack.Checks;

/// <summary>Every level of the mini-games can be won, and their prices and rewards are complete.</summary>
public sealed class MiniGameCheck : FileCheck
{
    const int FewestTubes = 5, Colors = 12, CardFaces = 24;

    protected override void Check()
    {
        Check<LevelConfig>("games/BallSort/level_config_new.json", CheckBallSort);
        Check<List<CardGame.ModelLevel>>("games/CardGame/DataFile.json", levels =>
        {
            // Cards come in pairs, and 24 faces allow 48 cards at most: 47 fails as odd, 50 as too
            // many.
            foreach (var (index, level) in levels.Index())
                Require(level.num_card % 2 == 0 && level.num_card <= CardFaces * 2,
                    $"{level.num_card} cards are not up to {CardFaces} pairs.", $"[{index}]");
        });
        Check<CardGame.GeneralData>("games/CardGame/GeneralData.json", data =>
            CheckRun(data.reward_datas, data.price_nmt, data.price_nsc));
        Check<List<MemoryGrid.LevelModel>>("games/MemoryGrid/DataFile.json", levels =>
        {
            foreach (var (index, level) in levels.Index())
                Require(level.num_item_active <= level.num_square,
                    $"{level.num_item_active} squares are lit, but there are only {level.num_square}.", $"[{index}]");
        });
        Check<MiniGameGeneralData>("games/MemoryGrid/GeneralData.json", data => CheckRun(data.reward_datas, data.price_nsc));
        Check<MiniGameGeneralData>("games/LinkDot/GeneralData/GeneralData.json", data => CheckRun(data.reward_datas));
        // The number of files is taken as the number of levels, so they must be numbered from 1
        // without a gap: with 1, 2 and 4 the loop would ask for 3 and never for 4.
        int levelCount = Workshop.Content.List("link_dot").Count(path => path.EndsWith(".json"));
        for (int level = 1; level <= levelCount; level++) Check<LinkDotData>(LinkDotData.FileOf(level), CheckLinkDot);
    }

    void CheckRun(List<MiniGameStage> stages, params List<int>[] prices)
    {
        var goals = stages.ConvertAll(stage => stage.goal_score);
        // There must be two goals or more, the first above 0. Distinct and Order leave only a
        // strictly rising list unchanged: 10, 20, 20 loses an entry and 10, 30, 20 changes its
        // order.
        Require(goals is [> 0, _, ..] && goals.SequenceEqual(goals.Distinct().Order()), "The goals of the stages do not rise.");
        // A game that passes no prices, like Link Dot, meets this by having no lists.
        Require(Array.TrueForAll(prices, list => list.Count > 0), "An offer has no price.");
    }

    void CheckBallSort(LevelConfig config)
    {
        CheckRun(config.rewards.ConvertAll(reward => reward.ToStage()), config.price_nmt, config.price_nsc);
        foreach (string name in config.user_level.SelectMany(band => band.level_difficulty))
            Require(config.level_dificulty.Exists(known => known.level_difficulty == name), $"There is no difficulty '{name}'.", name);
        foreach (string term in config.level_dificulty.Select(difficulty => difficulty.display_name)) RequireText(term);
        // Files leaves out the leading games/ that the listed paths below have, so it is added
        // before the two are compared.
        var played = config.level_dificulty.SelectMany(difficulty => difficulty.Files).Select(board => "games/" + board).ToList();
        // The other direction: boards that lie in the folder but in no difficulty's Files. Upper
        // and lower case do not matter here.
        foreach (var (index, difficulty) in config.level_dificulty.Index())
            foreach (string board in Workshop.Content.List("games/BallSort/LevelData/" + difficulty.source_dir)
                .Except(played, StringComparer.OrdinalIgnoreCase))
                Require(false, $"{Path.GetFileName(board)} is never played: it is not between min_level and max_level.",
                    $"level_dificulty[{index}]");
        // A board is checked for each difficulty that plays it, as the time differs.
        foreach (var difficulty in config.level_dificulty)
            foreach (string board in difficulty.Files) Check<LevelData>("games/" + board, level => CheckBoard(level, difficulty.time));
    }

    void CheckBoard(LevelData level, int seconds)
    {
        var balls = level.bubbleTypes;
        // Each colour must be from 0 to 11 and fill exactly one tube, and all balls must find room
        // in the tubes.
        bool fits = level.numStack >= FewestTubes && balls.Count <= level.numStack * Tube.MAX_BALL
            && balls.CountBy(color => color).All(same => same is { Key: >= 0 and < Colors, Value: Tube.MAX_BALL });
        // The order matters: the solver gets only boards that fit, and moves has a value only once
        // a solution is found. At 2 seconds for each move, 40 moves would need a limit of at least
        // 80.
        if (!fits) Require(false, $"The board has not {FewestTubes} tubes or more with four balls of each of up to {Colors} colours.");
        else if (BallSortSolver.Solve(level) is not { } moves) Require(false, "The board cannot be solved without the added tube.");
        else Require(moves.Count * BallSortBoards.SecondsPerMove <= seconds, $"{moves.Count} moves take longer than {seconds} seconds.");
    }

    void CheckLinkDot(LinkDotData level)
    {
        // Sorted by row and then by column, the order in which the next line counts the cells:
        // with r at 4, i = 5 is the point (1, 1). A cell that is missing, used twice or outside
        // the board makes the sequences differ.
        var covered = level.l.SelectMany(line => line.v).OrderBy(point => (point.y, point.x));
        var all = Enumerable.Range(0, level.r * level.r).Select(i => new LinkDotData.Point(i % level.r, i / level.r));
        Require(covered.SequenceEqual(all), "The paths do not cover every cell once.");
        foreach (var (index, line) in level.l.Index())
        {
            // Zip pairs each cell with the one after it. A path of one cell has no pairs and
            // passes; its length is judged below.
            bool isJoined = line.v.Zip(line.v.Skip(1), LinkDotBoards.AreNeighbours).All(joined => joined);
            Require(isJoined, "This path jumps over cells.", $"l[{index}]");
            Require(line.v.Count >= LinkDotBoards.ShortestPath, $"This path has only {line.v.Count} cells.", $"l[{index}]");
        }
        Require(level.l.Count <= Colors, $"There are {level.l.Count} paths, but only {Colors} colours.");
    }
}
