/*
 * Checks how DataItemBase keeps named values and writes them to PlayerPrefsManager as JSON texts:
 * whole numbers under its key plus "_i", fractions under "_f", objects under the bare key. The
 * tests set or read a value and then look at the stored text too, because both must agree. The
 * last test goes through DataManager and changes the stored texts behind objects that are already
 * in use.
 */
namespace Lobbyhop.Tests;

public sealed class SavedDataTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose()
    {
        stage.Dispose();
    }

    [Fact]
    public void Defaults_are_stored_on_first_read()
    {
        var data = new DataItemBase("k");
        // Nothing is stored by a read that names no default, so "k_i" is still empty afterwards.
        Assert.Equal((0, 0f, ""), (data.GetInt("x"), data.GetFloat("x"), data.GetString("x")));
        Assert.Equal("", PlayerPrefsManager.GetString("k_i"));

        Assert.Equal((5, .5f, "a"), (data.GetInt("x", 5), data.GetFloat("x", .5f), data.GetString("x", "a")));
        Assert.Equal("""{"x":5}""", PlayerPrefsManager.GetString("k_i"));
        Assert.Equal("""{"x":0.5}""", PlayerPrefsManager.GetString("k_f"));
        // Once stored, the first default wins: the new object reads 5 from the text and ignores
        // its own default of 6.
        Assert.Equal((5, .5f, "a"), (new DataItemBase("k").GetInt("x", 6), data.GetFloat("x", 6), data.GetString("x", "b")));
    }

    [Fact]
    public void Objects_join_those_that_were_stored_earlier()
    {
        PlayerPrefsManager.SetString("k", """{"old":[1,2]}""");
        var data = new DataItemBase();
        data.SetStorageKey("k");
        // SetObject comes before Load, so writing "new" must already take in the stored "old"
        // instead of replacing the whole text.
        data.SetObject("new", new UnlockData(1, 2, 3));
        data.Load();
        Assert.Equal([1, 2], data.GetObject<int[]>("old")!);
        Assert.Equal(3, data.GetObject<UnlockData>("new")!.level);
        Assert.Null(data.GetObject<UnlockData>("missing"));
    }

    [Fact]
    public void Each_map_is_cleared_by_itself_and_the_store_as_a_whole()
    {
        var data = new DataItemBase("k");
        data.SetInt("a", 1);
        data.SetFloat("a", .5f);
        data.SetObject("a", 7);

        data.ClearFloatValues();
        Assert.Equal((1, 0f, 7), (data.GetInt("a"), data.GetFloat("a"), data.GetObject<int>("a")));
        data.ClearObjectValues();
        Assert.Equal((1, 0), (data.GetInt("a"), data.GetObject<int>("a")));
        Assert.Equal(("", ""), (PlayerPrefsManager.GetString("k_f"), PlayerPrefsManager.GetString("k")));

        DataUtils.DeleteAll();
        Assert.False(DataUtils.HasKey("k_i"));
    }

    [Fact]
    public void A_text_that_cannot_be_read_is_put_aside_before_it_is_overwritten()
    {
        PlayerPrefsManager.SetString("k_i", "{broken");
        var data = new DataItemBase("k");
        data.SetInt("a", 1);
        Assert.Contains("k_i", Assert.Single(LoggedErrors.Take()));
        Assert.Equal("""{"a":1}""", PlayerPrefsManager.GetString("k_i"));
        // The unreadable text survives under "bad_" plus its key, in the device's preferences.
        Assert.Equal("{broken", stage.Preferences.Device.GetString("bad_k_i"));
    }

    [Fact]
    public void After_a_reload_nobody_writes_old_values_over_new_ones()
    {
        var hotel = DataManager.Get().GetDataHotel(7);
        hotel.Level = 3;
        DataManager.Get().SetLevelStage(4, 2);
        hotel.upgrade.SaveModel(new UpgradeModel { id = 1, level = 2 });
        PlayerPrefsManager.SetString("lvl_i", """{"4":6}""");
        PlayerPrefsManager.SetString("hot_7_i", """{"lvl":9}""");
        PlayerPrefsManager.SetString("hot_7_upgr", """{"1":{"id":1,"level":5}}""");
        DataManager.Get().ReloadAll();

        // The hotel object dates from before the reload. Its write must add 10 coins to the new
        // texts and leave level 9 alone, not bring back its old level 3.
        hotel.Coins += 10;
        Assert.Equal((9, 10), (DataManager.Get().GetHotelLevel(7), DataManager.Get().GetCoin(7)));
        Assert.Equal((5, 6), (hotel.upgrade.CountAllUpgrade(), DataManager.Get().GetLevelStage(4)));
        Assert.NotSame(hotel, DataManager.Get().GetDataHotel(7));
    }
}
