/*
 * Works through the settings window as a German player: sound switches, letters to the support,
 * the about page, logging out and reacting to a login. Taps go to the real buttons, and the
 * results are read from the volumes, the stored login data or the addresses that the headless
 * device was asked to open. The language matters, because some tests look for German words in a
 * letter or on a button. Login data and gems are set before the window is opened or tapped, since
 * it shows what it finds then.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Sound;

namespace Lobbyhop.Tests;

public sealed class SettingTests : IDisposable
{
    readonly InterfaceGame game = new(language: "de");

    public void Dispose() => game.Dispose();

    IReadOnlyList<string> Opened => ((HeadlessDevice)game.Stage.Device).Opened;

    UISetting Open() => game.Open<UISetting>(UIConstants.UISetting);

    [Fact]
    public void Sounds_and_music_are_switched_off_and_on()
    {
        // The music must be running before the switch is tapped, so that there is a source to fall
        // silent and to resume.
        AudioManager.Instance.PlayAudio(AudioConstant.Bg_Map);
        var switches = Open().Node.GetBelow<SoundSwitches>()!;
        var music = AudioManager.Instance.Node.GetAllBelow<SoundSource>().Single(s => s.Node.Name == AudioConstant.Bg_Map);

        game.Tap(switches.btnMusic);
        Assert.Equal((0, 1, false), (AudioConstant.GetMusicVolume(), AudioConstant.GetSoundVolume(), music.IsPlaying));
        game.Tap(switches.btnSound);
        Assert.Equal(0, AudioConstant.GetSoundVolume());
        // The buttons are named after the state they show: btnMusicOff is there while the music is
        // off, and a tap turns it on again.
        game.Tap(switches.btnMusicOff);
        game.Tap(switches.btnSoundOff);
        Assert.Equal((1, 1, true), (AudioConstant.GetMusicVolume(), AudioConstant.GetSoundVolume(), music.IsPlaying));
    }

    [Fact]
    public void A_click_is_heard_when_the_sounds_go_off_and_when_a_page_is_left()
    {
        var setting = Open();
        var switches = setting.Node.GetBelow<SoundSwitches>()!;
        // The click is judged by the volume from before the switch: turning the sounds off is
        // still heard, turning them on is not yet.
        Assert.True(Clicks(switches.btnSound));
        Assert.False(Clicks(switches.btnSoundOff));
        game.Tap(setting.btnAbout);
        game.Run(.6f);
        // The click closes the page that holds the button, and the sound has to outlive it.
        Assert.True(Clicks(setting.popupAbout.btnOutSide!));

        static bool Clicks(Button button)
        {
            // Clears the sounds of earlier clicks, so that only the click below can be found.
            AudioManager.Instance.StopAll();
            button.Click();
            return AudioManager.Instance.Node.GetAllBelow<SoundSource>()
                .Any(static s => s.Node.Name == AudioConstant.Sound_Button && s is { IsPlaying: true, Volume: > 0 });
        }
    }

    [Fact]
    public void The_support_gets_a_letter_that_says_who_writes()
    {
        DataLoginUtils.SyncUserId = 77;
        game.Tap(Open().btnContact);
        Assert.StartsWith("mailto:support@lobbyhop.example?subject=Feedback%20Lobbyhop&body=%20%0D%0A%20", Opened.Single());
        string body = Uri.UnescapeDataString(Opened[0]);
        // A new player who pays nothing, in hotel 1 without a finished level; the user id is the
        // 77 set above.
        Assert.Contains("\r\n[UserID]: 77\r\n[User]: Free\r\n[Current_Hotel]: 1\r\n[Current_Level]: 0\r\n", body);
        // In a mailto address a plus sign stays a plus sign, so spaces have to be written as %20.
        Assert.DoesNotContain("+", Opened[0]);
        // The whole id would log in to the account, and other users of the computer can read the address.
        Assert.Contains($"\r\n[DeviceID]: {DataLoginUtils.GetDeviceID()[..15]}\r\n", body);
    }

    [Fact]
    public void About_leads_to_the_privacy_page_and_to_a_letter_that_asks_to_forget_the_player()
    {
        game.Stage.Http.LocalServer = "http://127.0.0.1:5";
        var setting = Open();
        // Either button also closes the about page, so the page is opened anew for each of them.
        foreach (var button in new[] { setting.popupAbout.btnPolicy, setting.popupAbout.btnDelete })
        {
            game.Tap(setting.btnAbout);
            game.Run(.6f);
            game.Tap(button);
            Assert.False(setting.popupAbout.Node.Active);
        }
        Assert.Equal("http://127.0.0.1:5/pages/policy", Opened[0]);
        // The text begins with Bitte, which shows that the letter is written in the player's
        // language.
        Assert.StartsWith("mailto:support@lobbyhop.example?subject=Feedback%20delete%20profile%20Lobbyhop&body=Bitte%20", Opened[1]);
        Assert.True(PopupManager.Instance.IsActivePopup(UIConstants.UISetting));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_came_by_a_social_network_can_log_out_and_is_asked_first(bool sure)
    {
        Assert.False(Open().btnLogOut.Node.Active);
        // Closed and opened again, because the window decides about btnLogOut when it opens.
        PopupManager.Instance.CloseAllPopups();

        DataLoginUtils.SyncLoginType = 1;
        // An amount that serves as a mark: if it is gone afterwards, the player's data was reset.
        CurrencyManager.SetGem(1234);
        // As if the server had everything.
        DataSyncUtils.ClearSyncDatas();
        game.Tap(Open().btnLogOut);
        game.Run(.6f);
        var box = (MsgBoxController)PopupManager.Instance.GetActivePopup(UIConstants.UIMsgBox)!;
        // Yes is found by its German text, as the box may put it on btnNo. The player who is not
        // sure taps btnYes, which then holds the refusal.
        var yes = box.txtNo.Text == "Ja" ? box.btnNo : box.btnYes;
        game.Tap(sure ? yes : box.btnYes);
        game.Run(.5f);
        Assert.Equal(sure, CurrencyManager.GetGem() != 1234);
        Assert.Equal(sure ? 0 : 1, DataLoginUtils.SyncLoginType);
    }

    [Fact]
    public void A_login_shows_the_player_and_closes_the_settings()
    {
        var setting = Open();
        DataLoginUtils.SyncFullName = "Ada";
        EventManager.Fire(new ProfileChangeEvent());
        Assert.Equal("Ada", setting.txtName.Text);
        // An event without a result is no successful login, so the window stays open; only the
        // accepted answer with a user id closes it.
        EventManager.Fire(new ServerLoginEvent());
        Assert.False(setting.IsClosing);
        var accepted = new APILoginResult();
        accepted.Parse("""{"status":"0","data":{"user_id":7}}""");
        EventManager.Fire(new ServerLoginEvent { result = accepted });
        Assert.True(setting.IsClosing);
    }
}
