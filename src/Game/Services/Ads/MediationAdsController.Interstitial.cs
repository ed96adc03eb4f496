/*
 * Shows an interstitial after a short indicator and tells the caller when it opens and ends.
 * ShowInterstitial keeps the place and callbacks in fields, then ShowInterstitialSoon waits,
 * checks again and starts the ad. The shown, failed and closed handlers take over from there, and
 * the last two leave through FinishInterstitial. An interstitial may also serve a pending reward
 * request, which is then earned by closing the ad.
 */
using Lobbyhop.Host.Device;

namespace ExternalModules;

// Ads between two screens.
public sealed partial class MediationAdsController
{
    const float InterstitialRetryDelay = 3;

    string InterstitialAdPlaceShowing = "";
    Action? m_OnInterstitialOpen, m_OnInterstitialFinish;

    /// <summary>Without a loaded ad it answers false, and tries once more a little later.</summary>
    public bool ShowInterstitial(string AdPlace, Action<bool>? showSuccess, Action? onOpen, Action? onFinish)
    {
        DoInit();
        if (!isCalledInitAfterCMP)
        {
            showSuccess?.Invoke(false);
            return false;
        }
        // Set before the check, because the retry reports this place and OnInterstitialShown
        // resets its request count.
        InterstitialAdPlaceShowing = AdPlace;
        if (!CanShowInterstitial())
        {
            LoadInterstitial();
            // The caller has its refusal, so the callbacks of this call are not kept for the later
            // try.
            Node.After(InterstitialRetryDelay, RetryShowInterstitial);
            showSuccess?.Invoke(false);
            return false;
        }
        m_OnInterstitialOpen = onOpen;
        m_OnInterstitialFinish = onFinish;
        // True means that an ad is ready, not that it was seen. If it is lost during the waits,
        // onFinish still comes, but onOpen does not.
        showSuccess?.Invoke(true);
        Run(ShowInterstitialSoon());
        return true;
    }

    void RetryShowInterstitial()
    {
        if (CanShowInterstitial()) Run(ShowInterstitialSoon());
        else Track("ADS_ShowInterstitial_Failure", InterstitialAdPlaceShowing);
    }

    IEnumerator<Wait> ShowInterstitialSoon()
    {
        ShowIndicator(BriefIndicator);
        yield return Wait.Seconds(ShowDelay);
        HideIndicator();
        yield return Wait.Seconds(MuteDelay);
        // The ad was ready before the waits but may be gone by now. The caller was already told
        // true, so it must still get its onFinish.
        if (!CanShowInterstitial())
        {
            Track("ADS_ShowInterstitial_Failure", InterstitialAdPlaceShowing);
            FinishInterstitial();
            yield break;
        }
        // The minimum gap between interstitials counts from here, even if the ad then fails to
        // display.
        InterstitialHistory.LastShown.SetToNow();
        StartInterstitial("ADS_ShowInterstitial_Success");
    }

    void StartInterstitial(string eventName)
    {
        MuteSoundWhenShowAds();
        Service.Show(AdKind.Interstitial);
        Track(eventName, InterstitialAdPlaceShowing);
        AttributionController.TrackEvent(AttributionController.Tokens.interstitialShown);
    }

    void OnInterstitialShown()
    {
        InterstitialHistory.ResetRequests(InterstitialAdPlaceShowing);
        // Cleared before the call, so that it runs once and a callback that asks for another ad
        // does not lose its new one.
        var opened = m_OnInterstitialOpen;
        m_OnInterstitialOpen = null;
        opened?.Invoke();
        Track("ADS_Interstitial_Displayed");
    }

    void OnInterstitialShowFailed()
    {
        Track("ADS_Interstitial_FailToDisplay", InterstitialAdPlaceShowing);
        if (request is { UsesInterstitial: true }) FailRequest();
        FinishInterstitial();
    }

    void OnInterstitialClosed()
    {
        if (request is { UsesInterstitial: true })
        {
            request.Earned = true;
            // The reward waits for the end of the frame, so onFinish runs before it.
            AtEndOfFrame(DeliverResult);
        }
        FinishInterstitial();
    }

    /// <summary>Lets the caller go on, whether or not the ad was shown, and loads the next one.</summary>
    void FinishInterstitial()
    {
        // Taken out first, because the callback may call ShowInterstitial, which fills these
        // fields again.
        var finished = m_OnInterstitialFinish;
        m_OnInterstitialOpen = null;
        m_OnInterstitialFinish = null;
        isLoadingInterstitial = false;
        LoadInterstitial();
        finished?.Invoke();
    }
}
