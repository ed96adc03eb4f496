using MemoryGrid;

namespace Lobbyhop.Bot;

/// <summary>The memory grid with wrong taps, both boosters and second chances, then through all its levels.</summary>
sealed class MemoryGridTour : MiniGameTour
{
    GameController game = null!;

    List<ItemSquare> Squares => [.. Stage.FindAll<ItemSquare>()];
    string Pattern => string.Concat(Squares.Select(square => square.isActive ? 'x' : '.'));
    int Marked => Squares.Count(square => square.IsMarked);

    protected override void Play()
    {
        game = Enter<GameController>("memory_grid");
        ReadHelp(game);
        Expect(2, Marked);
        while (game.currentLevel < 12) Game.Solve(game);
        Game.Run(.5f);
        Picture("lights");
        Check(!Game.Finger.Reaches(Squares[0]), "no taps while the lights are on");
        TakeSecondChance();
        ResetAfterWrongTap();
        Pause(game, () => Game.Leave(TimeSpan.FromMinutes(1)));
        BuyBooster(game, game.btnReset);
        Refuse(game.uiSecondChance);
        Claim(game, rubies: 15);

        Tap("btnReplay");
        while (!game.HasOpenPanel) Game.Solve(game);
        int levels = MiniGameFiles.Read<List<LevelModel>>("MemoryGrid/DataFile.json")!.Count;
        Expect((levels, 15 + 40), (game.LevelReached, Rubies));
        Tap("btnClaim");
        Leave(game);
    }

    void TapWrong()
    {
        Game.WaitUntil(() => !game.blockTouch.Active);
        Game.TapFast(Squares.First(square => !square.isActive));
    }

    /// <summary>A hint after the wrong tap does not find the last square.</summary>
    void TakeSecondChance()
    {
        string pattern = Pattern;
        Game.WaitUntil(() => !game.blockTouch.Active);
        Game.TapFast([.. Squares.Where(square => square.isActive).Skip(1)]);
        TapWrong();
        Game.Run(.3f);
        Picture("wrong");
        Expect(7 + 1, Marked);
        Tap("btnHint");
        Pay(game.uiSecondChance, price: 4);
        Expect((pattern, 7, 12), (Pattern, Marked, game.currentLevel));
    }

    /// <summary>The reset cancels the offer that was on its way. A hint while the lights are on stays found.</summary>
    void ResetAfterWrongTap()
    {
        TapWrong();
        Tap("btnReset", "btnHint");
        Game.Run(4);
        Picture("hint");
        Expect((false, 1, "1/7"), (game.HasOpenPanel, Marked, game.txtNumSquare.Text));
        Expect((2, 1), (Boosters(BoostType.MiniGameReset), Boosters(BoostType.MiniGameHint)));
    }
}
