using GamePlay;
using Lobbyhop.Bot;

/// <summary>What a frame allocates while the bot plays a late level to its end, with drawing.</summary>
static class LevelGarbage
{
    public static void Print(int hotel)
    {
        using var game = new WholeGame(new() { Hotel = hotel, Won = 29, Upgraded = true });
        game.ClearMap();
        var frames = new FrameRecorder(game);
        game.EnterLevel();
        game.PlayLevel(until: static () => GamePlayManager.dataCount.num_cus > 0);
        var garbage = new List<long>();
        game.FramePassed += () => garbage.Add(frames.Garbage);
        game.PlayLevel(reaction: .5f);
        Report.Bound($"hotel {hotel}, KB in each of {garbage.Count} frames", garbage.Average() / 1024, 2);
    }
}
