/*
 * Shows a round's two rankings and personal goals, and starts runs from it. Open passes the round
 * to InitUI, which fills the best ranking and the goal box; the total ranking waits until its tab
 * is chosen. After a round the order is fixed: the goal box claims its goals first and then calls
 * back into uiReward.Claim. The goal box and both rankings share one touch block through
 * ShowPreventTouch and HidePreventTouch.
 */
using Lobbyhop.Host.Interface;

namespace EventEndless;

/// <summary>The leaderboards of a round, the player's own goals, and the way into a run. After the round it pays the prizes.</summary>
public sealed class UILeader : RoundPopup
{
    EventData eventModel = null!;
    Tween? tHidePrevent;

    public Button btnInfor = null!;
    public UIPiggyBankInfor uiInfor = null!;
    public Tabs tabs = null!;
    public ScrollLeader scrollLeaderBest = null!, scrollLeaderTotal = null!;
    public GoalBox goalBox = null!;
    public ResultPanel uiReward = null!;
    public Node preventTouch = null!;

    /// <param name="showReward">The round is over and its rank rewards are to be claimed.</param>
    public static void Open(EventData round, bool showReward = false, Action? onHide = null) =>
        PopupManager.Instance.OpenPopup<UILeader>(
            UIConstants.UILeaderEndless, popup => popup.InitUI(round, showReward), hideCallBack: onHide);

    void InitUI(EventData round, bool showReward)
    {
        eventModel = round;
        txtContent.SetTextI18n(round.ContentTerm);
        CheckTimeEvent(round);
        btnInfor.Node.Active = !showReward;
        scrollLeaderBest.InitUI(this, round);
        var standing = APIManager.GetMeData(round.id);
        // Without a known standing the box shows an empty one and no rank prizes are claimed,
        // since there are no ranks to claim them for.
        goalBox.Show(this, round, standing ?? new(), showReward && standing != null ? () => uiReward.Claim(round.id, standing) : null);
    }

    protected override void InitEvents()
    {
        base.InitEvents();
        btnInfor.AddListener(uiInfor.Show);
        tabs.Changed += OnTabChanged;
    }

    protected override void ShowEnded()
    {
        base.ShowEnded();
        txtContent.SetTextI18n("Endless/ended");
    }

    void OnTabChanged(int rankType)
    {
        Get<EventRewardBubble>()!.Hide();
        // Runs at each switch to the total tab, but ScrollLeader.InitUI ignores repeated calls, so
        // the list is loaded once.
        if (rankType == APIManager.totalRank) scrollLeaderTotal.InitUI(this, eventModel);
    }

    /// <param name="seconds">Lifts the block by itself after that time.</param>
    public void ShowPreventTouch(float? seconds = null)
    {
        // Stops the timer of an earlier block, which would otherwise lift this one too soon.
        // Without seconds the block stays until HidePreventTouch is called.
        tHidePrevent?.Kill();
        preventTouch.Active = true;
        if (seconds is { } limit) tHidePrevent = Node.After(limit, HidePreventTouch);
    }

    public void HidePreventTouch() => preventTouch.Active = false;

    protected override void OnClickBtnPlay()
    {
        // The standing must be known, as it decides the hotel. Without it the press does nothing,
        // and the internet check is not reached.
        if (APIManager.GetMeData(eventModel.id) is not { } standing || !UIUtils.RequireInternet()) return;
        // A hotel fixed for the round is reused, such as 12; with 0 or -1 each press draws a new
        // one.
        int hotel = standing.hotel_id > 0 ? standing.hotel_id : APIManager.RandomHotel();
        EventHotel.Enter(hotel, preventTouch, static () => PopupManager.Instance.OpenPopup(UIConstants.UILevelGoalEndless));
    }
}
