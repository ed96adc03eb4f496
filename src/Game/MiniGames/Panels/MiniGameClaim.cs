using Lobbyhop.Host.Interface;

/// <summary>A panel with rewards that fly to the top bar when they are claimed.</summary>
public abstract class MiniGameClaim : MiniGamePanel
{
    /// <summary>Seconds from the tap to the flight.</summary>
    const float FlightDelay = .1f;

    /// <summary>Seconds from the start of the flight.</summary>
    protected const float NoticeAfter = .5f, LandedAfter = .7f, OverAfter = 1.5f;

    public GameRewardArrow rewardArrow = null!;
    public Button btnClaim = null!;

    protected override void OnCreate() => btnClaim.AddListener(OnClickBtnClaim);

    protected void ShowRewards(List<GameRewardItem> rewards)
    {
        rewardArrow.ResetRewardUI();
        rewardArrow.SetUIData(rewards, isShowAnim: false);
        btnClaim.Enabled = true;
    }

    protected virtual void OnClickBtnClaim()
    {
        btnClaim.Enabled = false;
        this.InvokeSafe(Fly, FlightDelay);
    }

    void Fly()
    {
        rewardArrow.FlyToTopbar();
        this.InvokeSafe(UIGameReward.AnnounceBalances, NoticeAfter);
        this.InvokeSafe(OnLanded, LandedAfter);
        this.InvokeSafe(OnOver, OverAfter);
    }

    protected abstract void OnLanded();

    /// <summary>The top bar has counted up.</summary>
    protected abstract void OnOver();
}
