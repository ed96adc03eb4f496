/*
 * Tests PopupManager and the windows it opens: the order of callbacks, what lies over what, names,
 * closing, event packs, message boxes and the busy sign. Callbacks write into the list heard,
 * which then shows both what was called and in which order. Opening and closing take time, so the
 * tests let the game run about half a second before they look at the result. A popup is found
 * under its name plus an optional suffix, and several tests turn on what happens when two share
 * one name.
 */
using System.IO.Compression;
using Lobbyhop.Host.Interface;

namespace Lobbyhop.Tests;

public sealed class PopupTests : IDisposable
{
    readonly InterfaceGame game = new();
    readonly List<string> heard = [];

    public void Dispose() => game.Dispose();

    static PopupManager Popups => PopupManager.Instance;
    /// <summary>
    /// Makes a callback that only notes its word, so a missing, doubled or misplaced call shows up
    /// in heard.
    /// </summary>
    Action Say(string what) => () => heard.Add(what);

    [Fact]
    public void A_popup_is_shown_before_it_counts_as_open_and_lets_its_opener_go_on_when_it_is_gone()
    {
        // The load callback runs within OpenPopup, when the node is already active but the popup
        // does not yet count as open.
        Popups.OpenPopup(UIConstants.UIComingSoon, popup =>
        {
            heard.Add($"loaded {popup.Node.ActiveInTree} {Popups.IsActivePopup(UIConstants.UIComingSoon)}");
        }, showCallBack: Say("shown"), hideCallBack: () => heard.Add($"closed {Popups.IsNoActivePopup()}"));
        var soon = (UIComingSoon)Popups.GetActivePopup(UIConstants.UIComingSoon)!;
        // This tap comes while the popup is still opening and must be ignored; otherwise closed
        // would be heard without shown.
        game.Tap(soon.btnClose!);
        Assert.Equal(["loaded True False"], heard);
        game.Run(.5f);
        game.Tap(soon.btnClose!);
        // The popup is already closing from the tap before, so btnOk must not bring a second
        // closed. When that callback runs, the popup is no longer counted, hence True.
        game.Tap(soon.btnOk);
        game.Run(.5f);
        Assert.Equal(["loaded True False", "shown", "closed True"], heard);
        Assert.Empty(LoggedErrors.Take());
    }

    [Fact]
    public void Whatever_is_shown_later_lies_over_what_was_shown_before()
    {
        var first = game.Open<MsgBoxController>(UIConstants.UIMsgBox, new MessageBoxData());
        var second = game.Open<UIComingSoon>(UIConstants.UIComingSoon);
        // Showing the bar lifts it over both popups, and UpdateTopBarConfig puts it back to order
        // 1.
        TopBarManager.Instance.ShowTopBarGem();
        Assert.True(first.Node.Order < second.Node.Order);
        Assert.True(second.Node.Order < game.Bar.Node.Order);
        TopBarManager.Instance.UpdateTopBarConfig();
        Assert.Equal(1, game.Bar.Node.Order);
    }

    [Fact]
    public void A_popup_that_closes_leaves_another_one_of_its_name_alone()
    {
        // The yes callback opens another message box while this one is still closing, so for a
        // moment both have the same name.
        var first = game.Open<MsgBoxController>(UIConstants.UIMsgBox,
            new MessageBoxData { yesText = "OK", chooseYes = () => UIUtils.NoInternetConnection() });
        game.Tap(first.btnYes);
        game.Run(.6f);
        var second = Popups.GetActivePopup(UIConstants.UIMsgBox)!;
        // When the first is finally gone it must not take the second with it or remove the
        // second's entry.
        Assert.Equal((false, true), (first.Alive, second.Alive));
        Popups.OpenPopup(UIConstants.UIMsgBox, args: new MessageBoxData(), suffixName: "other");
        // Released without the usual closing; its name must be free afterwards, while the box with
        // a suffix keeps its own entry.
        second.Release();
        Assert.Equal((false, true), (Popups.IsActivePopup(UIConstants.UIMsgBox), Popups.IsActivePopup(UIConstants.UIMsgBox + "other")));
    }

    [Fact]
    public void Closing_all_takes_those_too_that_lost_their_name_and_tells_nobody()
    {
        // A name leads to one popup only, so after three openings two boxes can no longer be found
        // by name and have to be closed by other means.
        for (int i = 0; i < 3; i++) Popups.OpenPopup(UIConstants.UIMsgBox, args: new MessageBoxData(), hideCallBack: Say("closed"));
        game.Run(.6f);
        Popups.CloseAllPopups();
        game.Run(.6f);
        // CloseAllPopups skips the hide callbacks, so an opener cannot go on, or open something
        // new, while everything is being cleared.
        Assert.Empty(heard);
        Assert.Equal(["UITopBar"], game.Canvas.Children.Select(c => c.Name));

        // As logging out does.
        var box = game.Open<MsgBoxController>(UIConstants.UIMsgBox,
            new MessageBoxData { yesText = "OK", chooseYes = Popups.CloseAllPopups }, closed: Say("closed"));
        game.Tap(box.btnYes);
        game.Run(.6f);
        Assert.Empty(heard.Concat(LoggedErrors.Take()));
    }

    [Fact]
    public void A_name_without_a_layout_opens_nothing_and_calls_nobody()
    {
        // Neither the load callback nor the hide callback may run, so a caller cannot count on
        // being told of a failure; only the log names the path.
        Popups.OpenPopup("Prefabs/UI/Map/UINowhere", _ => heard.Add("loaded"), hideCallBack: Say("closed"));
        Popups.OpenPopup("Common/Button", _ => heard.Add("loaded"));
        Assert.Empty(heard);
        Assert.True(Popups.IsNoActivePopup());
        Assert.Contains("LoadPopup : Prefabs/UI/Map/UINowhere NULL", LoggedErrors.Take());
    }

