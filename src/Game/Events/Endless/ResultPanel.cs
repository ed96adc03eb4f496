/*
 * Turns the final ranks of a round into prizes, has the server confirm the claim, and then saves
 * and shows them. UILeader calls Claim once the goal box has settled the personal goals. OnClaimed
 * runs on the reply: it fills both columns if the popup is still open, and saves the prizes either
 * way.
 */
using Lobbyhop.Host.Interface;

namespace EventEndless;

/// <summary>Claims and shows the prizes of an ended round. They are granted with the reply; the button only lets them fly.</summary>
public sealed class ResultPanel : Component
{
    public ResultColumn rewardBest = null!, rewardTotal = null!;
    public Button btnClaim = null!, btnOk = null!;

    protected override void OnCreate()
    {
        btnClaim.AddListener(OnClickBtnClaim);
        btnOk.AddListener(() => Node.Active = false);
    }

    public void Claim(int eventId, MeData standing)
    {
        var table = TableManager.Instance.tableEndless;
        var best = PrizeFor(table.reward_best, standing.best_rank, standing.best_score);
        var total = PrizeFor(table.reward_total, standing.total_rank, standing.total_score);
        UIUtils.ShowLoadIndicator();
        APIManager.SetClaimRewardEvent(eventId, [.. best, .. total],
            () => OnClaimed(eventId, standing, best, total), static () => UIUtils.HideLoadIndicator());
    }

    void OnClaimed(int eventId, MeData standing, List<GameRewardItem> best, List<GameRewardItem> total)
    {
        bool hasPrize = best.Count + total.Count > 0;
        // The player may have closed the leaderboard while the request ran. This decides both
        // whether the panel appears and who announces the new balances.
        bool isShown = Alive && Node.GetAbove<UIPopup>() is { IsClosing: false };
        UIUtils.HideLoadIndicator();
        if (isShown)
        {
            Show(hasPrize);
            rewardBest.Show(standing.best_rank, best);
            rewardTotal.Show(standing.total_rank, total);
        }
        // With the panel on screen the balance event is held back, and OnClickBtnClaim announces
        // the balances after the prizes have taken off. Without it no button will do so, so the
        // event is raised here.
        GameUtils.SaveListGameRewardItem(best, raiseEvent: !isShown, new() { ["change_type"] = "ClaimEndlessBest" });
        GameUtils.SaveListGameRewardItem(total, raiseEvent: !isShown, new() { ["change_type"] = "ClaimEndlessTotal" });
        GameAnalytics.TrackEvent("ShowFinishEventEndless", Report(eventId, standing));
        if (hasPrize) GameAnalytics.TrackEvent("ClaimFinishEndless", Report(eventId, standing));
    }

    /// <summary>
    /// A score of 0 wins nothing, whatever the rank says, and a rank outside the ranges gives an
    /// empty list. The upper bound is exclusive: a range from 1 to 4 pays ranks 1, 2 and 3.
    /// </summary>
    static List<GameRewardItem> PrizeFor(List<RewardData> ranges, int rank, int score) =>
        (score > 0 ? ranges.Find(range => range.Holds(rank))?.rewards : null) ?? [];

    void Show(bool hasPrize)
    {
        Node.Active = true;
        btnClaim.Node.Active = hasPrize;
        btnOk.Node.Active = !hasPrize;
        if (hasPrize) TopBarManager.Instance.ShowTopBarFull(showAddBtn: false, hotelId: -2);
    }

    void OnClickBtnClaim()
    {
        // Disabled first, so a second press cannot start the flight and its timers again.
        btnClaim.Enabled = false;
        rewardBest.rewards.FlyToTopbar();
        rewardTotal.rewards.FlyToTopbar();
        Node.After(.5f, UIGameReward.AnnounceBalances);
        // Closes a second after the balances are announced, and undoes the top bar that Show
        // brought up.
        Node.After(1.5f, () =>
        {
            Node.Active = false;
            TopBarManager.Instance.UpdateTopBarConfig();
        });
    }

    static Dictionary<string, object> Report(int eventId, MeData standing) => new()
    {
        ["event_endless_id"] = eventId,
        ["rank_best"] = standing.best_rank,
        ["rank_total"] = standing.total_rank,
        ["best_score"] = standing.best_score,
        ["total_score"] = standing.total_score,
    };
}
