/*
 * Covers the exchange of saved data through DataSyncUtils. ToJsonLite describes the changes since
 * the last push and ToJson everything; TakePush hands out such a payload, which stays open until
 * PushAccepted or PushFailed settles it. SaveData writes a pulled copy over the local one, and
 * IsServerDataHigher compares two copies without writing. All of them work on the store behind
 * DataManager and PlayerPrefsManager, which belongs to the current Stage, so a second Stage acts
 * as another device or a later run.
 */
using Newtonsoft.Json.Linq;

namespace Lobbyhop.Tests;

/// <summary>What goes to the server, what comes back, and whose copy is ahead.</summary>
public sealed class SyncTests : IDisposable
{
    /// <summary>
    /// The stage starts without content, so the constructor lists the two hotels that the tests
    /// use.
    /// </summary>
    readonly Stage stage = new(new StageOptions { Content = [] });

    public SyncTests() => TableManager.Instance.tableMap.datas =
        [new() { hotel_id = 1, region_id = 1 }, new() { hotel_id = 2, region_id = 1 }];

    public void Dispose() => stage.Dispose();

    static DataItemBase Data => DataManager.Get().common;

    /// <summary>
    /// In the expected texts "ch" holds changed values, "del" deleted keys, and "is_force" marks a
    /// map that was cleared. A later step on the same key undoes the earlier one: a change empties
    /// "del", a deletion empties "ch". A whole-number default is not sent though text and fraction
    /// defaults are. In the upgrade row 5, 3 and 1 are the id, level and claim_dv by position, so
    /// their order is part of the format.
    /// </summary>
    public static TheoryData<string, Action, string> Changes => new()
    {
        { "the last value counts", () => { Data.SetInt("a", 1); Data.SetInt("a", 2); }, """{"common_i":{"ch":{"a":2}}}""" },
        { "deleted after a change", () => { Data.SetInt("a", 1); DataUtils.DeleteIntSync(Data, "a"); }, """{"common_i":{"ch":{},"del":["a"]}}""" },
        { "changed after a deletion", () => { DataUtils.DeleteIntSync(Data, "a"); Data.SetInt("a", 1); }, """{"common_i":{"ch":{"a":1},"del":[]}}""" },
        { "a deleted fraction", () => DataUtils.DeleteFloatSync(Data, "a"), """{"common_f":{"del":["a"]}}""" },
        { "a deleted text", () => DataUtils.DeleteStringSync(Data, "a"), """{"common_s":{"del":["a"]}}""" },
        { "defaults: texts and fractions only", () => { Data.GetInt("a", 1); Data.GetString("b", "x"); Data.GetFloat("c", .5f); }, """{"common_s":{"ch":{"b":"x"}},"common_f":{"ch":{"c":0.5}}}""" },
        { "keys of the installation", () => { Data.SetString("country", "AT"); DataManager.Get().download.SetInt("x", 1); DataManager.Get().evtPopup.SetString("x", "y"); }, "{}" },
        { "cleared, nothing since", () => { Data.SetInt("a", 1); Data.ClearIntValues(); }, """{"common_i":{"ch":"{}","is_force":1}}""" },
        { "cleared, then changed", () => { Data.SetInt("a", 1); Data.ClearIntValues(); Data.SetInt("b", 2); }, """{"common_i":{"ch":{"b":2},"is_force":1}}""" },
        { "an upgrade is a row", () => DataManager.Get().GetDataUpgrade(2).SaveModel(new() { id = 5, level = 3, claim_dv = 1 }), """{"hot_2_upgr":{"ch":{"5":[5,3,null,1,0]}}}""" },
    };

    /// <summary>
    /// The rows hold delegates, which cannot be serialized as separate cases during discovery, so
    /// they are enumerated when the test runs. Each action then works on the stage that was made
    /// for its own case.
    /// </summary>
    [Theory]
    [MemberData(nameof(Changes), DisableDiscoveryEnumeration = true)]
    public void A_push_of_changes(string what, Action change, string expected)
    {
        change();
        var payload = JObject.Parse(DataSyncUtils.ToJsonLite());
        // Each value in the payload is itself a text with JSON in it. It is unpacked first so that
        // DeepEquals compares structure, where the order of properties does not matter.
        foreach (var entry in payload.Properties()) entry.Value = JObject.Parse((string)entry.Value!);
        Assert.True(JToken.DeepEquals(JObject.Parse(expected), payload), $"{what}: {payload}");
    }

