/*
 * Handles one rewarded request at a time, from the call in ShowRewardedVideo to its answer. The
 * pending request and the routine that works on it sit in two shared fields, and a new call
 * replaces both. Service events and the happiness popup then lead to DeliverResult or FailRequest.
 * Both first empty the field through TakeRequest, so whichever comes second finds nothing to
 * answer.
 */
using Lobbyhop.Host.Device;

namespace ExternalModules;

// Videos for a reward. Without one it retries, then falls back on an interstitial, then on a happiness task.
public sealed partial class MediationAdsController
{
    const float LongIndicator = 10, VideoRetryDelay = 1;
    const int VideoRetries = 5;

    RewardedRequest? request;
    Routine? search;
    string RewardVideAdPlace = "";

    /// <summary>Only a video resets it, so while there are none the player sits through the retries once.</summary>
    int countRetryShow;

    /// <summary>
    /// The result says only whether a video was loaded at the time of the call; the request can
    /// still fail later, or succeed after retries.
    /// </summary>
    public bool ShowRewardedVideo(Action<bool> onFinish, string AdPlace, Action<bool>? isCanShow)
    {
        if (DoInit() || !isCalledInitAfterCMP)
        {
            isCanShow?.Invoke(false);
            onFinish(false);
            return false;
        }
        // The old request must fail before the new place and indicator are set, because
        // FailRequest tracks the stored place and hides the indicator.
        if (request != null) FailRequest();
        request = new(onFinish, isCanShow);
        RewardVideAdPlace = AdPlace;
        ShowIndicator(LongIndicator);
        bool ready = CanShowRewardedVideo();
        if (!ready) LoadRewardedAd();
        search = Run(ready ? ShowVideoSoon() : RetryVideo());
        return ready;
    }

    IEnumerator<Wait> ShowVideoSoon()
    {
        countRetryShow = 0;
        yield return Wait.Seconds(ShowDelay);
        HideIndicator();
        yield return Wait.Seconds(MuteDelay);
        // The video is checked again because it may have gone during the two waits.
        if (!CanShowRewardedVideo())
        {
            OnVideoShowFailed();
            yield break;
        }
        MuteSoundWhenShowAds();
        Service.Show(AdKind.RewardedVideo);
        Track("ADS_ShowRewardedVideo_Success", RewardVideAdPlace);
        AttributionController.TrackEvent(AttributionController.Tokens.videoShown);
        GameAnalytics.SetCountAds();
        // Said only after Show, and skipped if the request was already taken by then.
        request?.IsCanShow?.Invoke(true);
    }

    /// <summary>
    /// Waits one second, then up to five more, so at most about 6 seconds, which fits within the 10
    /// of the indicator. Once the count has reached 5, the next request waits only the first second
    /// before it falls back.
    /// </summary>
    IEnumerator<Wait> RetryVideo()
    {
        yield return Wait.Seconds(VideoRetryDelay);
        while (!CanShowRewardedVideo() && countRetryShow < VideoRetries)
        {
            countRetryShow++;
            yield return Wait.Seconds(VideoRetryDelay);
        }
        // The follow-up routine replaces this one in the field, so TakeRequest can end it too.
        if (CanShowRewardedVideo()) search = Run(ShowVideoSoon());
        else if (CanShowInterstitial()) search = Run(ShowInterstitialForReward());
        else if (HappinessManager.ChecCanShowHappiness()) ShowHappiness(request!);
        else FailRequest();
    }

    IEnumerator<Wait> ShowInterstitialForReward()
    {
        ShowIndicator(BriefIndicator);
        yield return Wait.Seconds(ShowDelay);
        HideIndicator();
        // Marked before the start, so that the interstitial's events already find it.
        request!.UsesInterstitial = true;
        StartInterstitial("ADS_ShowInterstitial_ForReward_Success");
    }

    void ShowHappiness(RewardedRequest asked)
    {
        HideIndicator();
        PopupManager.Instance.OpenPopup<UIHappiness>(UIConstants.UIHappiness, popup =>
        {
            popup.actionDoneCallback = done => OnHappinessEnded(asked, done);
            popup.InitRandomPopup();
        });
    }

    void OnHappinessEnded(RewardedRequest asked, bool done)
    {
        // The popup may end after its request was answered or replaced. Requests compare by
        // reference, so a late answer cannot touch a newer one.
        if (!Alive || request != asked) return;
        if (!done)
        {
            FailRequest();
            return;
        }
        asked.Earned = true;
        AtEndOfFrame(DeliverResult);
        Track("Happiness_Show_For_Ads", RewardVideAdPlace);
    }

    /// <summary>
    /// Only marks the request; the answer follows once the video has closed.
    /// </summary>
    void IAdsListener.OnRewarded() => request?.Earned = true;

    void OnVideoShowFailed()
    {
        FailRequest();
        LoadRewardedAd();
    }

    void OnVideoClosed()
    {
        // The service may report the reward after the closing, so the result waits for the end of the frame.
        AtEndOfFrame(() =>
        {
            bool earned = request is { Earned: true };
            Track(earned ? "ADS_ShowRewardedVideo_Rewarded" : "ADS_ShowRewardedVideo_Close", RewardVideAdPlace);
            if (earned) AttributionController.TrackEvent(AttributionController.Tokens.videoRewarded);
            DeliverResult();
        });
        LoadRewardedAd();
    }

    void DeliverResult()
    {
        // The request is taken before the callback runs, so OnFinish may ask for another video
        // without failing this one.
        if (TakeRequest() is not { } ended) return;
        // Also counts a video closed early and a finished happiness task.
        DataManager.Get().currency.TotalWatchAds++;
        ended.OnFinish(ended.Earned);
    }

    void FailRequest()
    {
        if (TakeRequest() is not { } failed) return;
        Track("ADS_ShowRewardedVideo_Failure", RewardVideAdPlace);
        HideIndicator();
        failed.IsCanShow?.Invoke(false);
    }

    /// <summary>Ends the current request, so that no later event answers it again.</summary>
    RewardedRequest? TakeRequest()
    {
        var taken = request;
        request = null;
        // No search outlives its request, which is why the routines may use the request without a
        // null check.
        search?.End();
        return taken;
    }
}
