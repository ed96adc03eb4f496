/*
 * Shows a tournament's ranking and, once it is over, claims the player's prize. TryOpen is the way
 * in: it takes the ranking and rewards from APIManager, writes the prizes into the rows and opens
 * the popup, which InitUI then fills. The list rows and the fixed row of the player are both
 * filled by Fill from dataLeader, and scrolling only moves the fixed row. With showReward, InitUI
 * ends by sending the claim, and the popup closes after the gift.
 */
using Lobbyhop.Host.Interface;

namespace EventHT;

/// <summary>The player's group, with the first three on a podium. After the tournament it pays the prize.</summary>
public sealed class UILeader : RoundPopup
{
    EventModel eventModel = null!;
    List<ItemLeaderData> dataLeader = [];
    int indexOfMe;

    public Button btnInfor = null!;
    public EventInfor uiInfor = null!;
    public ListView scrollView = null!;
    public List<LeaderName> avtTops = [];
    public Node preventTouch = null!;

    /// <summary>Covers the player's row in the list, and sticks to an edge while that is out of view.</summary>
    public LeaderItem itemMe = null!;

    /// <summary>False while the group, the rewards or the player's standing have not arrived.</summary>
    /// <param name="showReward">The tournament is over and its prize is to be claimed.</param>
    public static bool TryOpen(EventModel tournament, bool showReward = false, Action? onHide = null)
    {
        var group = APIManager.GetRanking(tournament.id);
        var rewards = APIManager.GetRewardValue(tournament.id);
        // Nothing opens in this case and onHide is not called, so the caller has to continue by
        // itself.
        if (group == null || rewards == null)
        {
            Log.Info($"Open leader fail => null reward or leader {rewards == null} / {group == null}");
            return false;
        }
        SetGroupRewardId(group, rewards);
        PopupManager.Instance.OpenPopup<UILeader>(
            UIConstants.UILeaderHT, popup => popup.InitUI(tournament, group, showReward), hideCallBack: onHide);
        return true;
    }

    /// <summary>
    /// Positions count from 1, so a range from 2 to 3 covers indexes 1 and 2; the first range that
    /// fits wins. The rows are replaced by copies because GetRanking shares most of them with the
    /// cached group. A position outside the ranges keeps the values it came with.
    /// </summary>
    static void SetGroupRewardId(List<ItemLeaderData> group, List<RewardEventInfor> rewards)
    {
        for (int i = 0; i < group.Count; i++)
            if (rewards.Find(range => range.Holds(i + 1)) is { } prize)
                group[i] = group[i] with { group_id = prize.group_rank, reward_gift = prize.GetReward() };
    }

    void InitUI(EventModel tournament, List<ItemLeaderData> group, bool showReward)
    {
        // These three come first, since SetTopUI, Fill and the scroll handler read them.
        // GetRanking adds a row for the player if the group lacks one, so indexOfMe is not -1.
        eventModel = tournament;
        dataLeader = group;
        indexOfMe = group.FindIndex(static row => row.IsMe);
        SetTopUI();
        Fill(itemMe, indexOfMe);
        UserResourceManager.Instance.FetchListMemberIds(group.Select(static row => row.user_id));
        scrollView.Fill(group.Count, OnGetItemByIndex);
        scrollView.Moved += UpdateStickeyHeadPos;
        // Places the player's row once by hand, before any scrolling.
        UpdateStickeyHeadPos();
        txtContent.SetTextI18n($"Event/content_leader_{(int)tournament.count_by}");
        CheckTimeEvent(tournament);
        btnInfor.Node.Active = !showReward;
        if (showReward) ShowReward();
    }

    protected override void InitEvents()
    {
        base.InitEvents();
        btnInfor.AddListener(uiInfor.Show);
    }

    protected override void OnClickBtnPlay()
    {
        OnHideAnimation();
        UIMap.Instance!.OnClickBtnPlay(null);
    }

    void SetTopUI()
    {
        foreach (var (index, place) in avtTops.Index())
        {
            // A group smaller than the podium leaves the remaining places hidden.
            place.Node.Active = index < dataLeader.Count;
            if (place.Node.Active) place.Show(dataLeader[index].user_id);
        }
    }

    Node OnGetItemByIndex(int index)
    {
        var row = scrollView.Row("LeaderItem");
        Fill(row.Get<LeaderItem>()!, index);
        return row;
    }

    void Fill(LeaderItem row, int index)
    {
        var player = dataLeader[index];
        row.InitData(index + 1, player.user_id, player.score, APIManager.GetIconEvent(eventModel));
        row.ShowGift(player.group_id, player.reward_gift);
    }

    void UpdateStickeyHeadPos()
    {
        // Without a visible row there is nothing to measure from, so the player's row stays where
        // it is.
        if (scrollView.Shown is not [var first, ..]) return;
        // All rows are of one height, so the place of a row that is out of view is known too.
        float top = first.Top - (indexOfMe - first.Index) * (first.Length + scrollView.Gap);
        // With rows of 100, a gap of 10, a parent 600 high and row 4 first at 20, row 6 gives -200
        // and stays there. Row 12 gives -860 and sticks to the bottom at -500; row 2 gives 240 and
        // sticks to the top at 0. The parent must be at least one row high, or Clamp throws.
        itemMe.Node.At = new(0, Math.Clamp(top, first.Length - itemMe.Node.Parent!.Height, 0));
    }

    void ShowReward()
    {
        var me = dataLeader[indexOfMe];
        var report = new Dictionary<string, object>
        {
            ["event_ht_id"] = eventModel.id,
            ["score"] = me.score,
            ["rank"] = indexOfMe + 1,
            ["detail"] = "claim end event ht",
        };
        UIUtils.ShowLoadIndicator();
        APIManager.SetClaimRewardEvent(eventModel.id, me.reward_gift, Grant, static () => UIUtils.HideLoadIndicator());

        void Grant()
        {
            preventTouch.Active = true;
            // The reply can come after the popup has gone; the gift is still handed over, only
            // from the zero point instead of the reward button.
            EventGift.Give(me.reward_gift, report, Alive ? itemMe.btnReward.Node.WorldPosition : Vector2.Zero, Close);
        }

        void Close()
        {
            if (Alive) OnHideAnimation();
        }
    }
}
