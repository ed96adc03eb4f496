/*
 * Plays the map with random taps and checks after each round that neither gems nor coins have gone
 * below zero. Afterwards it taps sensibly, choosing the button with WayOn, until the map is left
 * or the loading popup is up, and expects no logged errors. The seed fixes the choice of buttons,
 * pauses and tap counts, so a failing case can be run again.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

/// <summary>The child with ten fingers comes to the map.</summary>
public sealed class MapStormTests
{
    [Theory]
    [InlineData(2, 9)]
    [InlineData(3, 24)]
    [InlineData(4, 40)]
    public void Whatever_is_tapped_nobody_spends_more_than_there_is_and_the_way_into_a_level_stays_open(int seed, int level)
    {
        var random = new Random(seed);
        using var game = new MapGame(level);
        (MapGame.Hotel(1).Coins, MapGame.Hotel(1).StarGift, StarGiftManager.needPlayAnim) = (2000, level, true);
        CurrencyManager.SetGem(30);
        // Taps alone cannot leave the forced naming.
        DataManager.Get().currency.SetInt("change_name", 1);
        game.Arrive(GamePreviousState.Win);
        // Random taps may leave the map by themselves, which ends this loop early and leaves
        // nothing for the second one to do.
        for (int i = 0; i < 500 && GameUtils.InSceneMap(); i++)
        {
            game.Run(random.NextSingle());
            // Play buttons are left out, since the way into a level is tried on its own below.
            var seen = game.Stage.FindAll<Button>().Where(b => b.Node.ActiveInTree && !b.Node.Name.StartsWith("btnPlay")).ToArray();
            Tap(game, seen[random.Next(seen.Length)], times: random.Next(1, 3));
            Assert.True(CurrencyManager.GetGem() >= 0 && CurrencyManager.GetCoin(1) >= 0);
        }

        // Hearts may be used up by now, and without one the play button asks for a heart instead
        // of starting a level.
        HeartManager.AddHeart(TableManager.Instance.tableGlobal.heartMax);
        for (int i = 0; i < 60 && !Leaves; i++)
        {
            Tap(game, WayOn(game), times: 1);
            game.Run(1.5f);
        }
        Assert.True(Leaves);
        Assert.Empty(LoggedErrors.Take());
    }

    static bool Leaves => !GameUtils.InSceneMap() || PopupManager.Instance.IsActivePopup(UIConstants.UILoading);

    /// <summary>What somebody would tap who wants to play.</summary>
    static Button WayOn(MapGame game)
    {
        // The reward box is looked for before the popups, so it is answered first even when popups
        // are open.
        if (game.Stage.Find<UIGameReward>() is { } box) return box.btnClaim;
        // The popup with the highest order is taken as the one on top; with none open MaxBy gives
        // null, which leads to the play button of the map.
        var popup = PopupManager.Instance.uiCanvas.GetAllBelow<UIPopup>(hiddenToo: false).MaxBy(p => p.Node.Order);
        return popup switch
        {
            null => UIMap.Instance!.btnPlay2,
            LevelGoalController goal => goal.btnPlay,
            UpgradeClaimController claim => claim.btnClaim,
            _ => popup.btnClose ?? popup.Node.GetAllBelow<Button>(hiddenToo: false).Last(),
        };
    }

    static void Tap(MapGame game, Button button, int times)
    {
        // The place is worked out once, so a second tap lands on the same spot even if the button
        // has moved or gone.
        var at = game.Stage.PlaceOf(button.Node);
        for (; times > 0; times--)
        {
            game.Stage.Pointers.Down(at);
            game.Run(.03f);
            game.Stage.Pointers.Up(at);
            game.Run(.03f);
        }
    }
}
