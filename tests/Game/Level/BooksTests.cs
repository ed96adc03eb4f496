/*
 * Plays through purchases, wins and losses and compares a list of what each deed changed in the
 * player's belongings. Moments.Do names a deed and runs it; a change that comes between two deeds
 * is listed as "later", and a deed that changes nothing is left out. The helpers open a window,
 * press its button through Do and let a second pass. The order of the list matters: it shows that
 * a price or gift is booked with the right deed and not again afterwards.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

/// <summary>Whenever the program is killed: who has paid has the thing, and who was given something has it, once.</summary>
public sealed class BooksTests : IDisposable
{
    /// <summary>
    /// The numbers by which the upgrade window selects these two things.
    /// </summary>
    const int JuiceMachine = 1, FirstRoom = 3;

    readonly Moments moments = new(level: 9);

    public BooksTests()
    {
        // Gems and stars are set before the game arrives on the map, so they are the starting
        // point and not a change in the list.
        CurrencyManager.SetGem(100);
        // One star more opens the third box.
        (MapGame.Hotel(1).StarGift, MapGame.Hotel(1).StarClaimIndex) = (10, 2);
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
        Click<UISecondChance>("is told what is at stake", p => p.btnClose);
        Click<UISecondChance>("refuses", p => p.btnClose);
        Game.Run(5);
        // Picking shoes costs nothing yet; they are booked when the next try begins. Had picking
        // them cost something, the list would have an entry "later".
        PickShoes();
        Click<UIGameLose>("tries again", p => p.btnPlay);
        Game.Run(5);
        Win();
        Game.Run(5);
        Click<UIGameWin>("watches a video", p => p.btnWatchAd);
        // The video's reward comes after the click is over, which is why its 95 coins stand under
        // "later".
        Game.Run(2);
        Click<UIGameWin>("goes to the map", p => p.btnGreat);
        Game.RunUntil(() => Game.Stage.Scenes.Name == SCENE_NAME.MAP);
        Game.Run(5);

        PopupManager.Instance.CloseAllPopups();
        Begin(withShoes: true);
        Offer();
        Click<UISecondChance>("goes on", p => p.btnBuy);
        moments.Do("pauses", () => Level.PauseGame(isShowUI: true));
        Game.Run(1);
        Click<UIGamePause>("stops", p => p.btnQuit);
        Click<UILoseHeart>("is told what is at stake", p => p.btnYes);
        Click<UILoseHeart>("gives up", p => p.btnYes);
        // The heart was already taken by giving up. Closing the window must not take another, so
        // this deed is missing from the list.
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
        // The list has one entry in both rows: a level in progress costs its heart on closing,
        // while after a win the closing adds nothing.
        Assert.Equal([change], moments.Changes());
    }

    [Fact]
    public void What_is_bought_or_given_around_the_levels_is_there_at_once_and_once()
    {
        // Sets hearts from 5 to 1 and coins to 500, so that there is room for hearts and money for
        // upgrades. The video then gives 2 and the purchase 2, which makes 5 again.
        moments.Do("has come home", () =>
        {
            MapGame.Hotel(1).Coins = 500;
            DataManager.Get().currency.Hearts = 1;
        });
        Open(UIConstants.UIBuyHeart);
        Click<BuyHeartController>("watches a video", p => p.btnWatch);
        Open(UIConstants.UIBuyHeart);
        Click<BuyHeartController>("buys hearts", p => p.btnBuy);
        Open(UIConstants.UIBuyBoost, popup => ((BuyBoostController)popup).Init(BoostType.SuperStaff));
        Click<BuyBoostController>("buys shoes", p => p.btnBuy);
        Open(UIConstants.UINavi);
        moments.Do("takes the hotel's coins", NaviController.Instance!.GetNaviItem(1)!.OnClickBtnClaim);
        Game.Run(1);
        Game.Close(UIConstants.UINavi);

        UIUtils.OpenUpgrade();
        Game.Run(1);
        Game.Stage.Find<UpgradeController>()!.AutoSelectItem(JuiceMachine);
        Game.Run(1);
        // The better machine is booked with the payment. Taking it over in the next window adds no
        // entry, so nothing is lost if that window is never reached.
        Click<UpgradeController>("buys a better juice machine", p => p.upgradeDetail.btnUpgrade);
        Game.Run(6);
        Click<UpgradeClaimController>("takes it over", p => p.btnClaim);
        Game.Stage.Find<UpgradeController>()!.AutoSelectItem(FirstRoom);
        Game.Run(1);
        Click<UpgradeController>("buys a better room", p => p.upgradeDetail.btnUpgrade);
        // The room has a waiting time, so paying gives only the coins away at first; the gem that
        // ends the wait brings the room.
        Click<UpgradeController>("does not wait", p => p.upgradeDetail.btnSpeedUp);
        Game.Run(6);
        Click<UpgradeClaimController>("takes it over", p => p.btnClaim);

        Assert.Equal([
            "has come home: hearts -4, coins +500",
            "later: hearts +2",
            "buys hearts: hearts +2, gems -10",
            "buys shoes: gems -12, shoes +3",
            "takes the hotel's coins: coins +250",
            "buys a better juice machine: coins -150, juice machine +1",
            "buys a better room: coins -250",
            "does not wait: gems -1, first room +1",
        ], moments.Changes());
    }

    [Fact]
    public void The_next_hotel_opens_with_its_present()
    {
        // Read before the levels are won, because the expected text needs the difference and not a
        // fixed number.
        int before = MapGame.Hotel(1).Level;
        moments.Do("has won every level", () =>
        {
            MapGame.WinAllLevels(1);
            Game.Download(2);
        });
        Game.Map.CanAutoPopupList();
        Game.Run(1);
        Click<UICompletedHotel>("looks for the next hotel", p => p.btnLetGo);
        // The present was booked on looking for the next hotel, so entering it must add nothing.
        moments.Do("enters it", NaviController.Instance!.GetNaviItem(2)!.btnChoose.Click);
        Game.Run(3);

        Assert.Equal([
            $"has won every level: level +{MapGame.Hotel(1).Level - before}",
            "looks for the next hotel: no limit +1, gems +10, hotels +1, coins of the second +300",
        ], moments.Changes());
    }

    void Open(string popup, Action<UIPopup>? onLoaded = null)
    {
        PopupManager.Instance.OpenPopup(popup, onLoaded);
        Game.Run(1);
    }

    /// <summary>
    /// The window must already be open, as a missing one or a missing button throws here. The
    /// second runs outside Do: what the click does at once is booked under the deed, what follows
    /// in that second under "later".
    /// </summary>
    void Click<T>(string deed, Func<T, Button?> button) where T : UIPopup
    {
        moments.Do(deed, button(Game.Stage.Find<T>()!)!.Click);
        Game.Run(1);
    }

    /// <summary>
    /// Takes the first such button on the stage, so it serves both the window before a level and
    /// the one after a loss. It goes past moments on purpose of the list: any cost would appear as
    /// "later".
    /// </summary>
    void PickShoes() => Game.Stage.FindAll<BoosterButton>().First(static b => b.type == BoostType.SuperStaff).btnUse.actionClick!();

    void Begin(bool withShoes = false)
    {
        UIMap.Instance!.OnClickBtnPlay(null);
        Game.Run(1);
        // Shoes have to be picked while the goal window is open, before btnPlay closes the choice
        // and books them.
        if (withShoes) PickShoes();
        Click<LevelGoalController>("begins", p => p.btnPlay);
        Game.RunUntil(() => Level.inGame);
        Game.Run(5);
    }

    /// <summary>The level is about to be lost.</summary>
    void Offer()
    {
        Level.CheckGameResult();
        Game.Run(3);
    }

    void Win()
    {
        // A fixed amount of gold makes the 345 coins in the lists independent of how the level
        // went.
        GamePlayManager.dataCount.gold = 70;
        moments.Do("wins", Level.HandleGameWin);
    }
}
