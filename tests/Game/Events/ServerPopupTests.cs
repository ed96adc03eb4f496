/*
 * Tests popups that the server announces as records with conditions and whose layouts come in a
 * downloaded archive. The constructor writes such an archive into the game's data folder, one
 * layout for each entry of windows, so nothing has to be downloaded. Record builds an
 * announcement, Announce puts it into the server's reply and makes the manager fetch it, and Open
 * also starts the map's chain of popups and waits for the window. From there the tests press
 * buttons and follow the purchase, the reward and the popup that comes next.
 */
using System.IO.Compression;
using System.Text;
using Lobbyhop.Host.Device;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

public sealed class ServerPopupTests : IDisposable
{
    /// <summary>
    /// The tests rely on the game's clock lying between the two times.
    /// </summary>
    const string Address = "/popups/test", Past = "2026/01/01 00:00:00", Future = "2027/01/01 00:00:00";
    /// <summary>
    /// The attribute is in single quotes because its JSON contains double ones. Each purchase of
    /// such an offer gives 7 gems, so the totals below are multiples of 7.
    /// </summary>
    const string Gems = """<entry key="reward" value='[{"type":"Gem","number":7}]'/>""";
    const string Product = """<entry key="product_id" value="lobbyhop.gems.80"/>""";

    /// <summary>
    /// The key becomes the name of the layout in the archive and is what a record gives as
    /// bundle_name. Broken has a reward whose JSON stops in the middle, and Unknown asks for a
    /// popup that the game doesn't offer.
    /// </summary>
    static readonly Dictionary<string, string> windows = new()
    {
        ["Buy"] = Button("BUY_IAP", Product + Gems),
        ["Broken"] = Button("BUY_IAP", Product + """<entry key="reward" value="[{"/>"""),
        ["Page"] = Button("OPEN_URL", """<entry key="web_url" value="https://example.org/"/>"""),
        ["File"] = Button("OPEN_URL", """<entry key="web_url" value="file:///etc/passwd"/>"""),
        ["Known"] = Button("OPEN_POPUP", $"""<entry key="popup" value="{UIConstants.UILanguage}"/>"""),
        ["Unknown"] = Button("OPEN_POPUP", """<entry key="popup" value="Prefabs/UI/Level/World"/>"""),
        ["Packs"] = Pack(1) + Pack(2),
    };

    readonly WholeGame game = new(new() { Won = 2, Gems = 0 });
    /// <summary>
    /// Raised before use, so the first record of a test has id 1. Several tests expect ids by the
    /// order in which they create records.
    /// </summary>
    int lastId;

    public ServerPopupTests()
    {
        game.ClearMap();
        string folder = Directory.CreateDirectory(Path.Combine(game.DataFolder, "event_popups")).FullName;
        // The file is named after the hash of the address, which is how a record's asset_url leads
        // to it. The archive is complete only when it is disposed at the end of the constructor,
        // before a test can announce anything.
        using var pack = ZipFile.Open(Path.Combine(folder, Md5Utils.CreateMD5Hash(Address)), ZipArchiveMode.Create);
        foreach (var (name, content) in windows)
        {
            // Disposed at the end of each turn, as an archive being created allows only one open
            // entry at a time.
            using var layout = new StreamWriter(pack.CreateEntry($"layouts/EventPopups/{name}.xml").Open());
            layout.Write($"""
                <object size="1280,720">
                  <EventPopupController setting="DONT_SHOW" listEventPopupPackItems="{(name == "Packs" ? "content/*" : "")}"/>
                  <use layout="Common/Shade"/><use layout="Common/CloseButton" at="0,200"/><use layout="Events/DontShow" at="0,-200"/>
                  <object name="content">{content}</object>
                </object>
                """);
        }
    }

    public void Dispose() => game.Dispose();

    static EventPopupManager Manager => EventPopupManager.Instance;

    static string Button(string action, string entries) => $"""
        <use name="btnAction" layout="Common/Button">
          <EventPopupButton action="{action}"><actionData>{entries}</actionData></EventPopupButton>
        </use>
        """;

