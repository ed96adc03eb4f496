/*
 * Drives the ad manager with headless ads and checks who is shown interstitials, how failed loads
 * are retried, and how a request for a video ends when there is no video. AskForVideo writes the
 * results of both its callbacks into one list, so a test sees which came, in what order and how
 * often. Tests set up the shared Config and Happiness tables first, then let game time pass with
 * Run. The last tests cover consent, which decides whether ads may be shown at all.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Sound;

namespace Lobbyhop.Tests;

public sealed class AdsTests : IDisposable
{
    readonly InterfaceGame game = new();
    readonly List<string> answers = [];
    /// <summary>
    /// Second is the frame number divided by 60, so it is game time and does not depend on how fast
    /// the test runs.
    /// </summary>
    readonly List<(string Name, double Second)> events = [];

    public AdsTests()
    {
        // 3 is the lowest level at which interstitials are allowed, so tests about other
        // conditions are not stopped by this one.
        DataManager.Get().GetDataHotel(1).Level = 3;
        ((HeadlessAnalytics)game.Stage.Options.Analytics).Tracked += (name, _) => events.Add((name, game.Stage.Clock.FrameCount / 60.0));
    }

    public void Dispose() => game.Dispose();

    static AllAdsManager Ads => AllAdsManager.Instance;
    static AdsConfig Config => TableManager.Instance.tableAds.adsConfig;
    static HappinessConfig Happiness => TableManager.Instance.tableHappiness.configs;

    void AskForVideo() => Ads.ShowRewardedVideo(earned => answers.Add($"earned {earned}"), "test", can => answers.Add($"can {can}"));

    /// <summary>
    /// A place lets only its third request through, so one check would prove nothing. ToArray makes
    /// the three calls in order, each once, before the last result is read.
    /// </summary>
    static bool ThirdRequestPasses(string place) =>
        Enumerable.Range(0, 3).Select(_ => Ads.CheckShowInterstitialByAdsPlace(place)).ToArray()[2];

    /// <summary>
    /// The first row passes, and each of the others differs from it in a single value, so a failure
    /// points to one condition.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, "Shop", true)]
    [InlineData(2, 0, 0, "Shop", false)]
    [InlineData(3, 1, 0, "Shop", false)]
    [InlineData(3, 0, 1, "Shop", false)]
    [InlineData(3, 0, 0, "GameLose", false)]
    [InlineData(3, 0, 0, "Pause", false)]
    public void Interstitials_spare_beginners_buyers_and_unlisted_places(
        int level, int purchases, int disabled, string place, bool allowed)
    {
        DataManager.Get().GetDataHotel(1).Level = level;
        DataManager.Get().currency.TotalBuyIAP = purchases;
        DataManager.Get().currency.DisableInterAds = disabled;
        Assert.Equal(allowed, ThirdRequestPasses(place));
    }

    [Fact]
    public void After_its_interstitial_a_place_passes_over_two_requests_again()
    {
        // Without the pause between two ads, the number of requests alone decides.
        Config.InterstitialCondition.min_seconds = 0;
        game.Ads.HasInterstitial = true;
        Ads.DoStart();
        var shown = new List<bool>();
        for (int request = 0; request < 6; request++)
        {
            game.Run(3);
            shown.Add(Ads.ShowInterstitial("Shop"));
        }
        Assert.Equal([false, false, true, false, false, true], shown);
    }

    [Fact]
    public void The_remote_record_changes_only_what_it_names_and_a_broken_one_nothing()
    {
        // Shop and min_level are not named and keep their values. Pause is opened by the record,
        // while Chat is named without can_show and stays closed.
        Parse("""{ "InterstitialCondition": { "min_seconds": 9 }, "InterstitialCall": { "Pause": { "can_show": true }, "Chat": {} } }""");
        // Read after the good record, so that the 9 seconds must survive it. It logs one error and
        // changes nothing.
        Parse("{ broken");
        Assert.Single(LoggedErrors.Take());
        Assert.Equal((3, 9), (Config.InterstitialCondition.min_level, Config.InterstitialCondition.min_seconds));
        Assert.Equal([true, true, false], new[] { "Pause", "Shop", "Chat" }.Select(ThirdRequestPasses));

        static void Parse(string json)
        {
            // The record travels as a string inside another JSON object, so it is serialized here
            // and parsed a second time by the table.
            RemoteServicesController.ReadValues(JsonUtils.SerializeObject(new { config_ads_android = json }));
            TableManager.Instance.tableAds.TryParseAdsConfig();
        }
    }

    [Fact]
    public void Failed_loads_are_retried_after_doubling_waits_of_at_most_64_seconds()
    {
        Ads.DoStart();
        // The seven waits add up to 190 seconds, so 195 is enough for the eighth call and too
        // short for the next one, 64 seconds later.
        game.Run(195);
        double[] calls = [.. events.Where(e => e.Name == "ADS_LoadInterstitial_Call").Select(e => e.Second)];
        Assert.Equal([2, 4, 8, 16, 32, 64, 64], calls.Zip(calls.Skip(1), (before, after) => (int)Math.Round(after - before)));
    }

    [Fact]
    public void Without_any_ad_the_first_request_fails_after_six_seconds_and_the_next_after_one()
    {
        // With no happiness task allowed, nothing can stand in for the missing video, and the
        // request has to fail.
        Happiness.limit = 0;
        AskForVideo();
        game.Run(5.9f);
        Assert.Empty(answers);
        // Now 6.3 seconds have passed, so the first request has failed. The second is made here
        // and must fail within the next 1.2 seconds, without the long wait.
        game.Run(.4f);
        AskForVideo();
        game.Run(1.2f);
        Assert.Equal(["can False", "can False"], answers);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
    }

    [Fact]
    public void An_interstitial_stands_in_for_a_video_once()
    {
        game.Ads.HasInterstitial = true;
        AskForVideo();
        game.Run(8);
        // Three requests, because a place shows an ad on its third. When that ad closes, the
        // reward of the earlier video request must not be paid again.
        for (int i = 0; i < 3; i++) Ads.ShowInterstitial("Shop", onFinish: () => answers.Add("interstitial over"));
        game.Run(2);
        Assert.Equal(["earned True", "interstitial over"], answers);
    }

    /// <summary>
    /// The seconds pick the moment just before the show: a video is ready almost at once, while an
    /// interstitial is used only after six seconds of waiting for a video.
    /// </summary>
    [Theory]
    [InlineData(AdKind.RewardedVideo, .2f)]
    [InlineData(AdKind.Interstitial, 6.3f)]
    public void An_ad_that_vanishes_just_before_its_show_ends_the_request_with_the_sound_on(AdKind kind, float seconds)
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Bg_Map);
        game.Ads.HasVideo = kind == AdKind.RewardedVideo;
        game.Ads.HasInterstitial = kind == AdKind.Interstitial;
        AskForVideo();
        game.Run(seconds);
        game.Ads.HasVideo = game.Ads.HasInterstitial = false;
        game.Run(1);
        // Background music that was stopped or paused for the ad has to be playing again, although
        // no ad ever closed.
        Assert.Contains(game.Stage.FindAll<SoundSource>(), source => source is { Loop: true, IsPlaying: true, IsPaused: false });

        // A later interstitial must not answer the request that has already failed, so the list
        // keeps its single entry.
        game.Ads.HasInterstitial = true;
        for (int i = 0; i < 3; i++) Ads.ShowInterstitial("Shop");
        game.Run(2);
        Assert.Equal(["can False"], answers);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_happiness_task_that_is_missing_or_swept_away_is_a_failed_video(bool missing)
    {
        if (missing) Happiness.tasks.Clear();
        AskForVideo();
        game.Run(7);
        // In the row with tasks, a happiness task is open by now and this sweeps it away. Without
        // tasks the request has failed already. Both must give one answer and not two.
        PopupManager.Instance.CloseAllPopups();
        game.Run(.1f);
        Assert.Equal(["can False"], answers);
    }

    [Fact]
    public void Five_happiness_tasks_are_all_for_a_day()
    {
        for (int i = 0; i < 5; i++)
        {
            Assert.True(Ads.IsCanShowRewardedVideo());
            HappinessManager.CountShowHappiness();
        }
        Assert.False(Ads.IsCanShowRewardedVideo());
        // One frame as long as a day moves the clock past midnight.
        game.Stage.Frame(TimeSpan.FromDays(1).TotalSeconds);
        // A task that was begun before midnight.
        HappinessManager.CountShowHappiness();
        // The task counted after midnight belongs to the new day, so the count starts again there
        // and four are left.
        Assert.True(Ads.IsCanShowRewardedVideo());
    }

    /// <summary>
    /// Each character stands for one purpose, and a missing one counts as refused: nine ones do not
    /// allow ads. In the third row purposes 2, 7, 9 and 10 rest on legitimate interest, which is
    /// enough for plain ads but not for personalized ones. In the fourth, interest does not replace
    /// consent to purpose 1.
    /// </summary>
    [Theory]
    [InlineData("1111111111", "", true, true)]
    [InlineData("111111111", "", false, false)]
    [InlineData("1", "0100001011", true, false)]
    [InlineData("0111111111", "1111111111", false, false)]
    public void Consent_strings_decide_which_ads_are_allowed(string consents, string interests, bool ads, bool personalized)
    {
        var device = game.Stage.Preferences.Device;
        device.SetString(TcfKeys.PurposeConsents, consents);
        device.SetString(TcfKeys.PurposeInterests, interests);
        Assert.False(AdConsent.isCMPConsent());
        // Only vendor 755 has a 1 here. Until the vendor strings are there, the consent counts as
        // not given, whatever the purposes say.
        device.SetString(TcfKeys.VendorConsents, new string('0', 754) + "1");
        device.SetString(TcfKeys.VendorInterests, new string('0', 754) + "1");
        Assert.Equal((ads, personalized), (AdConsent.CanShowAds(), AdConsent.CanShowPersonalizedAds()));
    }

    [Theory]
    [InlineData(1, "can True", "earned True")]
    [InlineData(0, "can False", "earned False")]
    public void When_the_consent_service_fails_the_configuration_decides(int startWithoutConsent, params string[] second)
    {
        Config.need_show_cmp = 1;
        Config.call_ads_when_cmp_false = startWithoutConsent;
        ((HeadlessConsentForm)game.Stage.Options.ConsentForm).Error = new(2, "offline");
        game.Ads.HasVideo = true;
        // The first request fails in both rows, as the consent form ends in an error. The second
        // follows the configuration and does not open the form again, so its two events appear
        // once.
        for (int i = 0; i < 2; i++)
        {
            AskForVideo();
            game.Run(1);
        }
        Assert.Equal(["can False", "earned False", .. second], answers);
        Assert.Equal(["CMP_SHOW", "CMP_ERROR"], events.Select(e => e.Name).Where(name => name.StartsWith("CMP")));
        Assert.False(game.Ads.Consent);
    }
}
