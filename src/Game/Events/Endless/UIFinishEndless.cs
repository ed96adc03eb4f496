/*
 * Closes an endless run by counting its score, submitting it and showing it against the player's
 * best. OnShow does all of this in one pass, and the continue button then leaves for the map. The
 * score is submitted before the round is checked, so an ended round changes only what is
 * displayed.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventEndless;

/// <summary>The end of a run: submits its score and compares it with the player's best.</summary>
public sealed class UIFinishEndless : UIPopup
{
    public Label txtScore = null!, txtBest = null!, txtTitle = null!;
    public Image imgEvent = null!, ribbon = null!;
    public Button btnContinue = null!;

    /// <summary>Shown for a new record only.</summary>
    public Node celebration = null!;

    public override void OnShow()
    {
        base.OnShow();
        var level = GamePlayManager.Instance!.currentLevelData;
        var count = GamePlayManager.dataCount;
        var report = LevelReport.Run(level, GamePlayManager.boostData).With(count, "coin", count.gold);
        GameAnalytics.TrackEventGamePlayOld("ShowLoseEndless", report.ToDictionary(static p => p.Key, static p => (object)$"{p.Value}"));
        // A level without a matching goal kind scores 0.
        int score = GoalKind.OfEndlessRun(level)?.Count(count) ?? 0;
        var round = APIManager.eventData;
        // Read before OnGameWin submits the score, so the comparison below is with the best from
        // before this run. No round or no standing counts as 0.
        int best = round == null ? 0 : APIManager.GetMeData(round.id)?.best_score ?? 0;
        APIManager.OnGameWin(score);

        imgEvent.Picture = UiTopbarGameplay.GoalIcon(level);
        txtScore.Text = $"{score}";
        if (round is not { IsRunning: true })
        {
            // The server no longer counts this run.
            txtBest.SetTextI18n("Endless/ended");
            return;
        }
        // A score of 120 against a best of 100 shows 120 and celebrates. An equal score shows the
        // same number but is no record.
        txtBest.SetTextI18n("Endless/best_score", "SCORE", Math.Max(score, best));
        if (score > best) ShowRecord();
    }

    protected override void InitEvents() => btnContinue.AddListener(OnClickBtnContinue);

    void ShowRecord()
    {
        celebration.Active = true;
        ribbon.Picture = "ribbon_win";
        txtTitle.Style = "title win";
        txtTitle.SetTextI18n("Endless/new_record");
    }

    void OnClickBtnContinue()
    {
        OnHideAnimation();
        LevelExit.ToMap();
    }
}