    /// <summary>
    /// The id also sets the position, 250 apart, so that the buttons of two packs don't cover each
    /// other.
    /// </summary>
    static string Pack(int id) => $"""
        <object name="pack{id}" at="{id * 250},0">
          <EventPopupPackItem pack_id="{id}"><actionData>{Product}{Gems}</actionData></EventPopupPackItem>
          <object name="availableRoot"><use name="btnBuy" layout="Common/Button"/></object><object name="purchasedRoot"/>
        </object>
        """;

    /// <param name="conditions">The members of the object, without its braces.</param>
    JObject Record(string conditions, string window = "Buy") => new()
    {
        ["id"] = ++lastId,
        ["asset_url"] = Address,
        ["bundle_name"] = window,
        ["show_condition"] = $"{{{conditions}}}",
    };

    /// <summary>
    /// Replaces the whole list that the server gives out; records of an earlier call are no longer
    /// in it. The short run lets the reply arrive.
    /// </summary>
    void Announce(params JObject[] records)
    {
        var reply = new JObject { ["status"] = "0", ["data"] = new JArray(records) };
        game.Server.Troubles["/api/event_popup_get"] = new() { Body = Encoding.UTF8.GetBytes(reply.ToString()) };
        Manager.FetchEventPopupData();
        game.Run(.1f);
    }

    EventPopupController Open(string window, string conditions = "")
    {
        Announce(Record(conditions, window));
        // Starts the chain as the map does, which chooses the popup by its conditions.
        MapController.Instance!.CanAutoPopupList();
        return game.WaitFor<EventPopupController>();
    }

    /// <summary>Returns the cell of a pack that is in the sale.</summary>
    IAPItem OpenShopOnSale(string end)
    {
        Open("Buy", $"iap_pack_sale_ids:[2,3],count_down:'{end}'");
        game.ClearMap();
        game.Open("UIShop");
        // The cell of pack 2 has to be on the screen before it can be looked up.
        ShopController.Instance!.bundleController.ShowMore();
        game.Run(2);
        return game.Stage.FindAll<IAPItem>().Single(cell => cell.data.id == 2);
    }

    /// <summary>In a story, + means chosen and - not chosen; at L a level starts, at H an hour passes, at D a day.</summary>
    [Fact]
    public void A_popup_is_chosen_when_its_conditions_say_so()
    {
        (string Conditions, string Story)[] cases =
        [
            ("", "+-L-"),
            ("unlock_hotel_id:1,unlock_lvl:3", "+"), ("unlock_hotel_id:1,unlock_lvl:4", "-"), ("unlock_hotel_id:3", "+"),
            ("ab_test:'control_group'", "+"), ("ab_test:'Control_Group'", "-"),
            ("purchase_spent_min:1", "+"), ("purchase_spent_min:1,purchase_spent_max:5", "-"),
            ($"target_contries_code:['{DataLoginUtils.PlayerCountryCode.ToLowerInvariant()}']", "+"),
            ("target_contries:['Atlantis']", "-"),
            ($"time_show_to:'{Future}'", "+"), ($"time_show_to:'{Past}'", "-"), ("time_show_to:'2027/13/01 00:00:00'", "-"),
            ("show_if_has_key:'k'", "-"), ("show_if_has_key:'k',show_if_event_id_expried:999", "+"),
            ("show_map_count:2", "-L-L+-L-L+"), ("show_map_count:2,show_map_count_first_open:1", "+-L-L+"),
            ("show_map_count_list:[1,3]", "-L+LL-L+LL-L+"), ("show_map_count_list:[]", "++"),
            ("show_limit_per_day:2", "++-D++-"), ("show_after_seconds:5400", "+-H-H+-"),
        ];
        // Each case gets a record with a new id, so what was counted for one doesn't reach the
        // next. With show_after_seconds 5400, one hour is 3600 and too short, and the second makes
        // 7200, hence "+-H-H+-". With show_map_count 2, each second level start brings the popup.
        foreach (var (conditions, story) in cases)
        {
            Announce(Record(conditions));
            // The steps run in the order of the story and change the manager's state. The result
            // has the story's own form, so a failure shows at which step the two part.
            Assert.Equal((conditions, story), (conditions, string.Concat(story.Select(Step))));
        }

        char Step(char sign)
        {
            // Steps that only move the game forward return their own sign and so match by
            // themselves. Asking is no mere query: a chosen popup counts as shown, which is why
            // "+-" can follow without anything in between.
            if (sign == 'L') Manager.IncreateMapCount(SCENE_NAME.GAMEPLAY);
            else if (sign is 'H' or 'D') game.Time.Advance(TimeSpan.FromHours(sign == 'H' ? 1 : 24));
            else return Manager.HasEventPopup() != null ? '+' : '-';
            return sign;
        }
    }

