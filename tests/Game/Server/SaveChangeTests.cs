/*
 * Checks that levels, popups, tutorials and mails of one save do not go on in the next. The save
 * changes in two ways: MeetOtherDevice has a push refused and so brings up the choice between two
 * saves, and LogOut leaves the account. Each test starts something first, such as a level, a win
 * or a reward box, then changes the save and lets the map settle. After that it looks for
 * leftovers, or for the level and the gems that must be there.
 */
using Decorate;
using GamePlay;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>Nothing that runs for one saved game may reach into the next one.</summary>
public sealed class SaveChangeTests : IDisposable
{
    readonly WholeGame game = new(new() { Hotel = 2, Won = 6, Gems = 10 });

    public SaveChangeTests() => game.ClearMap();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Read anew at each use, because the instance belongs to the level that is running.
    /// </summary>
    static GamePlayManager Level => GamePlayManager.Instance!;

    /// <summary>The next push is refused, because another device has pushed.</summary>
    void MeetOtherDevice()
    {
        const string Pushes = "/api/user_sync_data";
        // Each layer is serialized to a string inside the next, as the game expects it. Level 4 of
        // hotel 1 makes level 5 the next one on the map.
        string save = JsonUtils.SerializeObject(new { hot_1_i = """{"lvl":4}""" });
        string reply = JsonUtils.SerializeObject(new { status = "1", data = new { show_choice_popup = 1, all_data = save } });
        game.Server.Troubles[Pushes] = new() { Body = System.Text.Encoding.UTF8.GetBytes(reply) };
        // The change from 10 to 11 gems gives the game something to push.
        CurrencyManager.SetGem(11);
        game.WaitUntil(static () => APIServerManager.Instance.IsChangingSave);
        // Lifted only after the refusal has been noticed, so later pushes go through.
        game.Server.Troubles[Pushes] = null;
    }

    void LogOut()
    {
        APIServerManager.Instance.DoLogOut();
        game.WaitUntil(static () => DataLoginUtils.SyncUserId == 0);
        game.WaitForMap();
        // Leaves time for anything delayed from the old save to appear before the caller looks for
        // it.
        game.Run(3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_level_goes_on_after_the_question_about_two_saves_unless_it_was_paused_before(bool paused)
    {
        game.EnterLevel();
        // Popups from the start of the level must be gone, or it might be paused because of them
        // and not because of the test.
        game.WaitUntil(static () => PopupManager.Instance.IsNoActivePopup());
        if (paused) Level.PauseGame(isShowUI: true);
        MeetOtherDevice();
        game.Tap("UIMsgBox/btnYes");
        Assert.True(Level.isPaused);
        game.Tap("localData/btnChoose");
        // The question pauses the level in both cases. The choice must bring back the state from
        // before, not simply resume.
        Assert.Equal(paused, Level.isPaused);
    }

    [Fact]
    public void A_win_is_not_celebrated_over_the_map_of_another_save()
    {
        game.EnterLevel();
        game.WaitUntil(static () => PopupManager.Instance.IsNoActivePopup());
        MeetOtherDevice();
        game.Tap("UIMsgBox/btnYes");
        // The question has paused the level, so it is released to let the win begin while the
        // choice is still open.
        Level.UnPause();
        Level.HandleGameWin();
        game.Tap("serverData/btnChoose");
        game.WaitForMap();
        game.Run(3);
        Assert.Null(game.Stage.Find<UIGameWin>());
        // These are the values of the server's save: hotel 1 instead of the 2 played before, and
        // level 5 after its 4.
        Assert.Equal((1, 5), (GamePlayManager.currentHotel, UIMap.Instance!.nextLevelId));
    }

    [Fact]
    public void After_a_logout_from_the_win_popup_a_new_players_map_opens_no_goal()
    {
        game.WinLevel();
        // With the login failing, no save comes from the server and the map is that of a new
        // player.
        game.Server.Troubles["/api/user_login"] = Trouble.Offline;
        LogOut();
        Assert.Null(game.Stage.Find<LevelGoalController>());
    }

    [Fact]
    public void Neither_a_tutorial_of_the_villa_nor_a_reward_box_outlives_the_save()
    {
        DecorateManager.LoadSceneDecorate();
        // The villa's controller can exist before the loading screen has gone, so both are
        // awaited.
        game.WaitUntil(() => UIDecorateController.Instance != null && game.Stage.Find<LoadingController>() == null);
        DataManager.Get().tutorial.SetInt("deco_infor", 0);
        TutorialMapManager.Instance.CheckCustomTut("deco_infor");
        UIUtils.CreatRewardBox(new() { rewards = [new(RewardType.Gem, 5)] });
        // Makes sure that the tutorial was really showing, so that its absence after the logout
        // means something.
        Assert.True(UIFocusHelper.Instance.IsActiveFocus());

        LogOut();
        Assert.False(UIFocusHelper.Instance.IsActiveFocus());
        Assert.Null(game.Stage.Find<UIGameReward>());
    }

    /// <summary>
    /// A silent mail is applied without the player and then reported to the server, while the other
    /// kind is applied after a confirmation. In each case the request is unfinished when a level
    /// starts.
    /// </summary>
    [Theory]
    [InlineData("is answered late")]
    [InlineData("gets no answer")]
    [InlineData("is confirmed late")]
    public void A_repair_mail_reaches_the_save_once_the_map_is_there(string mail)
    {
        bool silent = mail != "is confirmed late";
        string request = silent ? "/api/email_user_claim_force_set_success" : "/api/email_user_claim_force_set";
        game.Server.SendMail(DataLoginUtils.SyncUserId,
            new(silent ? MailType.SilentForceSet : MailType.ForceSet, "", "", "") { Gift = """{"reward":[{"type":1,"number":77}]}""" });
        game.Server.Troubles[request] = mail == "gets no answer" ? new() { CutAfter = 1 } : new() { Delay = TimeSpan.FromSeconds(1) };
        if (silent) EmailManager.FetchNewEmailData();
        else
        {
            // The restart makes the game fetch the mail, which then waits behind the button on the
            // map.
            game.Restart();
            game.ClearMap();
            game.Tap("btnEmail");
            game.Tap("btnConfirm");
            game.Finger.Tap(game.Stage.Find<MsgBoxController>()!.btnYes);
        }
        game.Frame();
        // Enters a level while the answer is outstanding, so the mail cannot change the save on
        // the map at once.
        APIManager.LoadToGameplay(UIMap.Instance!.nextLevelId);
        game.WaitUntil(() => WholeGame.IsLevelRunning && game.Stage.Find<LoadingController>() == null);
        game.Server.Troubles[request] = null;

        LevelExit.ToMap();
        game.ClearMap();
        // The mail sets the gems and does not add to them: 10 become 77, not 87.
        Assert.Equal(77, CurrencyManager.GetGem());
    }
}
