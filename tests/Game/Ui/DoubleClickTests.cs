/*
 * Looks for spots where the second half of a double click would hit a button of the screen that
 * the first half opened. Each Trap names a starting player, a way to the first screen, the two
 * buttons and the place they share. The test taps that place, waits for the second button to lie
 * there, taps again and expects no click, then taps once more and expects one. The methods below
 * the test lead to the first screens, and ButtonAt tells which button a tap would reach.
 */
using EventWT;
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

/// <summary>Places at which the next screen has a costly button where the last one had a harmless one.</summary>
public sealed class DoubleClickTests
{
    /// <summary>
    /// Seconds between the two taps: long enough for the second screen to have its button in place,
    /// which the test checks, and short enough that the tap must still be ignored.
    /// </summary>
    const float Gap = .35f;
    const int FirstRoom = 3;

    /// <param name="Reach">Leads from the free map to the screen of the first button.</param>
    /// <param name="Place">Where in the view both buttons lie.</param>
    sealed record Trap(Start Player, Action<WholeGame> Reach, string First, string Second, Vector2 Place);

    /// <summary>
    /// The place is measured from the middle of the view. If a layout moves one of the two buttons,
    /// the name checks in the test fail and a new common place is needed.
    /// </summary>
    static readonly Dictionary<string, Trap> traps = new()
    {
        ["conflict"] = new(new() { Won = 28 }, MeetConflict, "btnYes", "btnChoose", new(140, -166)),
        ["purchase"] = new(new() { Hotel = 2, Won = 20 }, OfferTourPass, "btnBuy", "btnStoreBuy", new(90, -181)),
        ["quest"] = new(new() { Won = 8, Coins = 1000 }, ShowUpgradeQuest, "btnGo", "btnUpgrade", new(400, -260)),
        ["upgrade"] = new(new() { Won = 8, Coins = 1000, Gems = 100 }, SelectRoomUpgrade, "btnUpgrade", "btnSpeedUp", new(400, -260)),
        ["consent"] = new(new() { Won = 15, Gems = 100 }, MeetConsentForm, "btnConsent", "btnBuy", new(130, -155)),
        ["world tour"] = new(new() { Hotel = 2, Won = 20, Gems = 100 }, LoseLastTourHeart, "btnPlay", "btnBuy", new(120, -182)),
        ["mini-game"] = new(new() { Hotel = 2, Won = 6 }, PauseMiniGame, "btnQuit", "btnPlay", new(-126, -186)),
    };

    /// <summary>
    /// Only the keys go to xUnit; the test looks up the trap itself, as its delegates would make
    /// poor test data.
    /// </summary>
    public static TheoryData<string> Names => [.. traps.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_double_click_does_not_act_on_the_next_screen(string name)
    {
        var trap = traps[name];
        using var game = new WholeGame(trap.Player);
        game.ClearMap();
        trap.Reach(game);
        game.Run(1);

        // Without this check a button that had moved away would let the test pass for nothing.
        Assert.Equal(trap.First, ButtonAt(game, trap.Place).Node.Name);
        game.Finger.Tap(trap.Place);
        game.Run(Gap);
        var second = ButtonAt(game, trap.Place);
        Assert.Equal(trap.Second, second.Node.Name);
        int clicks = 0;
        // The listener is added when the second screen is already up, so it counts nothing of the
        // first tap.
        second.AddListener(() => clicks++);
        game.Finger.Tap(trap.Place);
        game.Run(1);
        Assert.Equal(0, clicks);

        // The same button takes this later tap, which proves that the one before was held back by
        // time and not by a dead button.
        game.Finger.Tap(trap.Place);
        game.Frame();
        Assert.Equal(1, clicks);
    }

    static Button ButtonAt(WholeGame game, Vector2 place)
    {
        // HitAt answers from the draw list, so the list is collected anew to match the screen of
        // this moment.
        game.Stage.DrawList.Collect(game.Stage.Root);
        // The hit node may be a picture or text within a button, so the control it belongs to is
        // asked for.
        return Pointers.ControlOf(game.Stage.DrawList.HitAt(place))?.Get<Button>() ?? throw game.Failure($"No button lies at {place}");
    }

    static void MeetConflict(WholeGame game)
    {
        // The id has to be read before SwitchDevice, since it is needed afterwards to push from
        // the first device.
        string first = DataLoginUtils.GetDeviceID();
        Connect(game);
        game.Run(APIConstants.DEFAULT_TIME_SCHEDULE + 1);
        game.SwitchDevice("second", new() { Won = 2 });
        game.ClearMap();
        Connect(game);
        game.PushFrom(first);
        // Both sides have now changed the same account, the first device by its push and the
        // second by this gem, and the message box about the conflict follows.
        CurrencyManager.SetGem(CurrencyManager.GetGem() + 1);
        game.WaitFor<MsgBoxController>();
    }

    static void Connect(WholeGame game)
    {
        game.Tap("btnSetting");
        game.Tap("btnConnect");
        game.Type("inputLoginName", "Ada");
        game.Type("inputLoginMail", "ada@example.org");
        game.Tap("btnSignIn");
        game.ClearMap();
    }

    static void OfferTourPass(WholeGame game)
    {
        game.Tap("btnWorldTour");
        game.Tap("btnGetMore");
    }

    /// <summary>The button of the fifth quest lies where an item is upgraded.</summary>
    static void ShowUpgradeQuest(WholeGame game)
    {
        var quests = TableManager.Instance.tableChapter.configs[0].list_quest;
        var upgrade = quests.Find(quest => quest.config_count.count_type == CountType.gp_upgrade_item)!;
        // Taken out before it is put in at index 4, the fifth place, so the quest is not listed
        // twice. This must happen before btnChapter shows the list.
        quests.Remove(upgrade);
        quests.Insert(4, upgrade);
        game.Tap("btnChapter");
    }

    static void SelectRoomUpgrade(WholeGame game)
    {
        game.Open("UIUpgrade");
        // Selects the room directly, so no tap precedes the one that the test makes.
        game.WaitFor<UpgradeController>().AutoSelectItem(FirstRoom);
    }

    static void MeetConsentForm(WholeGame game)
    {
        // Turns the consent form on in the loaded table; the loop then uses up the hearts, so that
        // btnPlay2 leads to the offer with btnWatch.
        TableManager.Instance.tableAds.adsConfig.need_show_cmp = 1;
        while (HeartManager.GetHeart() > 0) HeartManager.Minus();
        game.Tap("btnPlay2");
        game.Tap("btnWatch");
    }

    static void LoseLastTourHeart(WholeGame game)
    {
        // With one heart left, a single lost level ends the tour's supply and brings up
        // UIWorldTourLose.
        DataManager.Get().worldTour.Hearts = 1;
        HeartEventManager.SetRecoverTime();
        game.Tap("btnWorldTour");
        game.Tap("UIWorldTour/btnPlay");
        game.Tap(game.WaitFor<LevelGoalController>().btnPlay);
        // Without a reaction nobody serves the guests, so the level is lost.
        game.PlayLevel(reaction: null);
        game.ClearUntil<UIWorldTourLose>();
    }

    static void PauseMiniGame(WholeGame game)
    {
        foreach (string button in new[] { "btnMiniGame", "link_dot/btnPlay", "btnPause" }) game.Tap(button);
    }
}