    [Fact]
    public void A_full_push_can_be_pulled_on_another_device()
    {
        var data = DataManager.Get();
        data.common.SetInt("a", 1);
        data.GetDataHotel(2).Level = 7;
        data.GetDataUpgrade(2).SaveModel(new() { id = 5, level = 3, time_dv = "2026/01/01 10:00:00" });
        data.GetDataDeco(4).SetInt("score", 9);
        PlayerPrefsManager.SetInt("SyncUserId", 12);
        var pulled = new JObject();
        // A push wraps each map in an object with "ch", while a pull has the map directly under
        // its key, so the wrapper is taken off here.
        foreach (var entry in JObject.Parse(DataSyncUtils.ToJson()).Properties()) pulled[entry.Name] = entry.Value["ch"];
        // A user id in the pulled data must not replace the device's own, which is 34 at the end
        // and neither 12 nor 99.
        pulled["SyncUserId"] = "99";

        using var other = new Stage(new StageOptions { Content = [] });
        PlayerPrefsManager.SetInt("SyncUserId", 34);
        var before = DataManager.Get().GetDataHotel(2);
        before.Coins = 5;
        // An unreadable pull returns false, logs one error and leaves the local coins at 5.
        foreach (string unreadable in new[] { "no data", "null", "  " })
        {
            Assert.False(DataSyncUtils.SaveData(unreadable));
            Assert.Contains("SaveData", Assert.Single(LoggedErrors.Take()));
        }
        Assert.Equal(5, DataManager.Get().GetCoin(2));

        Assert.True(DataSyncUtils.SaveData(pulled.ToString()));
        // The variable still refers to the first device's manager, so it is fetched again. Coins
        // are now 0 and not 5: the pulled map of hotel 2 replaces the local one and is not merged
        // into it.
        data = DataManager.Get();
        Assert.Equal((1, 7, 0, 9), (data.common.GetInt("a"), data.GetHotelLevel(2), data.GetCoin(2), data.GetDataDeco(4).GetInt("score")));
        Assert.Equal("2026/01/01 10:00:00", data.GetDataUpgrade(2).GetModel(5).time_dv);
        Assert.Equal(34, DataLoginUtils.SyncUserId);
    }

    [Fact]
    public void A_change_stays_unsent_until_the_server_has_it()
    {
        Data.SetInt("a", 1);
        Data.ClearStringValues();
        var first = DataSyncUtils.TakePush()!;
        Assert.False(first.IsFull);
        // The open push already covers both changes, so there is nothing more to take, although
        // the server has not confirmed them.
        Assert.Null(DataSyncUtils.TakePush());
        Data.SetInt("b", 2);
        var second = DataSyncUtils.TakePush()!;
        // The clearing of the texts travels with the first push and is not repeated while that one
        // is open.
        Assert.DoesNotContain("is_force", second.Payload);

        // The older push fails before the newer one is accepted. That acceptance must not count
        // for the lost changes, so the third push is a full one and carries "is_force" for the
        // texts again.
        DataSyncUtils.PushFailed(first);
        DataSyncUtils.PushAccepted(second);
        var third = DataSyncUtils.TakePush()!;
        Assert.True(third.IsFull);
        Assert.Equal(1, (int)JObject.Parse(third.Payload)["common_s"]!["is_force"]!);
        // The flag in the store is 1 while a push is unconfirmed and returns to 0 once nothing is
        // open.
        Assert.Equal(1, PlayerPrefsManager.GetInt("sync_open"));

        DataSyncUtils.PushAccepted(third);
        Assert.Equal(0, PlayerPrefsManager.GetInt("sync_open"));
        Assert.Null(DataSyncUtils.TakePush());
    }

