using Lobbyhop.Host.Interface;

namespace EventWT;

/// <summary>Announces a new round. However it is closed, it leads to the track.</summary>
public sealed class UIWorldTourIntro : UIPopup
{
    public Button btnStart = null!;
    public Countdown timer = null!;

    protected override void InitEvents()
    {
        btnStart.AddListener(OnClickBtnStart);
        timer.ShowEvent(EventManagers.GetTimeRemainEvent, () => btnStart.Node.Active = false);
    }

    public override void OnClickBtnClose() => OnClickBtnStart();
    public override void OnClickBtnOutSide() => OnClickBtnStart();

    /// <summary>The opener goes on only when the track has closed.</summary>
    void OnClickBtnStart()
    {
        var next = hideCallBack;
        hideCallBack = null;
        OnHideAnimation();
        PopupManager.Instance.OpenPopup<UIWorldTour>(UIConstants.UIWorldTour, static track => track.OnClickBtnInfor(), hideCallBack: next);
    }
}
