/*
 * Shows the gem reward from the global table and pays it once. Claim marks the reward as taken,
 * starts the effect, saves the item and hides the popup 1.5 seconds later.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A thank-you for having played so far.</summary>
public sealed class UIRewardRate : UIPopup
{
    const float FlightSeconds = 1.5f;

    public Button btnClaim = null!;
    public Label txtNumGem = null!;

    static GameRewardItem Reward => TableManager.Instance.tableGlobal.rewardRate;

    public override void OnShow()
    {
        base.OnShow();
        txtNumGem.Text = $"x{Reward.number}";
        ShowOnTopBar(static bar => bar.ShowTopBarGem());
    }

    protected override void InitEvents() => btnClaim.AddListener(Claim);

    void Claim()
    {
        // The button stays on screen while the reward flies, so a second tap can arrive; the key
        // set next makes it return here without paying again.
        if (!UISupport.CanAutoShowRateReward()) return;
        UISupport.SetKeyClaimRate();
        EffectUtil.CreatOneItemReward(Reward, Node, txtNumGem.Node);
        GameUtils.SaveGameRewardItem(Reward, raiseEvent: true, new() { ["change_type"] = TRACK_EVENT_NAME.RATE, ["location"] = "Map" });
        GameAnalytics.TrackEvent("ClaimRate");
        this.InvokeSafe(OnHideAnimation, FlightSeconds);
    }
}
