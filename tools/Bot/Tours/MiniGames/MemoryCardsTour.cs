/*
 * Plays memory cards by reading the card ids from the game, so pairs are found without searching.
 * The first board is finished at the last moment, and solving goes on to level 8, where the miss,
 * the hints and the timeout take place on one board. The 4 cards opened by UseHints are counted
 * again in RunOutOfTime, so those two steps belong together.
 */
using CardGame;

namespace Lobbyhop.Bot;

/// <summary>Memory cards with a miss, hints, and more time by video and for gems.</summary>
sealed class MemoryCardsTour : MiniGameTour
{
    GamePlayController game = null!;

    int FaceUp => game.Cards.Count(card => card.isShow);

    protected override void Play()
    {
        game = Enter<GamePlayController>("memory_card");
        ReadHelp(game);
        FinishInLastMoment();
        while (game.currentLevel < 8) Game.Solve(game);
        Expect(27, game.currentScore);
        Miss();
        UseHints();
        Pause(game, () => Tap("btnPause"));
        BuyBooster(game, game.btnHint);
        RunOutOfTime();
        Claim(game, rubies: 10);
        Leave(game);

        Tap("btnMiniGame", "memory_card/btnPlay");
        Check(!Game.WaitFor<GamePlayController>().HasOpenPanel, "the help opens by itself only once");
    }

    /// <summary>The last pair stops the clock, which would run out while the two cards are still shown.</summary>
    void FinishInLastMoment()
    {
        var pairs = game.Cards.GroupBy(card => card.cardId).ToList();
        foreach (var pair in pairs[..^1])
        {
            Game.TapFast(pair);
            // Gives each pair time to settle before the next two taps.
            Game.Run(.7f);
        }
        Game.WaitUntil(() => game.clock.Fill < .01f, 200);
        Game.TapFast(pairs[^1]);
        Game.Run(1);
        Expect((2, false), (game.currentLevel, game.HasOpenPanel));
    }

    /// <summary>While two different cards are up, a third one and the hint do nothing.</summary>
    void Miss()
    {
        // Three cards with different ids are tapped at once, then the hint: 2 cards up and 3 hints
        // left mean that the last two taps were ignored.
        Game.TapFast([.. game.Cards.DistinctBy(card => card.cardId).Take(3), game.btnHint]);
        Game.Run(.6f);
        Picture("miss");
        Expect((2, 3), (FaceUp, Boosters(BoostType.MiniGameHint)));
        Game.Run(.5f);
        Expect(0, FaceUp);
    }

    void UseHints()
    {
        Tap("btnHint");
        Game.Run(.2f);
        // The second hint comes while a single card is up, and must still end with 4 cards showing
        // and not 5.
        Game.TapFast(game.Cards.First(card => !card.isShow));
        Tap("btnHint");
        Picture("hints");
        Game.Run(1);
        Expect((4, 1), (FaceUp, Boosters(BoostType.MiniGameHint)));
    }

    void RunOutOfTime()
    {
        WaitFor(game.uiNMT!);
        Game.WatchVideo("btnAds");
        Check(game.clock.Fill is > .3f and <= .4f && FaceUp == 4);
        WaitFor(game.uiNMT!);
        Check(!Game.CanTap("btnAds"), "one video a run");
        // The price rises from 3 to 6 to 10 and then stays there. After the fourth payment the
        // offer is refused, and the second chance starts level 8 again with all cards down.
        foreach (int price in new[] { 3, 6, 10, 10 }) Pay(game.uiNMT!, price);
        Refuse(game.uiNMT!);
        Pay(game.uiSecondChance, price: 5);
        Expect((8, 27, 0), (game.currentLevel, game.currentScore, FaceUp));
        Refuse(game.uiNMT!, game.uiSecondChance);
    }
}
