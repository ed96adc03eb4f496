/*
 * Decides whether the ad service may start now or the consent form must come first. DoInit starts
 * it at once when consent is stored or the form is switched off; otherwise it requests the form,
 * whose answer comes back through OnConsentInfoUpdated and OnFormDismissed. Both end in
 * ApplyConsent, which starts the service or updates a running one. The count of forms lasts for
 * this run, while the wins and the time since the last request are saved.
 */
using Lobbyhop.Host.Device;

namespace ExternalModules;

// Asks for consent before the ad service starts.
public sealed partial class MediationAdsController
{
    const string WinsSinceAskedKey = "LAST_TIME_SHOW_CMP_LV_COUNT";

    static readonly SavedMoment lastAsked = new("LAST_TIME_SHOW_CMP");

    /// <summary>Forms requested in this run.</summary>
    int countShowSession;

    IConsentForm Form => Stage.Options.ConsentForm;
    static AdsConfig Config => TableManager.Instance.tableAds.adsConfig;
    static DataCommon Common => DataManager.Get().common;
    bool MayStart => AdConsent.CanShowAds() || Config.call_ads_when_cmp_false == 1 || Form.CanRequestAds;

    /// <summary>A player who declined is asked again only after more won levels.</summary>
    public static void CountLevelWin() => PlayerPrefsManager.SetInt(WinsSinceAskedKey, PlayerPrefsManager.GetInt(WinsSinceAskedKey) + 1);

    static bool isNeedShowCMPRemote() => Config.need_show_cmp == 1;

    public static bool GetConsentValue() => AdConsent.isCMPConsent() || !isNeedShowCMPRemote() || Config.default_consent_when_false;

    /// <summary>Starts the ad service, or first asks for consent.</summary>
    /// <returns>Whether this call requested the form.</returns>
    public bool DoInit()
    {
        if (isNeedShowCMPRemote() && !AdConsent.isCMPConsent())
        {
            if (CheckShowCMP())
            {
                RequestForm();
                return true;
            }
            // Reached when the form is still wanted but was requested too recently. The service
            // then starts without consent only where MayStart allows it.
            if (!MayStart) return false;
        }
        DoInitAfterCMP();
        return false;
    }

    public bool CheckShowCMP()
    {
        // The first request of a run skips both waits. After that both must be over: with the
        // default settings, 1 won level and 120 seconds.
        if (countShowSession == 0 || !lastAsked.IsSet) return true;
        return PlayerPrefsManager.GetInt(WinsSinceAskedKey) >= Config.level_to_retry_cmp
            && lastAsked.IsAtLeastAgo(Config.time_to_retry_cmp);
    }

    void RequestForm()
    {
        Form.Reset();
        Form.Update(OnConsentInfoUpdated);
        // The waits restart with the request, not with the answer, so a form that fails also puts
        // off the next one.
        lastAsked.SetToNow();
        PlayerPrefsManager.SetInt(WinsSinceAskedKey, 0);
        Common.CMP_SHOW_COUNT++;
        GameAnalytics.TrackEvent("CMP_SHOW", ConsentReport());
        countShowSession++;
    }

    void OnConsentInfoUpdated(ServiceError? error)
    {
        if (error == null)
        {
            Form.ShowIfRequired(OnFormDismissed);
            return;
        }
        GameAnalytics.TrackEvent("CMP_ERROR", ConsentReport());
        // No form follows an error, so the consent stored so far decides.
        ApplyConsent();
    }

    void OnFormDismissed(ServiceError? error)
    {
        // Comes before the error check, so that a failed form does not keep the service from
        // starting.
        ApplyConsent();
        if (error != null)
        {
            GameAnalytics.TrackEvent("CMP_ERROR", new(ConsentReport()) { ["ErrorCode"] = error.Code, ["Message"] = error.Message });
            return;
        }
        if (!AdConsent.isCMPConsent()) return;
        // A flag that stays at 1 however often the player accepts, unlike the show count.
        Common.CMP_ACCEPT = 1;
        GameAnalytics.TrackEvent("CMP_ACCEPT", ConsentReport());
    }

    /// <summary>A service that was started before the answer came is told of it too.</summary>
    void ApplyConsent()
    {
        if (isCalledInitAfterCMP) Service.Consent = GetConsentValue();
        else if (MayStart) DoInitAfterCMP();
    }

    static Dictionary<string, object> ConsentReport() => new()
    {
        ["CMP_SHOW_COUNT"] = Common.CMP_SHOW_COUNT.ToString(),
        ["CMP_ACCEPT"] = Common.CMP_ACCEPT.ToString(),
    };
}
