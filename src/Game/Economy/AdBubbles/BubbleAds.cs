using Lobbyhop.Host.Interface;

/// <summary>The bubble that drifts across the map with a lucky chest. Once that was opened it is gone until the next visit.</summary>
public sealed class BubbleAds : Component, IMapButton
{
    /// <summary>It fades in and out over this distance, as both ends of its way are on the screen.</summary>
    const float FadeDistance = 20;

    public Node startPos = null!, endPos = null!;
    public Button btnBubble = null!;
    public float timeMove = 50, timeUpDown = 3;

    Tween? drifting, bobbing;
    bool isWatchAds;

    Node Bubble => btnBubble.Node;

    protected override void OnCreate() => btnBubble.AddListener(OnClickBtnBubble);

    public void Refresh()
    {
        bool show = !isWatchAds && GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.unlockBubbleAdsMap)
            && GameUtils.HasInternet() && AllAdsManager.Instance.IsCanShowRewardedVideo();
        if (show == Bubble.Active) return;
        Bubble.Active = show;
        if (show) MoveToEnd();
        else Stop();
    }

    /// <summary>Each crossing starts at the same height, so that the random bobbing cannot carry it off the screen.</summary>
    void MoveToEnd()
    {
        Stop();
        Bubble.At = startPos.At;
        DriftTo(startPos.At.X);
        drifting = Node.Count(startPos.At.X, endPos.At.X, timeMove, DriftTo).Eased(Ease.Linear).Then(MoveToEnd);
        MoveUpDown(1);
    }

    void DriftTo(float x)
    {
        Bubble.SetAnchorPosX(x);
        Bubble.Opacity = Math.Clamp(Math.Min(x - startPos.At.X, endPos.At.X - x) / FadeDistance, 0, 1);
    }

    void MoveUpDown(int direction)
    {
        float from = Bubble.At.Y, to = from + direction * Stage.Random.Next(50, 100);
        bobbing = Node.Sequence().Append(Node.Count(from, to, timeUpDown, Bubble.SetAnchorPosY).Eased(Ease.Linear))
            .Wait(.2f).Then(() => MoveUpDown(-direction));
    }

    void Stop()
    {
        drifting?.Kill();
        bobbing?.Kill();
    }

    void OnClickBtnBubble() =>
        PopupManager.Instance.OpenPopup<UIBubbleAds>(UIConstants.UIBubbleAds,
            popup => popup.SetOnHideCallBack(() => isWatchAds = popup.IsOpened));
}