    [Fact]
    public void A_forced_popup_comes_first_and_of_the_others_the_last_is_opened_while_all_get_buttons()
    {
        var forced = Record("unlock_hotel_id:2,unlock_lvl:9");
        forced["force_view"] = 1;
        Announce(forced, Record($"count_down:'{Future}'"), Record($"count_down:'{Future}'"), Record($"count_down:'{Past}'"));
        // The forced record 1 comes first, then 4 as the last of the others, and then nothing, so
        // 2 and 3 are not opened by themselves.
        Assert.Equal([1, 4, null], new[] { Manager.HasEventPopup()?.id, Manager.HasEventPopup()?.id, Manager.HasEventPopup()?.id });
        // Buttons go to the records whose countdown still runs. Record 1 has none, and that of
        // record 4 is in the past.
        Assert.Equal([2, 3], Manager.GetListCanShowButton().Select(popup => popup.id));
    }

    [Fact]
    public void The_choice_not_to_see_a_popup_holds_for_the_chain_that_its_closing_restarts()
    {
        // The limit of 9 a day is far from reached, so only the player's choice can stop the
        // popup. The first closing brings it again as a new window; after the choice, closing
        // leaves nothing.
        var first = Open("Buy", "show_limit_per_day:9");
        game.Tap("btnClose");
        Assert.NotSame(first, game.WaitFor<EventPopupController>());
        game.Tap("btnSetting");
        game.Tap("btnClose");
        Assert.Empty(game.Popups);
    }

    [Fact]
    public void A_purchase_grants_its_reward_and_leads_to_the_popup_that_waits_for_it()
    {
        // The second record names id 1, the first record, which is still being shown to players.
        // So only the key set by the purchase can let it appear.
        Announce(
            Record($"set_key_action_success:'k',time_show_to:'{Future}'"),
            Record("show_if_has_key:'k',show_if_event_id_expried:1", "Page"));
        MapController.Instance!.CanAutoPopupList();
        game.WaitFor<EventPopupController>();
        game.Buy("btnAction");
        Assert.Equal(7, CurrencyManager.GetGem());
        game.TakeRewards();
        Assert.Equal("Page", game.WaitFor<EventPopupController>().popupName);
    }

    [Fact]
    public void A_window_of_packs_closes_when_the_last_one_is_bought()
    {
        var window = Open("Packs");
        game.Buy("pack1/btnBuy");
        game.TakeRewards();
        // After the first purchase its button is gone, but the window stays for the other pack.
        Assert.False(window.IsClosing || game.CanTap("pack1/btnBuy"));
        game.Buy("pack2/btnBuy");
        game.TakeRewards();
        Assert.Equal((true, 14), (window.IsClosing, CurrencyManager.GetGem()));
    }

    [Theory]
    [InlineData("Buy", "btnAction")]
    [InlineData("Packs", "pack1/btnBuy", "pack2/btnBuy")]
    public void An_offer_that_is_delivered_late_is_over_and_leads_to_the_popup_that_waits_for_it(string window, params string[] buttons)
    {
        Announce(Record("show_if_has_key:'k'", "Page"), Record("set_key_action_success:'k'", window));
        MapController.Instance!.CanAutoPopupList();
        game.WaitFor<EventPopupController>();
        // All packs but the last are bought in the ordinary way, so the late delivery is the one
        // that completes the offer.
        foreach (string button in buttons[..^1])
        {
            game.Buy(button);
            game.TakeRewards();
        }
        game.Tap(buttons[^1]);
        // Clicks the control itself, and the game is killed right after it, so the paid purchase
        // is left for the next start to deliver.
        game.Named("btnStoreBuy").Single().Get<Host.Interface.Button>()!.Click();
        game.Restart(killed: true);

        game.TakeRewards();
        // The popup that waits for the key appears, and each button has paid once: 7 gems for one,
        // 14 for two.
        Assert.Equal(("Page", 7 * buttons.Length), (game.WaitFor<EventPopupController>().popupName, CurrencyManager.GetGem()));
    }

