/*
 * Checks that what a deed costs or earns is booked at the moment of the deed and not a second
 * time. Each test drives the real windows through Click, Begin, Offer and Win, which wrap the deed
 * itself in moments.Do under a name. At the end, moments.Changes is compared with the expected
 * lines, one for each deed that changed something. The constructor must set gems and stars before
 * the game arrives on the map.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

/// <summary>Whenever the program is killed: who has paid has the thing, and who was given something has it, once.</summary>
public sealed class BooksTests : IDisposable
{
    readonly Moments moments = new(level: 9);

    public BooksTests()
    {
        CurrencyManager.SetGem(100);
        // One star more opens the third box.
        (MapGame.Hotel(1).StarGift, MapGame.Hotel(1).StarClaimIndex) = (9, 2);
        Game.Arrive();
    }

    MapGame Game => moments.Game;
    static GamePlayManager Level => GamePlayManager.Instance!;

    public void Dispose() => moments.Dispose();

    [Fact]
    public void Every_end_of_a_level_counts_at_once_and_once()
    {
        Begin();
        Offer();
        Click<UISecondChance>("refuses", p => p.btnClose);
        Game.Run(5);
        // Picking books nothing yet: the shoes are expected under "tries again", and further down
        // under "begins".
        PickShoes();
        Click<UIGameLose>("tries again", p => p.btnPlay);
        Game.Run(5);
        Win();
        Game.Run(5);
        Click<UIGameWin>("watches a video", p => p.btnWatchAd);
        Game.Run(2);
        Click<UIGameWin>("goes to the map", p => p.btnGreat);
        Game.RunUntil(() => Game.Stage.Scenes.Name == SCENE_NAME.Map);
        Game.Run(5);

        PopupManager.Instance.CloseAllPopups();
        Begin(withShoes: true);
        Offer();
        Click<UISecondChance>("goes on", p => p.btnBuy);
        moments.Do("pauses", () => Level.PauseGame(isShowUI: true));
        Game.Run(1);
        Click<UIGamePause>("stops", p => p.btnQuit);
        Click<UILoseHeart>("gives up", p => p.btnYes);
        // The heart has gone with "gives up", so closing the window has no line of its own in the
        // expected list.
        moments.Do("closes the window", Game.Stage.Quit);

        Assert.Equal([
            "refuses: hearts -1",
            "tries again: shoes -1",
            "wins: coins +345, gems +10, level +1, stars +1, boxes +1",
            "later: coins +95",
            "begins: shoes -1",
            "goes on: gems -20",
            "gives up: hearts -1",
        ], moments.Changes());
    }

    [Theory]
    [InlineData(false, "closes the window: hearts -1")]
    [InlineData(true, "wins: coins +345, gems +10, level +1, stars +1, boxes +1")]
    public void Closing_the_window_costs_a_heart_unless_the_level_is_won(bool won, string change)
    {
        Begin();
        if (won) Win();
        moments.Do("closes the window", Game.Stage.Quit);
        Assert.Equal([change], moments.Changes());
    }

    void Click<T>(string deed, Func<T, Button?> button) where T : UIPopup
    {
        // The click alone belongs to the deed; the frames after it run outside, so a change that
        // comes late isn't credited to the click.
        moments.Do(deed, button(Game.Stage.Find<T>()!)!.Click);
        Game.Run(1);
    }

    void PickShoes() => Game.Stage.FindAll<BoosterButton>().First(static b => b.type == BoostType.SuperStaff).btnUse.Click();

    void Begin(bool withShoes = false)
    {
        UIMap.Instance!.OnClickBtnPlay(null);
        Game.Run(1);
        if (withShoes) PickShoes();
        // The goal window starts the level, so picked shoes are paid for here and not on the map.
        Click<LevelGoalController>("begins", p => p.btnPlay);
        Game.RunUntil(() => Level.inGame);
        Game.Run(5);
    }

    /// <summary>The level is about to be lost.</summary>
    void Offer()
    {
        Level.CheckGameResult();
        Game.Run(1);
    }

    void Win()
    {
        // Fixes the gold collected in the level, so that the coins won are the same at each run.
        GamePlayManager.dataCount.gold = 70;
        moments.Do("wins", Level.HandleGameWin);
    }
}
