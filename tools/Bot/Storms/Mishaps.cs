using Lobbyhop.Host.Device;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

/// <summary>
/// What happens to a game from outside: restarts, kills, lost connections, time away, a sleeping machine, midnight, mail and a second
/// device. It also signs in and out, which random taps hardly ever do.
/// </summary>
sealed class Mishaps(WholeGame game, Random random, Action<string> note)
{
    bool onSecondDevice, adsAreOut;
    string? otherDevice;

    Troubles Troubles => game.Server.Troubles;

    /// <summary>Mostly minutes; otherwise until another day, or until the running events are over.</summary>
    TimeSpan TimeAway => random.Next(4) switch
    {
        0 => TimeSpan.FromHours(random.Next(12, 36)),
        1 => TimeSpan.FromDays(random.Next(2, 12)),
        _ => TimeSpan.FromMinutes(random.Next(90)),
    };

    public void Strike()
    {
        // Most outages end with the next mishap.
        if (Troubles["/"] != null && random.Next(3) > 0) Connect(null, "is online again");
        switch (random.Next(22))
        {
            case 0 or 1: Restart(killed: false); break;
            case 2 or 3: Restart(killed: true); break;
            case 4 or 5: Connect(Trouble.Offline, "loses the connection"); break;
            case 6: Connect(new() { CutAfter = 1 }, "gets no answers, though the server acts"); break;
            case 7: SendGift(); break;
            case 8: SwitchDevice(); break;
            case 9: AnnounceUpdate(); break;
            case 10: PushFromOtherDevice(); break;
            case 11: ToggleAds(); break;
            case 12: LoseEventHearts(); break;
            case 13 or 14: Sleep(); break;
            case 15 or 16: StayUp(); break;
            case 17 or 18: SignInOrOut(); break;
            case 19: LookAway(); break;
            default: Leave(); break;
        }
    }

    /// <summary>Every start of the game begins with videos and without interstitials.</summary>
    public void StockAds()
    {
        game.Ads.SoldOut.Clear();
        if (adsAreOut) game.Ads.SoldOut.UnionWith([AdKind.RewardedVideo, AdKind.Interstitial]);
    }

    void ToggleAds()
    {
        adsAreOut = !adsAreOut;
        note(adsAreOut ? "gets no ads" : "gets ads again");
    }

    void LoseEventHearts()
    {
        if (!game.IsOnMap) return;
        note("loses the hearts of the events");
        DataManager.Get().tulip.Hearts = 0;
        DataManager.Get().worldTour.Hearts = 0;
        EventTulip.HeartEventManager.SetRecoverTime();
        EventWT.HeartEventManager.SetRecoverTime();
    }

    void PushFromOtherDevice()
    {
        if (otherDevice == null) return;
        note("plays on the other device at the same time");
        game.PushFrom(otherDevice);
    }

    /// <summary>Two devices with different progress join one social account. The choice between them is still open afterwards.</summary>
    public void JoinSecondDevice()
    {
        note("signs in on two devices");
        SignIn();
        game.ClearMap();
        onSecondDevice = true;
        otherDevice = DataLoginUtils.GetDeviceID();
        game.SwitchDevice("second", new() { Hotel = random.Next(1, 3), Won = random.Next(5, 35), Gems = 100 });
        SignIn();
    }

    void SignIn()
    {
        game.ClearMap();
        APIServerManager.Instance.LoginSocial();
        game.Type("inputLoginName", "Sunny");
        game.Tap("btnSignIn");
    }

    void AnnounceUpdate()
    {
        if (!game.IsOnMap) return;
        note("hears of a new version");
        TableManager.Instance.tableUpdate.update_data.version = "99.0.0";
    }

    void Connect(Trouble? trouble, string what)
    {
        note(what);
        Troubles["/"] = trouble;
    }

    void Restart(bool killed)
    {
        var away = TimeAway;
        note($"{(killed ? "is killed" : "quits")} and starts {away} later");
        game.Restart(away, killed);
    }

    void Leave()
    {
        var away = TimeAway;
        note($"is minimised for {away}");
        game.Leave(away);
    }

    /// <summary>The next tap brings the player back.</summary>
    void LookAway()
    {
        note("looks at another window");
        game.Stage.SetFocus(false);
        game.Run(random.Next(30));
    }

    void Sleep()
    {
        var away = TimeAway;
        note($"lets the machine sleep for {away}");
        game.Sleep(away);
    }

    void StayUp()
    {
        note("leaves the game open over midnight");
        game.StayUpPastMidnight();
    }

    /// <summary>Only a social login can be left.</summary>
    void SignInOrOut()
    {
        if (!game.IsMapFree || Troubles["/"] != null) return;
        if (DataLoginUtils.SyncLoginType != 1)
        {
            note("signs in");
            SignIn();
            return;
        }
        note("logs out");
        game.Tap("btnSetting");
        game.Tap("btnLogOut");
        game.Tap("btnNo");
    }

    void SendGift()
    {
        if (DataLoginUtils.SyncUserId <= 0) return;
        note("gets a mail");
        var mail = new Mail(MailType.Gift, "A gift", "For you!", "Support") { Gift = """[{"type":1,"number":25}]""" };
        game.Server.SendMail(DataLoginUtils.SyncUserId, mail);
    }

    /// <summary>Only with a social login, which is what makes two devices meet.</summary>
    void SwitchDevice()
    {
        if (DataLoginUtils.SyncLoginType != 1) return;
        note("takes the other device");
        onSecondDevice = !onSecondDevice;
        otherDevice = DataLoginUtils.GetDeviceID();
        game.SwitchDevice(onSecondDevice ? "second" : "");
    }
}
