using Lobbyhop.Host.Interface;

/// <summary>Offers to double a reward for a video. It grants nothing: once it is gone, one of the opener's two callbacks runs.</summary>
public sealed class UIDoubleReward : UIPopup
{
    public GameRewardArrow uiCurrentReward = null!, uiRewardX2 = null!;
    public Button btnX2 = null!;

    Action? onX2, onNoX2;
    string trackingFunction = "";

    public static List<GameRewardItem> Doubled(List<GameRewardItem> rewards) => rewards.ConvertAll(static reward =>
    {
        var copy = reward.Clone();
        copy.number *= 2;
        return copy;
    });

    /// <param name="trackingFunction">The video's placement, and the prefix of the analytics event.</param>
    public void InitData(Action? onX2, Action? onNoX2, string trackingFunction, List<GameRewardItem> currentReward)
    {
        this.onX2 = onX2;
        this.onNoX2 = onNoX2;
        this.trackingFunction = trackingFunction;
        uiCurrentReward.SetUIData(currentReward, isShowAnim: false, scaleSize: .8f);
        uiRewardX2.SetUIData(Doubled(currentReward), isShowAnim: false);
    }

    protected override void InitEvents() => btnX2.AddListener(OnClickBtnX2);

    void OnClickBtnX2() => UIUtils.WatchVideo(btnX2.Node, trackingFunction, WatchAdsPlace.double_reward, () => CloseAndRun(onX2));

    public override void OnClickBtnOutSide() => OnClickBtnClose();

    public override void OnClickBtnClose()
    {
        if (IsClosing) return;
        CloseAndRun(onNoX2);
        RemoteServicesController.TrackEvent(trackingFunction + "Cancel", []);
    }

    void CloseAndRun(Action? continuation)
    {
        if (!Alive) return;
        SetOnHideCallBack(continuation);
        OnHideAnimation();
    }
}
