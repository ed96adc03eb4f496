/*
 * Exercises what the game asks of its device and services: ads, consent, notifications, links and
 * the developer panel. All steps share one save and the same fake services, so what one step sets
 * lasts into the next; videos stay sold out, for example, until SeeInterstitials clears the list.
 * Running out of hearts is the usual way to a video, and OfferHearts brings that about.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Sound;

namespace Lobbyhop.Bot;

/// <summary>Videos and their substitutes, interstitials, consent, reminders, the support pages and the developer panel.</summary>
sealed class ServicesTour : Tour
{
    static int Hearts => HeartManager.GetHeart();
    /// <summary>
    /// Judged by looping sources alone, so a short effect does not count as sound being on.
    /// </summary>
    bool IsSoundOn => Stage.FindAll<SoundSource>().Any(static source => source is { Loop: true, IsPlaying: true, IsPaused: false });

    protected override void Play()
    {
        Begin(new() { Won = 15, Coins = 100, Gems = 10, Upgraded = true, Tester = true });
        WatchVideos();
        DoHappinessTasks();
        SeeInterstitials();
        GiveConsent();
        LeaveAndReturn();
        OpenFaq();
        SwitchTesterControls();
        UseDeveloperPanel();
    }

    void OfferHearts()
    {
        // The count is read once before the loop, so it does not shrink along with the hearts.
        for (int left = Hearts; left > 0; left--) HeartManager.Minus();
        Tap("btnPlay2");
    }

    void WatchVideos()
    {
        OfferHearts();
        Game.SkipVideo("btnWatch");
        // A skipped video gives no heart, and the music has to be back.
        Expect((0, true), (Hearts, IsSoundOn));

        Game.Ads.FailNextShow = true;
        Tap("btnWatch");
        Game.WaitFor<TipText>();
        Expect((0, true), (Hearts, IsSoundOn));

        Tap("btnWatch");
        Game.Run(2);
        Picture("video");
        Check(!IsSoundOn);
        Game.WatchAd();
        Check(Hearts > 0 && IsSoundOn);
        // Three videos were tried, and the total counts two of them.
        Expect(2, DataManager.Get().currency.TotalWatchAds);
        Game.ClearMap();
    }

    UIHappiness OfferTask(int id)
    {
        // Narrows the shared list to the wanted task while the popup makes its choice, so the
        // choice is certain, then puts the whole list back.
        var config = TableManager.Instance.tableHappiness.configs;
        var all = config.tasks;
        config.tasks = all.FindAll(task => task.task_id == id);
        OfferHearts();
        Tap("btnWatch");
        var popup = Game.WaitFor<UIHappiness>();
        config.tasks = all;
        return popup;
    }

    void DoHappinessTasks()
    {
        // With no rewarded video to be had, btnWatch offers a happiness task instead.
        Game.Ads.SoldOut.Add(AdKind.RewardedVideo);
        var waiting = OfferTask(1);
        Picture("happiness_wait");
        // This task needs no input: its popup closes by itself and gives the hearts.
        Game.WaitUntil(() => !waiting.Alive, 40);
        Check(Hearts > 0);
        Game.ClearMap();

        OfferTask(3);
        Tap("UIHappiness/btnClose");
        Expect(0, Hearts);
        Game.ClearMap();

        var typing = OfferTask(3);
        Game.Type("inputCode", "Hi!");
        // The field drops the exclamation mark, and two letters are too few to enable btnDone.
        Expect(("Hi", false), (typing.inputCode.Text, typing.btnDone.Interactable));
        Game.Type("inputCode", "Sunshine");
        Picture("happiness_type");
        Tap("btnDone");
        Check(Hearts > 0);
        // Of the three tasks offered, the one that was closed early does not count.
        Expect(2, DataManager.Get().common.HappinessDailyCount);
        Game.ClearMap();
    }

    bool ClosingSettingsShowsAd()
    {
        Game.Open("UISetting");
        bool shown = false;
        // An ad may come and go within the 4 seconds, so each frame is checked and a single
        // sighting is remembered.
        void Look() => shown |= Stage.Interlude != null;
        Game.FramePassed += Look;
        Tap("UISetting/btnClose");
        Game.Run(4);
        Game.FramePassed -= Look;
        // Waits out an ad that is still showing, so that it cannot cover the next taps.
        Game.WaitUntil(() => Stage.Interlude == null);
        Game.Run(.5f);
        return shown;
    }

    void SeeInterstitials()
    {
        Game.Ads.SoldOut.Clear();
        bool[] shown = [.. Enumerable.Range(0, 6).Select(_ => ClosingSettingsShowsAd())];
        // Only the third closing shows an ad, and the three after it show none; half an hour away
        // makes the next one due.
        Check(shown is [false, false, true, false, false, false]);
        Game.Leave(TimeSpan.FromMinutes(30));
        Check(ClosingSettingsShowsAd() && IsSoundOn);
    }

    void GiveConsent()
    {
        TableManager.Instance.tableAds.adsConfig.need_show_cmp = 1;
        OfferHearts();
        Tap("btnWatch");
        Picture("consent");
        Tap("btnNoConsent");
        Check(!Game.Ads.Consent);
        // Refusing consent must not cost the player the video or its hearts.
        Game.WatchVideo("btnWatch");
        Check(Hearts > 0);
        Game.ClearMap();

        // The key ends in the next level's number, padded to three digits: level 7 gives
        // 001_001_007. Winning that level must remove it.
        string lossCounter = $"001_001_{LevelManager.GetNextLevelPlay(1):000}";
        PlayerPrefsManager.SetInt(lossCounter, 2);
        Game.WinLevel();
        Check(!DataUtils.HasKey(lossCounter));
        Game.ClearMap();
        // Long enough for a gift of unlimited hearts to run out.
        Game.Leave(TimeSpan.FromHours(3));
        Game.Run(1);
        OfferHearts();
        Tap("btnWatch", "btnConsent");
        Check(Game.Ads.Consent);
        // The question was shown twice, refused first and then accepted.
        Expect((2, 1), (DataManager.Get().common.CMP_SHOW_COUNT, DataManager.Get().common.CMP_ACCEPT));
        Game.ClearMap();
    }

    void LeaveAndReturn()
    {
        var pending = ((HeadlessNotifications)Stage.Options.Notifications).Waiting;
        Stage.SetPaused(true);
        Check(pending.ContainsKey(LocalNotificationManager.HEART_NOTIFICATION_ID));
        Check(pending.ContainsKey(LocalNotificationManager.COMEBACK_ID));
        // An underscore is taken as the sign of a text key that was shown instead of its text.
        Check(pending.Values.All(static reminder => !$"{reminder.Title} {reminder.Text}".Contains('_')), "every reminder has its texts");
        Stage.SetPaused(false);
        // Uses the collection fetched before the pause, so it has to be the live one that resuming
        // empties.
        Expect(0, pending.Count);
    }

    void OpenFaq()
    {
        var device = (HeadlessDevice)Stage.Device;
        // When no page can be opened, the message box puts the link on the clipboard, where it is
        // read below.
        device.CanOpen = false;
        Game.Open("UISetting");
        Tap("btnFAQ");
        Game.WaitFor<MsgBoxController>();
        Picture("no_browser");
        Tap("btnYes");
        string? page = null;
        Stage.Http.Get(device.Clipboard, reply => page = reply.Text);
        Game.WaitUntil(() => page != null);
        // Fragment starts with #, which [1..] drops: a link ending in #hearts needs an element
        // with the id hearts on the page.
        Check(page!.Contains($"id=\"{new Uri(device.Clipboard).Fragment[1..]}\""));
    }

    void SwitchTesterControls()
    {
        // The tour began as a tester, so the first ten taps turn the controls off and the next ten
        // turn them on again.
        foreach (bool enabled in new[] { false, true })
        {
            for (int i = 0; i < 10; i++) Tap("UISetting/btnCheat");
            Expect((enabled, enabled), (CheatManager.IsEnableCheat(), Game.Named("levelPicker").Any()));
        }
        Game.ClearMap();
    }

    void UseDeveloperPanel()
    {
        int gems = CurrencyManager.GetGem(), coins = CurrencyManager.GetCoin(1);
        Game.Leave(TimeSpan.FromHours(1));
        Picture("tester_map");
        Tap("btnCheat");
        Game.Type("inputGem", "50");
        Game.Type("inputCoin", "-20");
        Game.Type("inputRuby", "many");
        Game.Type("inputHotel", "1");
        Game.Type("inputLevel", "25");
        Picture("developer_panel");
        Tap("btnApply", "btnAddLevel", "btnFullUpgrade", "btnChapterSetFull", "btnCheat");
        // Amounts are added to the balance, so -20 takes coins away, and "many" is no number and
        // leaves the rubies at 0.
        Expect((gems + 50, coins - 20, 0), (CurrencyManager.GetGem(), CurrencyManager.GetCoin(1), DataMiniGame.GetNumRuby()));
        Expect(25, DataManager.Get().GetHotelLevel(1));
        Check(ChapterManager.Chapters[0].list_quest.TrueForAll(ChapterManager.IsComplete));

        Game.Type("inputPickedLevel", "26");
        Tap("btnPlayPicked", "btnPlay");
        // Stops at the first gold earned, so btnWin has to end a level that is still being played.
        Game.PlayLevel(until: () => GamePlayManager.dataCount.gold > 0);
        Tap("btnCheat", "btnWin");
        Game.WaitFor<UIGameWin>();
        Expect(26, DataManager.Get().GetHotelLevel(1));

        Game.ClearMap();
        Game.EnterLevel();
        Game.PlayLevel(until: () => GamePlayManager.dataCount.num_cus > 0);
        Tap("btnCheat", "btnLose");
        Game.WaitFor<UIGameLose>();
        Game.Run(1);
        Picture("developer_lose");
        // The raw key in the text would mean that the reason for this forced loss has no wording.
        Check(!Stage.Find<LoseReason>()!.txtContentFail.Text.Contains("reason_lose"));
    }
}
