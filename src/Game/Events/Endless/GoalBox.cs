/*
 * Shows the personal goal the player is working towards and claims reached ones in a loop.
 * SetDataRewardMe picks the goal; if the total score reaches it, ShowRewardMe sends the claim,
 * Grant raises level_me and hands out the gift, and OnGiftTaken starts SetDataRewardMe again. The
 * loop ends by calling onSettled once the next goal is out of reach or none is left. The standing
 * object is shared with the caller and changed in place.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventEndless;

/// <summary>The player's next goal for the total score. Goals that are reached are claimed one after the other.</summary>
public sealed class GoalBox : Component
{
    UILeader leader = null!;
    EventData round = null!;
    MeData standing = null!;
    Action? onSettled;

    public Image bar = null!, imgEvent = null!;
    public Label txtGoal = null!, txtProgress = null!;
    public Button btnBox = null!;
    public Node iconDone = null!;
    public UIBubbleInfor bubbleInfor = null!;

    protected override void OnCreate() => btnBox.AddListener(ToggleInfo);

    /// <param name="onSettled">Called when no reached goal is left to claim.</param>
    public void Show(UILeader leader, EventData round, MeData standing, Action? onSettled)
    {
        this.leader = leader;
        this.round = round;
        this.standing = standing;
        this.onSettled = onSettled;
        imgEvent.Picture = APIManager.GetIconEvent(round);
        SetDataRewardMe();
    }

    void SetDataRewardMe()
    {
        var goals = TableManager.Instance.tableEndless.reward_me.GetValueOrDefault($"type_{(int)round.count_by}") ?? [];
        // The number of claimed goals is also the index of the next one: with level_me at 2 this
        // takes the third goal. Past the end it is null, which means that everything is claimed.
        var next = goals.ElementAtOrDefault(standing.level_me);
        btnBox.Interactable = next != null;
        iconDone.Active = next == null && goals.Count > 0;
        bar.Fill = 0;
        // When all goals are claimed the last one stays on display under the done icon. An empty
        // list leaves the labels as they are.
        if ((next ?? goals.LastOrDefault()) is { } shown) ShowProgress(shown.goal);
        if (next != null && standing.total_score >= next.goal) ShowRewardMe(next);
        else onSettled?.Invoke();
    }

    void ShowProgress(int goal)
    {
        txtGoal.Text = $"{goal}";
        txtProgress.Text = $"{standing.total_score}";
        // The cast avoids integer division: 150 of 200 fills .75 rather than 0. A score beyond the
        // goal is held at 1.
        Node.Count(0f, Math.Min(1, (float)standing.total_score / goal), .5f, fill => bar.Fill = fill);
    }

    void ShowRewardMe(RewardMeData goal)
    {
        // The request counts goals from 1, so a player with none claimed sends 1.
        int level = standing.level_me + 1;
        var gift = btnBox.Node.WorldPosition;
        UIUtils.ShowLoadIndicator();
        APIManager.SetClaimRewardMe(round.id, level, goal.rewards, Grant, static () => UIUtils.HideLoadIndicator());

        void Grant()
        {
            // Raised before the check for a closed popup, so the standing is right even if the
            // player left during the request. It also precedes Report, whose level is therefore
            // the goal just claimed.
            standing.level_me = level;
            if (Alive) leader.ShowPreventTouch();
            EventGift.Give(goal.rewards, Report(), gift, OnGiftTaken);
        }
    }

    void OnGiftTaken()
    {
        if (!Alive) return;
        leader.HidePreventTouch();
        SetDataRewardMe();
    }

    Dictionary<string, object> Report() => new()
    {
        ["event_endless_id"] = round.id,
        ["score_total"] = standing.total_score,
        ["score_best"] = standing.best_score,
        ["rank_best"] = standing.best_rank,
        ["rank_total"] = standing.total_rank,
        ["level"] = standing.level_me,
        ["detail"] = "claim reward me endless",
        ["change_type"] = "ClaimRewardMeEndless",
    };

    void ToggleInfo()
    {
        if (bubbleInfor.Node.Active)
        {
            bubbleInfor.Hide();
            return;
        }
        // The goal is read back from the label, so the bubble names the same number that is on
        // screen.
        bubbleInfor.SetTextI18N("Endless/txt_require_goal", new Dictionary<string, string> { ["GOAL"] = txtGoal.Text });
        bubbleInfor.SetAutoHide();
        bubbleInfor.Node.Scale = new(.8f);
        bubbleInfor.Node.ScaleTo(1, .2f).Eased(Ease.OutBack);
    }
}
