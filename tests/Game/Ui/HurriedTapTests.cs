/*
 * Checks that taps meant for the previous screen do not press a button of a window that came up by
 * itself. Each Surprise leads a player to the point where only waiting is left; the test then
 * waits for the button, taps it in quick succession and expects no click until a proper tap
 * follows. A second test holds the opposite rule: a window that the player opened by a click
 * reacts to the next tap at once. A change to the delay has to satisfy both.
 */
using GamePlay;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

/// <summary>A player taps on for a moment when a window comes up by itself.</summary>
public sealed class HurriedTapTests
{
    /// <summary>
    /// Five taps at .05 seconds cover the first quarter of a second after the button appears.
    /// </summary>
    const int Taps = 5;
    const float BetweenTaps = .05f;

    /// <summary>
    /// Shared by the mini-game cases; the gems let the player pay for what their windows offer.
    /// </summary>
    static readonly Start hubIsOpen = new() { Hotel = 2, Won = 6, Gems = 100 };

    /// <param name="Lead">Leads from the free map to where the player only has to wait for the window.</param>
    /// <param name="Button">Of the window, as the player's taps reach it.</param>
    sealed record Surprise(Start Player, Action<WholeGame> Lead, string Button);

    /// <summary>
    /// ThrowFoodAway serves two cases that differ only in gems: with none given the window shows
    /// btnOpenPopup, with 100 it shows btnBuy.
    /// </summary>
    static readonly Dictionary<string, Surprise> surprises = new()
    {
        ["upgrade after a win"] = new(new() { Won = 8, Coins = 1000 }, WinLevel, "UIUpgrade/btnUpgrade"),
        ["achievement"] = new(new() { Won = 5 }, static _ => PopupManager.Instance.OpenPopup(UIConstants.UIAchievementUnlock),
            "UIAchievementUnlock/btnOutSide"),
        ["reason of the second chance"] = new(new() { Won = 7 }, ThrowFoodAway, "UISecondChance/btnOpenPopup"),
        ["second chance"] = new(new() { Won = 7, Gems = 100 }, ThrowFoodAway, "UISecondChance/btnBuy"),
        ["lost level"] = new(new() { Won = 1 }, LoseLevel, "UIGameLose/btnPlay"),
        ["balls: more time"] = new(hubIsOpen, static game => Enter(game, "ball_sort"), "uiNMT/btnGem"),
        ["balls: second chance"] = new(hubIsOpen, RefuseTime, "uiSecondChance/btnGem"),
        ["squares: second chance"] = new(hubIsOpen, static game => Enter(game, "memory_grid"), "uiSecondChance/btnGem"),
        ["cards: play again"] = new(hubIsOpen, ClaimCards, "uiFinish/btnReplay"),
    };

    public static TheoryData<string> Names => [.. surprises.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_tap_for_what_was_there_before_does_nothing(string name)
    {
        var surprise = surprises[name];
        using var game = new WholeGame(surprise.Player);
        game.ClearMap();
        surprise.Lead(game);
        Button? button = null;
        // The condition also stores the button it finds, so the taps begin as soon as the button
        // exists and not when it is ready.
        game.WaitUntil(() => (button = game.Named(surprise.Button).FirstOrDefault()?.Get<Button>()) != null, 200);
        int clicks = 0;
        button!.AddListener(() => clicks++);
        for (int tap = 0; tap < Taps; tap++)
        {
            // The place is worked out for each tap, because the window may still be moving into
            // position.
            game.Finger.Tap(game.Finger.PlaceOf(button.Node));
            game.Run(BetweenTaps);
        }
        Assert.Equal(0, clicks);
        // One click in total means that this tap counted and the five before it did not.
        game.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void What_a_click_opens_takes_the_next_tap_at_once()
    {
        using var game = new WholeGame(new() { Won = 8 });
        game.ClearMap();
        game.Finger.Tap(UIMap.Instance!.btnPlay2);
        // Only a tenth of a second passes, well within the time in which the other test's taps are
        // ignored.
        game.Run(.1f);
        var goal = game.Stage.Find<LevelGoalController>()!;
        Assert.True(game.Finger.Tap(goal.btnPlay));
        game.Frame();
        Assert.True(goal.IsClosing);
    }

    static void WinLevel(WholeGame game)
    {
        var won = game.WinLevel();
        game.Run(3);
        // The last tap of the lead; the upgrade window then comes without another one.
        game.Tap(won.btnGreat);
    }

    static void LoseLevel(WholeGame game)
    {
        game.EnterLevel();
        game.PlayLevel(reaction: null);
    }

    /// <summary>In a level that forbids it.</summary>
    static void ThrowFoodAway(WholeGame game)
    {
        game.EnterLevel();
        game.Run(5);
        // The running level is changed, so this has to wait until EnterLevel has loaded it; the
        // food is then put in the hand and the hand tapped to throw it away.
        GamePlayManager.Instance!.currentLevelData.no_trash = 1;
        PlayerController.Instance!.TakeItemToHand(GamePlayConfig.Instance!.listFoodInfor[0]);
        Assert.True(game.Finger.Tap(HandUiController.Instance!.btnHandLeft));
        game.Frame();
    }

    static void RefuseTime(WholeGame game)
    {
        Enter(game, "ball_sort");
        // Waits until the button can be tapped, since a tap made too early would be dropped and
        // PlaceToTap might find no place.
        game.WaitUntil(() => game.CanTap("uiNMT/btnClose"), 200);
        game.Finger.Tap(game.PlaceToTap("uiNMT/btnClose")!.Value);
    }

    /// <summary>Another run costs a ticket.</summary>
    static void ClaimCards(WholeGame game)
    {
        Enter(game, "memory_card");
        // Rounds are solved until the ladder has reached a step, so that there is a reward for
        // btnClaim; the finish is then called directly.
        var cards = game.WaitFor<CardGame.GamePlayController>();
        while (cards.Ladder.Reached == null) game.Solve(cards);
        cards.ShowGameFinish();
        game.Tap("btnClaim");
    }

    static void Enter(WholeGame game, string miniGame)
    {
        // The mini-game's name picks its own btnPlay among those of the hub, and btnBgTut stands
        // twice because it takes two taps.
        foreach (string button in new[] { "btnMiniGame", miniGame + "/btnPlay", "btnBgTut", "btnBgTut" }) game.Tap(button);
    }
}
