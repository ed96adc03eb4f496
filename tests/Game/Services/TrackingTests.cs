/*
 * Checks how TrackingPermissionManager asks for consent and what it reports, first on a bare Stage
 * with a local consent form, then through the popups themselves. A request puts up an interlude, a
 * click on one of its buttons settles the status, and a later request must not ask again.
 */
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Interface;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public class TrackingTests
{
    [Theory]
    [InlineData("btnConsent", TrackingStatus.Authorized, 1)]
    [InlineData("btnNoConsent", TrackingStatus.Denied, 2)]
    public void The_system_asks_once_and_every_request_without_permission_is_reported(string answer, TrackingStatus status, int reported)
    {
        // The stage comes first and the tables are loaded on it before the manager is asked for
        // anything.
        using var stage = new Stage(new StageOptions { ConsentForm = new LocalConsentForm() });
        TableManager.Instance.Init();
        var reports = Reports.Watch();
        TrackingPermissionManager.Instance.ShowPopupRequest();
        Assert.Equal((true, false), (stage.Interlude!.Find("txtTracking")!.Active, stage.Interlude.Find("txtConsent")!.Active));
        stage.Interlude.Find(answer)!.Get<Button>()!.Click();
        stage.Frame(.01);
        // The second request decides the count: once authorized it adds no report, so 1 remains,
        // while after a denial it is reported too, which makes 2.
        TrackingPermissionManager.Instance.ShowPopupRequest();

        Assert.Null(stage.Interlude);
        // CanRequestAds stays false in both cases, because answering about tracking does not
        // answer the form's question about ads.
        Assert.Equal((status, false), (stage.Options.ConsentForm.Tracking, stage.Options.ConsentForm.CanRequestAds));
        Assert.Equal(reported, reports.Count(report => report.Name == "UITrackingRequest_Call"));
        var manager = TrackingPermissionManager.Instance;
        Assert.False(manager.CheckNeedShowPopupRequest() || manager.CheckNeedShowPopupRequestConfig(level: 10));
    }

    [Theory]
    [InlineData(UIConstants.UITrackingRequest, "btnOk")]
    [InlineData(UIConstants.UITrackingRequestConfig, "btnNotNow")]
    [InlineData(UIConstants.UITrackingRequestConfig, "btnGotoSetting")]
    public void Each_button_closes_its_popup(string name, string button)
    {
        using var game = new InterfaceGame();
        game.Tap(game.Open<UIPopup>(name).Node.Find(button)!.Get<Button>()!);
        game.Run(1);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
    }
}
