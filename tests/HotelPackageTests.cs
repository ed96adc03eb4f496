/*
 * Downloads a hotel package from a local server into a temporary data folder and checks when that
 * happens, whether the hotel survives a restart and what follows when its file is damaged. Start
 * builds a stage on the folder, points it at the server and opens the packs already there; Restart
 * disposes the old stage first. The folder and the server outlive each stage, so whatever a new
 * stage finds comes from disk.
 */
using GamePlay;
using Lobbyhop.LocalServices;

/// <summary>Hotels that do not come with the game, from the very packages that the build makes.</summary>
public sealed class HotelPackageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lobbyhop").FullName;
    readonly LocalServer server = new(new());
    Stage stage;

    public HotelPackageTests() => stage = Start();

    Stage Start()
    {
        var game = new Stage(new StageOptions { DataFolder = folder });
        game.Http.LocalServer = server.Address;
        TableManager.Instance.Init();
        DownloadedPacks.Open();
        return game;
    }

    void Restart()
    {
        stage.Dispose();
        stage = Start();
    }

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Demands the download record, the layout and the picture together, so a record without usable
    /// content does not count.
    /// </summary>
    bool IsHere => BundleGamePlayManager.IsDownloaded(2) && stage.Layouts.Has("Maps/map2") && stage.Pictures.Has("maps/2/land");

    [Fact]
    public void The_next_hotel_comes_in_time_and_stays()
    {
        Assert.False(IsHere);
        // Level 19 of hotel 1 is just short of the limit and level 20 reaches it, so these two
        // steps pin down where the download begins.
        DataManager.Get().GetDataHotel(1).Level = 19;
        BundleGamePlayManager.CheckAutoDownLoad();
        Assert.False(BundleGamePlayManager.IsDownloadingBundle(2));

        DataManager.Get().GetDataHotel(1).Level = 20;
        BundleGamePlayManager.CheckAutoDownLoad();
        stage.PlayUntil(() => !BundleGamePlayManager.IsDownloadingBundle(2));
        Assert.True(IsHere);
        Restart();
        Assert.True(IsHere);

        // The stage is disposed before the pack is overwritten, and the next start must notice the
        // damage: the hotel counts as missing and can be fetched again.
        stage.Dispose();
        File.WriteAllText(Directory.GetFiles(folder, "hotel2.pack", SearchOption.AllDirectories).Single(), "damaged");
        stage = Start();
        Assert.False(IsHere);
        BundleGamePlayManager.CheckAutoDownLoad();
        stage.PlayUntil(() => !BundleGamePlayManager.IsDownloadingBundle(2));
        Assert.True(IsHere);
    }

    // What is stored, what the table asks for, and whether that is fetched at the next start.
    [Theory]
    [InlineData(1, 0, 10507000, false)]
    [InlineData(1, 0, 10507001, true)]
    [InlineData(1, 10507001, 10507001, false)]
    [InlineData(1, 10507000, 10507001, true)]
    [InlineData(2, 0, 10507001, false)]
    [InlineData(2, 1, 2, true)]
    [InlineData(2, 2, 2, false)]
    public void Which_packages_a_player_must_have(int hotel, int stored, int required, bool forced)
    {
        // Hotel 1 is forced when the stored version is below the required one and that is above
        // 10507000. Hotel 2 is forced only if some version is stored: 1 against 2 is, 0 against
        // 10507001 is not.
        BundleGamePlayManager.GetModelDownload(hotel)!.require_version = required;
        DataManager.Get().download.SetInt(APIManager.KeyOf(hotel), stored);
        Assert.Equal(forced, BundleGamePlayManager.CheckHasBundleForceUpdate().Exists(r => r.hotel_id == hotel));
    }
}