    [Fact]
    public void A_sale_gives_one_free_pack_and_the_shops_badge_follows_purchases_in_the_small_offer()
    {
        // This cell stays in the open shop during all purchases, which are made in the small offer
        // above it.
        var inShop = OpenShopOnSale(Future);

        BuyInSmallOffer();
        Assert.Equal((170, true, "1/2"), (CurrencyManager.GetGem(), inShop.salex2Root.Active, inShop.txtCurrentBuyCount.Text));
        BuyInSmallOffer();
        // The second purchase fills the count of two and brings a free pack: 170 + 2 * 170. The
        // badge goes away with it, and the later purchases give 170 each, which makes 5 * 170
        // after four.
        Assert.Equal((3 * 170, false), (CurrencyManager.GetGem(), inShop.salex2Root.Active));
        BuyInSmallOffer();
        BuyInSmallOffer();
        Assert.Equal(5 * 170, CurrencyManager.GetGem());

        void BuyInSmallOffer()
        {
            UIUtils.OpenSmallIAP(100);
            game.WaitFor<IAPSmallController>();
            game.Tap(game.Stage.FindAll<IAPSmallItem>().Single(cell => cell.data?.id == 2).btnBuy);
            game.Tap("btnStoreBuy");
            game.TakeRewards();
            // Closes what lies above the shop but not the shop itself, whose cell is still being
            // watched.
            game.ClearUntil(() => game.Popups.Last() is ShopController, "the shop");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_free_pack_comes_also_when_the_sale_ends_while_the_store_asks(bool killed)
    {
        string end = DateTimeUtils.GetStringFormatExact(TimeUtils.StableServerTime.AddHours(1));
        var pack = OpenShopOnSale(end);
        game.Tap(pack.btnBuy);
        game.Tap("btnStoreBuy");
        game.TakeRewards();
        // The second purchase begins while the sale is on. The sale then ends with the store's
        // sheet still open.
        game.Tap(pack.btnBuy);
        game.Leave(TimeSpan.FromHours(2));
        game.Run(2);
        Assert.False(pack.salex2Root.Active);

        if (killed)
        {
            game.Named("btnStoreBuy").Single().Get<Host.Interface.Button>()!.Click();
            game.Restart(killed: true);
        }
        else
        {
            game.Tap("btnStoreBuy");
            game.TakeRewards();
            Assert.True(pack.salex2Root.Active);
        }
        game.TakeRewards();
        // What counts is that the purchase began during the sale: one pack from the first, and two
        // from the second, whether it is delivered at once or after the restart.
        Assert.Equal(3 * 170, CurrencyManager.GetGem());
    }

    [Fact]
    public void A_reward_that_cannot_be_read_is_not_sold()
    {
        Open("Broken");
        game.Tap("btnAction");
        // The store's sheet must not appear at all, as a player could otherwise pay for a reward
        // that can't be given.
        Assert.False(game.CanTap("btnStoreBuy"));
        Assert.Empty(game.Popups);
        Assert.StartsWith("parse gift exception : ", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void A_downloaded_button_opens_only_web_pages_and_the_games_own_popups()
    {
        // The second value is the popup that remains after the tap: none for a web page, the
        // language window for a known name, and the downloaded window itself when its action is
        // refused.
        foreach (var (window, left) in new[] { ("Page", null), ("Known", "UILanguage"), ("Unknown", "Unknown") })
        {
            Open(window);
            game.Tap("btnAction");
            // Only the last part of the name is compared. SingleOrDefault also fails the test if
            // more than one popup is open.
            Assert.Equal(left, game.Popups.SingleOrDefault()?.popupName.Split('/')[^1]);
            game.ClearMap();
        }
        Open("File");
        game.Tap("btnAction");
        // The device recorded the web page alone, so the button with the file address, pressed
        // last, has opened nothing.
        Assert.Equal(["https://example.org/"], ((HeadlessDevice)game.Stage.Device).Opened);
    }
}
