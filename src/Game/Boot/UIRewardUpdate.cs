/*
 * Offers a reward for an update and pays it out once. The stored last version decides: the check
 * before the popup either opens it or stores the running version and goes on. In the popup the
 * figure slides in, the button appears, and a claim stores the version, plays the flight and saves
 * the rewards.
 */
using Lobbyhop.Host.Interface;

/// <summary>Thanks a player who has updated the game.</summary>
public sealed class UIRewardUpdate : UIPopup
{
    const string LastVersion = "last_ver";
    /// <summary>
    /// The two times are seconds after the claim: first the balances are announced, then the popup
    /// hides.
    /// </summary>
    const float FromTheLeft = 600, Landed = .5f, Over = 1.5f;

    /// <summary>The second row stays in its place while the first one flies.</summary>
    public GameRewardArrow rewardUi = null!, rewardUi2 = null!;
    public Node mainChar = null!;
    public Button btnClaim = null!;

    static RewardUpdateVersionData rewardUpdateData => TableManager.Instance.tableUpdate.reward_update;

    /// <summary>Once for each version that brings something. Whoever has only just begun to play has not updated.</summary>
    static bool IsDue => DataManager.Get().common.GetString(LastVersion) is not "" and var last
        && last != rewardUpdateData.version && GameUtils.AppVersion == rewardUpdateData.version;

    /// <summary>
    /// The check waits until the returned action runs. Either way next gets its turn: at once, or
    /// when the popup hides.
    /// </summary>
    public static Action CanAutoPopThankUpdateVersion(Action? next) => () =>
    {
        if (IsDue)
        {
            PopupManager.Instance.OpenPopup(UIConstants.UIRewardUpdate, hideCallBack: next);
            return;
        }
        // Also gives new players a version to compare with: "" becomes 1.2, and an update to 1.3
        // is then due if the reward is for 1.3. While a reward is due nothing is stored here, so
        // an unclaimed one is offered again.
        DataManager.Get().common.SetString(LastVersion, GameUtils.AppVersion);
        next?.Invoke();
    };

    protected override void OnEnable()
    {
        // Hidden until the figure has landed, so no claim can come during its entrance.
        btnClaim.Node.Active = false;
        rewardUi.SetUIData(rewardUpdateData.rewards, isShowAnim: false);
        rewardUi2.SetUIData(rewardUpdateData.rewards, isShowAnim: false);
        rewardUi2.Node.Active = false;
        // Read before the shift to the left, so that the slide ends where the figure stood.
        var place = mainChar.At;
        mainChar.At = place - new Vector2(FromTheLeft, 0);
        mainChar.MoveAtTo(place, .5f).Eased(Ease.OutBack).Then(() => btnClaim.Node.Active = true);
    }

    protected override void SetupButtonsEvent() => btnClaim.AddListener(OnClickBtnClaim);

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarFull(showAddBtn: false));
    }

    void OnClickBtnClaim()
    {
        // Once the claim has stored the version this is false, so a second click pays nothing.
        if (!IsDue) return;
        btnClaim.Interactable = false;
        rewardUi2.Node.Active = true;
        rewardUi.FlyToTopbar();
        Node.After(Landed, UIGameReward.AnnounceBalances);
        Node.After(Over, OnHideAnimation);

        // From here on IsDue is false. The rewards are saved right away, not when the flight ends.
        DataManager.Get().common.SetString(LastVersion, rewardUpdateData.version);
        var details = new Dictionary<string, object>
        {
            ["version"] = rewardUpdateData.version,
            ["detail"] = "claim thank update version",
            ["change_type"] = TRACK_EVENT_NAME.UPDATE_VERSION,
        };
        GameUtils.SaveListGameRewardItem(rewardUpdateData.rewards, false, details);
        GameAnalytics.TrackEvent("ClaimUpdateVersion", details);
    }
}
