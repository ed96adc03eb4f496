/*
 * Follows the two ways from the game to outside pages: the support desk behind the FAQ button and
 * the fan page, which both the settings and a popup of its own can open. The tests press the
 * buttons of popups in a German InterfaceGame, then read what the headless desk or device
 * recorded. xUnit builds a new instance for each test, so no clicks or stored likes carry over.
 */
using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

public sealed class SupportTests : IDisposable
{
    readonly InterfaceGame game = new(language: "de");

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_desk_is_installed_once_and_shows_its_answers_in_the_players_language_without_a_contact_form()
    {
        var desk = (HeadlessSupportDesk)game.Stage.Options.SupportDesk;
        var settings = game.Open<UISetting>(UIConstants.UISetting);
        // Two clicks tell installing from showing: the desk must record one install but two shown
        // pages.
        settings.btnFAQ.Click();
        settings.btnFAQ.Click();

        Assert.Equal(GameSettings.Current.supportDesk, Assert.Single(desk.Installs).Account);
        Assert.Equal([("de", false), ("de", false)], desk.Shown.Select(faq => (faq.Language, faq.Options.OffersContact)));
    }

    [Fact]
    public void Both_ways_lead_to_the_fan_page_but_only_the_popup_remembers_the_like()
    {
        game.Stage.Http.LocalServer = "http://127.0.0.1:5";
        var reports = Reports.Watch();
        game.Tap(game.Open<UISetting>(UIConstants.UISetting).btnFanpage);
        // The value is read between the two taps, so that the 1 found later can only come from the
        // popup.
        Assert.Equal(0, DataManager.Get().common.GetInt("like_fanpage"));

        var popup = game.Open<UIFanpage>(UIConstants.UIFanpage);
        game.Tap(popup.btnLikeUs);
        Assert.Equal((1, true), (DataManager.Get().common.GetInt("like_fanpage"), popup.IsClosing));
        Assert.Equal(Enumerable.Repeat("http://127.0.0.1:5/pages/fans", 2), ((HeadlessDevice)game.Stage.Device).Opened);
        Assert.Equal(2, reports.Count(report => report.Name == "ClickLikeFanpage"));
    }
}
