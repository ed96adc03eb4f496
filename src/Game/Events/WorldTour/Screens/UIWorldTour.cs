/*
 * Runs the world tour's main popup: it builds a row for each level of the track, starts the
 * countdown and leads to play, claims and the VIP pass. InitEvents fills the screen from
 * EventManagers, and ShowTrack copies the rows and, after a win, sends the marker on to the new
 * slot. The rows call back into OnClickBtnPlay and Claim. When the countdown ends, ShowEnded
 * closes the way into a level.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventWT;

/// <summary>The track with its rewards, the event's hearts and the VIP pass.</summary>
public sealed class UIWorldTour : UIPopup
{
    const float BeforeMove = .5f, MoveSeconds = 1.5f, BeforeCounting = .5f, FlightLife = 2;
    static readonly Latest<UIWorldTour> instance = new();

    public Button btnPlay = null!, btnInfor = null!, btnGetMore = null!;
    public EventHeartPanel hearts = null!;
    public Countdown timer = null!;
    public Label txtSlot = null!, txtPassSale = null!;
    public StorePrice txtPassPrice = null!;
    public Node playRoot = null!, passOffer = null!, txtEnded = null!, txtComplete = null!;
    public Node travelMarker = null!, preventTouch = null!;
    public ScrollView scroll = null!;
    public UIPiggyBankInfor uiInfor = null!;
    public VipPassPanel uiVip = null!;

    /// <summary>The template of a slot of the track.</summary>
    public Node reward_infor = null!;

    readonly List<RewardItemInfor> rows = [];
    /// <summary>
    /// Set by ShowEnded and checked in OnClickBtnPlay, because the level buttons of the rows use
    /// that handler too and are not hidden along with playRoot.
    /// </summary>
    bool eventIsEnd;

    public static UIWorldTour? Instance => instance.Value;

    static int Slot => EventManagers.GetCurrentLevel();
    /// <summary>
    /// Past the last slot, not on it: with a maxLevel of 6, slot 6 can still be played and 7 means
    /// finished.
    /// </summary>
    static bool IsFinished => Slot > EventManagers.data.maxLevel;

    public Vector2 GetHeartPos() => hearts.iconHeart.WorldPosition;

    public override void OnShow()
    {
        base.OnShow();
        instance.Value = this;
        ShowOnTopBar(static bar => bar.ShowTopBarGemBoost());
    }

    protected override void InitEvents()
    {
        btnPlay.AddListener(OnClickBtnPlay);
        btnInfor.AddListener(OnClickBtnInfor);
        btnGetMore.AddListener(OnClickBtnGetMore);
        hearts.Show<HeartEventManager, HeartWTChangeEvent>(UIConstants.UIBuyHeartWT);
        this.Listen<UnLimitHeartWTEvent>(_ => hearts.Refresh<HeartEventManager>());
        playRoot.Active = !IsFinished;
        txtComplete.Active = IsFinished;
        txtSlot.SetTextI18n("WorldTour/slot", "LEVEL", Slot);
        passOffer.Active = !EventManagers.IsVipUser();
        txtPassPrice.Show(EventManagers.data.productId);
        txtPassSale.SetTextI18n("WorldTour/sale", "SALE", EventManagers.data.sale);
        timer.ShowEvent(EventManagers.GetTimeRemainEvent, ShowEnded);
        ShowTrack();
    }

    /// <summary>
    /// The end of the event overrides what InitEvents chose, so the completion text is hidden too
    /// and only the ended text remains.
    /// </summary>
    void ShowEnded()
    {
        eventIsEnd = true;
        playRoot.Active = false;
        passOffer.Active = false;
        txtComplete.Active = false;
        txtEnded.Active = true;
    }

    void ShowTrack()
    {
        for (int index = 0; index < EventManagers.listLevel.Count; index++)
        {
            // The template itself is only copied, and each copy is switched on by hand.
            var row = reward_infor.Copy().Get<RewardItemInfor>()!;
            row.Node.Active = true;
            row.InitData(index, this);
            rows.Add(row);
        }
        // An empty track must stop here, or the index below would be -1. With 6 rows, slot 4
        // scrolls to index 2, which is slot 3; slot 1 is held at index 0; slot 6 and beyond go to
        // index 5.
        if (rows.Count == 0) return;
        // The slot won last stays in view, with its rewards.
        scroll.ScrollTo(rows[Slot < rows.Count ? Math.Max(0, Slot - 2) : rows.Count - 1].Node);
        // On slot 3 the marker travels from index 1, just won, to index 2. Slot 1 has no row
        // before it, and a finished track has no next stop.
        if (EventManagers.cacheWinLevel && Slot > 1 && !IsFinished) MoveMarker(rows[Slot - 2], rows[Slot - 1]);
    }

    void MoveMarker(RewardItemInfor from, RewardItemInfor to)
    {
        // Cleared at the start, so that opening the track again does not replay the trip and the
        // map does not open it by itself for the same win.
        EventManagers.cacheWinLevel = false;
        // The row's own marker is hidden while the travelling one is under way, or two would show;
        // it returns at the end.
        to.SetActiveFly(false);
        preventTouch.Active = true;
        travelMarker.Active = true;
        // The rows still move while the popup bounces in, so the marker follows them instead of taking their places once.
        Node.Sequence().Append(Node.Count(0f, 0f, BeforeMove, Place)).Append(Node.Count(0f, 1f, MoveSeconds, Place)).Then(() =>
        {
            travelMarker.Active = false;
            preventTouch.Active = false;
            to.SetActiveFly(true);
        });

        // The part stays 0 for the first .5 seconds and then runs to 1 over 1.5 seconds, with both
        // ends read anew at each step.
        void Place(float part) => travelMarker.WorldPosition = Vector2.Lerp(from.GetFlyPos(), to.GetFlyPos(), part);
    }

    public void OnClickBtnInfor() => uiInfor.Show();

    /// <summary>
    /// The callback runs after a purchase made while the panel is alive, and takes the lock off
    /// every row at once.
    /// </summary>
    void OnClickBtnGetMore() => uiVip.Show(() =>
    {
        passOffer.Active = false;
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Gift);
        foreach (var row in rows) row.UnlockVip();
    });

    /// <summary>Without the pass, a VIP reward offers the pass instead.</summary>
    public void Claim(int index, RewardTicket ticket)
    {
        if (ticket.vip && !EventManagers.IsVipUser())
        {
            OnClickBtnGetMore();
            return;
        }
        // A refused claim changes nothing on the screen. After a granted one, the flying copy is
        // taken before ShowClaimed alters the ticket.
        if (!EventManagers.Claim(index, ticket.vip)) return;
        Fly(EventManagers.RewardsOf(index, ticket.vip), ticket.rewards.Node);
        ticket.ShowClaimed();
        PopupManager.Instance.Node.After(BeforeCounting, UIGameReward.AnnounceBalances);
    }

    /// <summary>A copy flies, outside the scroll view; the ticket keeps its own rewards.</summary>
    void Fly(List<GameRewardItem> rewards, Node display)
    {
        var flight = display.Copy(Node);
        // The copy has another parent than the ticket, so its place is set in world coordinates to
        // start exactly over it.
        flight.WorldPosition = display.WorldPosition;
        var row = flight.Get<GameRewardArrow>()!;
        row.SetUIData(rewards, isShowAnim: false, display.Scale.X);
        row.FlyToTopbarTopLayer();
        flight.After(FlightLife, flight.Destroy);
    }

    /// <summary>
    /// Shared by the play button and the level button of each row, so it ignores which row was
    /// pressed and takes the current slot.
    /// </summary>
    public void OnClickBtnPlay()
    {
        if (eventIsEnd || EventManagers.GetCurrentLevelPlay() is not { } slot) return;
        // Hearts are checked before the hotel is entered; without one, the popup that sells them
        // opens instead. The goal opens only from the callback given to Enter.
        if (!HeartEventManager.CanPlay()) PopupManager.Instance.OpenPopup(UIConstants.UIBuyHeartWT);
        else EventHotel.Enter(slot.hotelId, preventTouch, () => OpenGoal(slot.level));
    }

    /// <summary>
    /// The level and the slot are different numbers: the level was drawn from a hotel's list, the
    /// slot is its position on the track.
    /// </summary>
    static void OpenGoal(int level) => PopupManager.Instance.OpenPopup<LevelGoalController>(UIConstants.UILevelGoal,
        popup => popup.Init(GamePlayDataManager.Instance.GetLevelData(level), level, Slot));
}