    [Fact]
    public void A_popup_of_the_server_opens_from_its_own_pack_under_its_own_name()
    {
        var autumn = new EventPopupData { asset_url = "/popups/autumn", bundle_name = "Autumn" };
        // The pack is not in the data folder yet, so nothing opens.
        Popups.OpenPopup("", evtPopup: autumn);
        Assert.True(Popups.IsNoActivePopup());

        // The pack is looked up in event_popups under the MD5 hash of its asset_url, and the
        // layout inside it by bundle_name.
        string folder = Directory.CreateDirectory(Path.Combine(game.DataFolder, "event_popups")).FullName;
        // The writer is closed before the archive and both before the next call, so the pack is
        // complete when it is read.
        using (var pack = ZipFile.Open(Path.Combine(folder, Md5Utils.CreateMD5Hash(autumn.asset_url)), ZipArchiveMode.Create))
        using (var layout = new StreamWriter(pack.CreateEntry("layouts/EventPopups/Autumn.xml").Open()))
            layout.Write("<object><UIComingSoon btnOk='ok'/><button name='ok'/></object>");
        Popups.OpenPopup("", evtPopup: autumn);
        // The name passed in was empty, so the popup is registered under the bundle's name.
        Assert.True(Popups.IsActivePopup("Autumn"));
        Assert.Empty(LoggedErrors.Take());
    }

    /// <summary>
    /// The flag tells whether the choice closes the box. Only no leaves it open, because the test
    /// sets closeAfterChooseNo to false.
    /// </summary>
    public static TheoryData<Func<MsgBoxController, Button>, string, bool> Choices() => new()
    {
        { box => box.btnYes, "yes", true },
        { box => box.btnNo, "no", false },
        { box => box.btnClose!, "close", true },
        { box => box.btnOutSide!, "outside", true },
    };

    /// <summary>
    /// The rows hold delegates, which xUnit cannot serialize, so they are listed only when the test
    /// runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Choices), DisableDiscoveryEnumeration = true)]
    public void Each_way_out_of_a_message_box_answers_once_however_fast_one_taps(Func<MsgBoxController, Button> button, string answer,
        bool closes)
    {
        var box = game.Open<MsgBoxController>(UIConstants.UIMsgBox, new MessageBoxData
        {
            title = "notice",
            message = "no_internet",
            yesText = "OK",
            noText = "OK",
            closeAfterChooseNo = false,
            chooseYes = Say("yes"),
            chooseNo = Say("no"),
            chooseClose = Say("close"),
            chooseOutside = Say("outside"),
        });
        // The outside button lies behind the panel, so it is tapped near a corner of the view,
        // where the panel does not cover it.
        var at = button(box) == box.btnOutSide ? new Vector2(-600, -300) : (Vector2?)null;
        for (int i = 0; i < 3; i++)
            if (at is { } side) game.Tap(side);
            else game.Tap(button(box));
        game.Run(.5f);
        // Three quick taps give one answer if the first closes the box, but three if the box stays
        // open.
        Assert.Equal(closes ? [answer] : [answer, answer, answer], heard);
        Assert.Equal(!closes, box.Alive);
    }

    [Fact]
    public void A_click_on_the_title_where_it_juts_out_of_the_panel_leaves_the_popup_open()
    {
        var box = game.Open<MsgBoxController>(UIConstants.UIMsgBox, new MessageBoxData { title = "notice" });
        // The point lies on the ribbon beyond the panel's edge, where a tap could fall through to
        // the outside button and close the box.
        game.Tap(game.Stage.PlaceOf(box.Node.Find("ribbon")!) + new Vector2(0, 35));
        Assert.False(box.IsClosing);
    }

    [Fact]
    public void A_message_box_shows_only_what_it_was_given()
    {
        var box = game.Open<MsgBoxController>(UIConstants.UIMsgBox, new MessageBoxData
        {
            title = "notice",
            message = "loading",
            msgI18n_params = new() { ["NUM"] = "7" },
            yesText = "OK",
            hideCloseBtn = true,
            hideOutSideBtn = true,
            uiTopLayer = true,
            chooseOutside = Say("outside"),
        });
        // NUM fills the place in the translated text, giving Loading 7%. The no button is hidden
        // because noText was not given, the close button because of hideCloseBtn.
        Assert.Equal(("Loading 7%", true, false, false),
            (box.txtMessage.Text, box.btnYes.Node.Active, box.btnNo.Node.Active, box.btnClose!.Node.Active));
        // uiTopLayer moves the box to the layer UITop with order 200.
        Assert.Equal((Layer.UITop, 200), (box.Node.Layer, box.Node.Order));
        // With hideOutSideBtn a tap beside the panel does nothing, even though chooseOutside was
        // given.
        game.Tap(new Vector2(-600, -300));
        game.Run(.5f);
        Assert.Empty(heard);
        Assert.True(box.Alive);
    }

    [Fact]
    public void The_busy_sign_gives_up_after_its_time_unless_it_was_hidden()
    {
        UIUtils.ShowLoadIndicator(1, Say("ad"), "ad");
        UIUtils.ShowLoadIndicator(1, Say("server"), "server");
        game.Run(.5f);
        // Hidden after half of its second, so its callback must not come. The suffix keeps the two
        // signs apart, and the other one still runs out after 1 second.
        UIUtils.HideLoadIndicator("ad");
        game.Run(1);
        Assert.Equal(["server"], heard);
        Assert.True(Popups.IsNoActivePopup());
    }
}
