/*
 * Gives and presents the reward of the lucky chest. The chest's Opened event leads to ShowReward,
 * which saves a random reward at once and reveals it when the opening is over. Closing that view
 * flies the reward to the top bar. Touches are blocked during both waits, and BubbleAds reads
 * IsOpened when the popup hides to decide whether its bubble may return.
 */
using Lobbyhop.Host.Interface;

/// <summary>The popup of the lucky chest: a video brings one reward of the bubble table.</summary>
public sealed class UIBubbleAds : UIPopup
{
    const float OpeningSeconds = 1.3f, FlightSeconds = .6f;

    public BoxAdsItem chest = null!;
    public RewardBoxItem boxItem = null!;
    public Node rewardAnim = null!, rootReward = null!, preventTouch = null!;
    public Button btnCloseAnimDone = null!;

    public bool IsOpened { get; private set; }

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarFull(showAddBtn: false, hotelId: -2));
    }

    protected override void InitEvents()
    {
        chest.Opened += ShowReward;
        btnCloseAnimDone.AddListener(OnCloseConvertAnim);
    }

    void ShowReward()
    {
        IsOpened = true;
        var rewards = TableManager.Instance.tableBubbleAds.rewards;
        var reward = rewards[Stage.Random.Next(rewards.Count)];
        // Saved before the check for a living popup, so the reward is kept even if the popup has
        // gone. No event is raised, which leaves the news to AnnounceBalances.
        GameUtils.SaveGameRewardItem(reward, raiseEvent: false, new() { ["change_type"] = "ClaimBubbleAds", ["location"] = "Map" });
        if (!Alive) return;
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Small_Gift);
        boxItem.Node.Active = true;
        boxItem.SetData(reward, OpeningSeconds, index: 0, showAnim: true);
        preventTouch.Active = true;
        Node.After(OpeningSeconds, () =>
        {
            AudioManager.Instance.PlayButtonAudio();
            rewardAnim.Active = true;
            preventTouch.Active = false;
        });
    }

    void OnCloseConvertAnim()
    {
        boxItem.FlyToTopbar(hideWhenMoveFinish: true);
        rootReward.Active = false;
        preventTouch.Active = true;
        Node.After(FlightSeconds, () =>
        {
            rewardAnim.Active = false;
            preventTouch.Active = false;
            // Makes up for the silent save, once the flight's time is over.
            UIGameReward.AnnounceBalances();
        });
    }
}
