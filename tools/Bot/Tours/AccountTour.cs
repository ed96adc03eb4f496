/*
 * Plays one long session with accounts, in which each step starts from what the one before has
 * left: the open popup, the login, the gems and the server's save. The first device has the empty
 * name and the other is "second"; both talk to the same server. Troubles set on a server path make
 * a request fail and must be lifted again before the next step. The steps therefore cannot be
 * reordered or run alone.
 */
using Lobbyhop.Host.Input;
using Lobbyhop.Host.Interface;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Bot;

/// <summary>A profile is chosen, also offline; two devices join one social account and settle conflicts; the player logs out.</summary>
sealed class AccountTour : Tour
{
    /// <summary>
    /// The guest's id, noted at the start. It has to survive the social login and reach the second
    /// device, and must be gone after the logout.
    /// </summary>
    int userId;
    string secondDevice = "";

    /// <summary>
    /// Reads the save of the device in use, so its answer changes with SwitchDevice.
    /// </summary>
    static int Won => DataManager.Get().GetHotelLevel(1);

    protected override void Play()
    {
        // The map is not cleared here, because that could dismiss the suggestion that the first
        // step waits for.
        Begin(new() { Won = 28, Gems = 0, Prepare = static () => DataManager.Get().common.SetInt(AccountSteps.KeySuggested, 0) },
            clearMap: false);
        DeclineSuggestion();
        ChooseProfile();
        RenameOffline();
        ConnectInVain();
        Connect();
        TakeSaveToSecondDevice();
        KeepTheFurtherSave();
        Choose("localData", won: 30);
        Choose("serverData", won: 30);
        LogOut();
    }

    void DeclineSuggestion()
    {
        Game.ClearUntil<UIRecommendLogin>();
        userId = DataLoginUtils.SyncUserId;
        Picture("suggestion");
        Tap("btnLogin", "btnSignInCancel", "btnLater");
        Game.ClearMap();
        Expect((0, 1), (DataLoginUtils.SyncLoginType, DataManager.Get().common.GetInt(AccountSteps.KeySuggested)));
    }

    void ChooseProfile()
    {
        Tap("btnSetting", "btnEdit");
        Game.Type("inputName", " ");
        Tap("btnOkeDis", "btnYes");
        // The hyphen and the exclamation mark have to be dropped, which leaves "Sunny Day".
        Game.Type("inputName", "Sun-ny Day!");
        Game.Tap(Stage.FindAll<ProfileAvatarItem>().Single(static cell => cell.AvatarId == 3).Get<Button>()!);
        Picture("profile");
        Tap("btnOke");
        Picture("settings");
        Expect(("Sunny Day", 3), (Stage.Find<UISetting>()!.txtName.Text, DataLoginUtils.AvatarId));
    }

    void RenameOffline()
    {
        RenameWithoutServer("Marta");
        Game.WaitUntil(() => !GameUtils.HasUnsentProfile());

        // The next login brings the old name, which must not win.
        RenameWithoutServer("Otto");
        Game.Restart();
        Game.ClearMap();
        Expect(("Otto", false), (DataLoginUtils.SyncFullName, GameUtils.HasUnsentProfile()));
        // The check above reads what this device holds; asking for the user as a member shows that
        // the name has reached the server too.
        UserResourceManager.Instance.FetchListMemberIds([userId]);
        Game.WaitUntil(() => UserResourceManager.Instance.FindMember(userId)?.name == "Otto");
    }

    /// <summary>
    /// Needs the settings open, and leaves them open. The new name must show at once, though the
    /// server cannot be reached; sending it is left to the caller's wait or restart.
    /// </summary>
    void RenameWithoutServer(string name)
    {
        Game.Server.Troubles["/api"] = Trouble.Offline;
        Tap("btnEdit");
        Game.Type("inputName", name);
        Tap("btnOke", "btnYes");
        Expect(name, Stage.Find<UISetting>()!.txtName.Text);
        Game.Server.Troubles["/api"] = null;
    }

    void SignIn()
    {
        Game.Type("inputLoginName", "Ada");
        Stage.Keyboard.Pressed(Key.Tab, default);
        Stage.Keyboard.Typed("ada@example.org");
        Game.Frame();
        Picture("sign_in");
        Tap("btnSignIn");
    }

    /// <summary>After a refusal the next attempt has to begin with the form again.</summary>
    void ConnectInVain()
    {
        const string SocialLogin = "/api/user_login_by_cloud_username";
        Game.Server.Troubles[SocialLogin] = new() { Body = """{"status":"1"}"""u8.ToArray() };
        Tap("btnSetting", "btnConnect");
        SignIn();
        Game.Server.Troubles[SocialLogin] = null;

        // The device logs in as itself again, so the server gets what changes.
        CurrencyManager.SetGem(1);
        Game.WaitUntil(static () => !DataSyncUtils.HasUnsent, 60);
        Game.ClearMap();
        Expect((0, ""), (DataLoginUtils.SyncLoginType, DataLoginUtils.SocialToken));
    }

