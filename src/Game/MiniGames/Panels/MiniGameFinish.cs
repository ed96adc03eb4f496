/*
 * Ends a run the moment it opens: OnShow saves a best score, then grants the rewards of the last
 * stage reached, before any button is tapped. Claim therefore only starts the flight that the base
 * class times. OnLanded then swaps Claim for Replay and Close, and OnOver takes the top bar away.
 * If no stage was reached, Replay and Close show at once and nothing is granted.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The end of a run. Opening it saves the best score and grants the stage that was reached.</summary>
public sealed class MiniGameFinish : MiniGameClaim
{
    public Label txtReach = null!, txtScore = null!, txtBestScore = null!;
    public Button btnReplay = null!, btnClose = null!;
    public Node rewardsRoot = null!, praise = null!, withoutPoints = null!, trophy = null!, ticket = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        btnReplay.AddListener(OnClickBtnReplay);
        btnClose.AddListener(OnClickBtnClose);
        ticket.Active = !Game.Traits.IsReplayFree;
    }

    protected override void OnShow()
    {
        praise.Active = Game.currentScore > 0;
        withoutPoints.Active = !praise.Active;
        txtReach.SetTextI18n("MiniGame/txt_reach", "LEVEL", Game.LevelReached);
        RecordScore(Game.currentScore);
        var stage = Game.Ladder.Reached;
        ShowWaiting(stage != null);
        if (stage == null)
        {
            Report("MiniGameFinishNotClaim", new() { ["score"] = Game.currentScore, ["level"] = Game.LevelReported });
            return;
        }
        ShowRewards(stage.rewards);
        ShowOnTopBar(static bar => bar.ShowTopBarMiniGame(showAddBtn: false));
        Game.Grant(stage.rewards, Game.currentScore, Game.LevelReported);
    }

    void RecordScore(int score)
    {
        // Compared before the save below, because BestScore reads the saved value. The test is
        // strict: with 120 saved, a score of 120 is no record and 121 is.
        bool isBest = score > Game.BestScore;
        ChapterManager.CountMinigamePlayReachScore(score, (int)Game.Traits.Type);
        if (isBest)
        {
            DataManager.Get().minigame.SetInt(Game.Traits.BestScoreKey, score);
            ChapterManager.CountMinigameReachBestScoreMulti();
            Effects.Show("confetti", Node);
        }
        // Without HasDetailedFinish a record is still saved and gets its confetti, but the score
        // keeps its plain wording and the best score line stays visible, already with the new
        // value.
        bool showsRecord = isBest && Game.Traits.HasDetailedFinish;
        txtScore.SetTextI18n(showsRecord ? "MiniGame/txt_new_record" : "MiniGame/txt_current_score", "SCORE", score);
        txtBestScore.SetTextI18n("MiniGame/txt_best_score", "SCORE", Game.BestScore);
        txtBestScore.Node.Active = !showsRecord;
    }

    /// <summary>While rewards wait, Claim is the only button.</summary>
    void ShowWaiting(bool waiting)
    {
        rewardsRoot.Active = btnClaim.Node.Active = waiting;
        trophy.Active = btnReplay.Node.Active = btnClose.Node.Active = !waiting;
    }

    protected override void OnLanded()
    {
        ShowWaiting(false);
        // The button for another run, which costs a ticket, takes the place of Claim.
        Stage.Pointers.Ignore(PanelEntrance.Seconds);
    }

    /// <summary>
    /// Does nothing once Replay or Close has hidden the panel, since Hide clears the flag that
    /// HideTopBar checks.
    /// </summary>
    protected override void OnOver() => HideTopBar();

    void OnClickBtnReplay()
    {
        Report("ClickBtnReplayMiniGame", []);
        if (!Game.Traits.IsReplayFree && !SpendTicket()) return;
        // Must come before the new run: the clock stays paused while this panel counts as open,
        // and Show ignores a panel that is still active.
        Hide();
        Game.Replay();
        ChapterManager.CountMinigamePlay((int)Game.Traits.Type);
        AchievementManager.CountMinigamePlay();
    }

    /// <summary>
    /// False if no ticket is left; the finish panel then stays open, so Replay can be tapped again
    /// after a purchase.
    /// </summary>
    bool SpendTicket()
    {
        if (TicketMiniGameManager.CanPlay())
        {
            TicketMiniGameManager.Minus();
            return true;
        }
        HideTopBar();
        UIBuyTicketMiniGame.Open();
        return false;
    }

    void OnClickBtnClose()
    {
        Report("ClickBtnQuitMiniGame", []);
        Hide();
        Game.Leave();
    }

    void Report(string eventName, Dictionary<string, object> values)
    {
        values["game_name"] = MiniGameController.GameName;
        if (Game.Traits.HasDetailedFinish) GameAnalytics.TrackEvent(eventName, values);
    }
}