    [Fact]
    public void What_was_not_sent_before_a_kill_is_sent_after_it()
    {
        string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
        // Both stages use the same folder. The first ends without taking a push, as a killed game
        // would, and the second must then send everything.
        using (new Stage(new StageOptions { Content = [], DataFolder = folder })) Data.SetInt("a", 1);
        using (new Stage(new StageOptions { Content = [], DataFolder = folder })) Assert.True(DataSyncUtils.TakePush()!.IsFull);
        Directory.Delete(folder, recursive: true);
    }

    // Hotels 1 and 2 as "open level coins upgrades", a dash for one that was never seen, then gems.
    [Theory]
    [InlineData("1 5 0 0", "-", 0, "1 5 0 0", "-", 0, false, 1)]
    [InlineData("1 40 0 0", "1 5 80 0", 0, "1 40 0 0", "1 3 0 9", 0, true, 2)]
    [InlineData("1 40 0 0", "1 3 0 0", 0, "1 40 0 0", "1 5 0 0", 0, false, 2)]
    [InlineData("1 40 0 0", "1 0 0 0", 0, "1 40 0 9", "-", 0, true, 2)]
    [InlineData("1 40 0 0", "-", 99, "1 40 0 0", "1 0 0 0", 0, false, 2)]
    [InlineData("1 9 0 4", "-", 0, "1 9 0 3", "-", 0, true, 1)]
    [InlineData("1 9 0 0", "-", 99, "1 9 0 3", "-", 0, false, 1)]
    [InlineData("0 9 0 0", "-", 0, "0 4 0 0", "-", 0, true, 1)]
    [InlineData("1 9 0 0", "-", 10, "1 9 0 0", "-", 0, true, 1)]
    [InlineData("1 9 7 0", "-", 0, "1 9 3 0", "-", 0, true, 1)]
    public void Whose_copy_is_ahead(string server1, string server2, int serverGems, string here1, string here2, int hereGems,
        bool ahead, int hotel)
    {
        // The rows show what decides first. The newest unlocked hotel on either side comes before
        // gems and upgrades: with hotel 2 open only here, 99 gems on the server do not help. Then
        // comes the level in that hotel, where 5 beats 3 despite 9 local upgrades, then the
        // upgrades, where 3 beat 0 despite 99 gems. Gems or coins decide when the rest is equal,
        // and two equal copies mean that the server is not ahead.
        var server = new JObject { ["cr_i"] = $$"""{"pg":{{serverGems}}}""" };
        foreach (var (id, text) in new[] { (1, server1), (2, server2) })
        {
            // A hotel that the server never saw has no keys at all there, while the local side
            // below turns the dash into four zeros.
            if (text == "-") continue;
            string[] n = text.Split(' ');
            server[$"hot_{id}_i"] = $$"""{"unlock":{{n[0]}},"lvl":{{n[1]}},"pc":{{n[2]}}}""";
            // The server's upgrades use the positional row, with the level second, while the local
            // ones are saved as models. The comparison has to understand both.
            if (n[3] != "0") server[$"hot_{id}_upgr"] = $$"""{"1":[1,{{n[3]}},null,1]}""";
        }
        foreach (var (id, text) in new[] { (1, here1), (2, here2) })
        {
            int[] n = text.Replace("-", "0 0 0 0").Split(' ').Select(int.Parse).ToArray();
            var data = DataManager.Get().GetDataHotel(id);
            (data.UnLock, data.Level, data.Coins) = (n[0], n[1], n[2]);
            if (n[3] != 0) data.upgrade.SaveModel(new() { id = 1, level = n[3] });
        }
        DataManager.Get().currency.Gems = hereGems;
        // Whatever this first read may store is then already part of the snapshot and cannot look
        // like a write by the comparison.
        CurrencyManager.GetCoin(1);
        string[] stored = Stored();

        Assert.Equal(ahead, DataSyncUtils.IsServerDataHigher(server.ToString(), out var card));
        Assert.Equal((hotel, serverGems), (card!.hotelId, card.gem));
        // Comparing is only a question to the player's data: no key or text may differ afterwards.
        Assert.Equal(stored, Stored());
    }

    /// <summary>
    /// Sorted, so that the order in which the store lists its keys does not matter.
    /// </summary>
    string[] Stored() => stage.Preferences.Game.Keys.Select(k => k + PlayerPrefsManager.GetString(k)).Order().ToArray();
}
