/// <summary>The rules for consent and interstitials. A remote parameter overrides the values that it names.</summary>
public sealed class AdsConfig
{
    /// <summary>1: the consent form may be required before ads.</summary>
    public int need_show_cmp = 1;

    /// <summary>1: ads start without consent too.</summary>
    public int call_ads_when_cmp_false = 1;

    /// <summary>Won levels and seconds before the form is shown again in the same run.</summary>
    public int level_to_retry_cmp = 1, time_to_retry_cmp = 120;

    /// <summary>What the ad service is told when no consent was given.</summary>
    public bool default_consent_when_false;

    public InterstitialConditionModel InterstitialCondition = new();

    public Dictionary<string, InterstitialCallPlaceModel> InterstitialCall = new()
    {
        ["StarterPack"] = new(),
        ["GameLose"] = new(),
        ["Upgrade"] = new() { can_show = true },
        ["Shop"] = new() { can_show = true },
        ["Setting"] = new() { can_show = true },
        ["Chat"] = new() { can_show = true },
    };
}