    void Connect()
    {
        // Read before signing in, since the first social login pays 20 gems. The user id stays the
        // same: the account joins the existing player.
        int gems = CurrencyManager.GetGem();
        Tap("btnSetting", "btnEdit", "btnLogin");
        SignIn();
        Game.TakeRewards();
        Expect((gems + 20, userId, "Ada"),
            (CurrencyManager.GetGem(), DataLoginUtils.SyncUserId, Stage.Find<UIUserProfile>()!.inputName.Text));
        Game.Tap(Stage.FindAll<ProfileAvatarItem>().Single(static cell => cell.AvatarId == -1).Get<Button>()!);
        Picture("social_profile");
        Tap("btnOke");
        WaitForPush();
        // Writes the preferences out first, so that the file read next holds the current login and
        // the token would be found if it were stored as plain text.
        Stage.Preferences.Save();
        Check(!File.ReadAllText(Path.Combine(Game.DataFolder, "preferences.json")).Contains(DataLoginUtils.SocialToken));
    }

    /// <summary>
    /// One second more than the schedule, so that a waiting change gets its turn to be sent.
    /// </summary>
    void WaitForPush() => Game.Run(APIConstants.DEFAULT_TIME_SCHEDULE + 1);

    void TakeSaveToSecondDevice()
    {
        // Taken before the switch, as afterwards the second device answers. Its own 2 wins must
        // give way to the 28 from the server.
        int gems = CurrencyManager.GetGem();
        Game.SwitchDevice("second", new() { Won = 2 });
        Game.ClearMap();
        Tap("btnSetting", "btnConnect");
        SignIn();
        Game.WaitFor<UIChooseDataAuto>();
        Picture("welcome_back");
        Tap("btnOk");
        Expect((userId, 28, gems), (DataLoginUtils.SyncUserId, Won, CurrencyManager.GetGem()));
        Game.ClearMap();
        secondDevice = DataLoginUtils.GetDeviceID();
    }

    void KeepTheFurtherSave()
    {
        Game.SwitchDevice("");
        // Now this device is ahead of the server, 30 wins against 28, and signing in again must
        // not set it back.
        DataManager.Get().GetDataHotel(1).Level = 30;
        Game.ClearMap();
        WaitForPush();
        Expect(30, Won);
    }

    /// <summary>The second device pushes while this one is playing.</summary>
    void Choose(string card, int won)
    {
        // The other device's push and the unsent gem here make the conflict. Wins are 30 on both
        // sides, so the gems tell which save was kept: from 21, the local card ends with 22; the
        // next round goes from 22 to 23, and the server card brings back 22.
        int gems = CurrencyManager.GetGem();
        Game.PushFrom(secondDevice);
        CurrencyManager.SetGem(gems + 1);
        Game.WaitFor<MsgBoxController>();
        Tap("btnYes");
        Picture("choice");
        if (card == "localData") KeepByCode();
        else Tap($"{card}/btnChoose");
        Expect((won, card == "localData" ? gems + 1 : gems), (Won, CurrencyManager.GetGem()));
        Game.ClearMap();
        WaitForPush();
    }

    /// <summary>The panel that asks for a code has no opener in the game. Without a tapped card it keeps this device's save.</summary>
    void KeepByCode()
    {
        var choice = Game.WaitFor<UIChooseData>();
        choice.ShowUiConfirm();
        Game.Type("inputCode", "1234");
        Check(!Game.CanTap("btnConfirm"));
        Tap("uiConfirm/btnClose");
        Expect((false, ""), (choice.uiConfirm.Active, choice.inputCode.Text));
        choice.ShowUiConfirm();
        // The code is read from the panel's own text by joining its digits, so any other digit in
        // that text would break this step.
        Game.Type("inputCode", string.Concat(choice.txtContentConfirm.Text.Where(char.IsAsciiDigit)));
        Picture("choice_by_code");
        Tap("btnConfirm");
    }

    void LogOut()
    {
        Tap("btnSetting");
        Picture("connected");
        Game.Server.Troubles["/api/user_sync_data"] = Trouble.Offline;
        CurrencyManager.SetGem(CurrencyManager.GetGem() + 1);
        // Here btnNo is the button that goes on with the logout. With a gem unsent and the sync
        // cut off, a warning follows, and the player must still be logged in after it.
        Tap("btnLogOut", "btnNo");
        Picture("unsaved");
        Tap("btnYes");
        Expect(userId, DataLoginUtils.SyncUserId);
        Game.Server.Troubles["/api/user_sync_data"] = null;
        Tap("btnLogOut", "btnNo");
        Game.ClearMap();
        Expect((0, 0, ""), (Won, DataLoginUtils.SyncLoginType, DataLoginUtils.SocialToken));
        Check(DataLoginUtils.SyncUserId != userId);
    }
}
