/*
 * Checks how BundleGamePlayManager fetches hotel packages, in a ServedGame whose stage has to be
 * played on until a download ends. Start fills the tables and opens the packs that are stored; it
 * runs before each test and again after each Restart. IsHere looks at hotel 2 from both sides, the
 * manager's record and the layouts and pictures the stage can find, so a package that is recorded
 * but not opened does not pass.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Hotels that do not come with the game, from the very packages that the build makes.</summary>
public sealed class HotelPackageTests : IDisposable
{
    readonly ServedGame game = new();

    public HotelPackageTests() => Start();

    public void Dispose() => game.Dispose();

    Stage Stage => game.Stage;

    static void Start()
    {
        TableManager.Instance.Init();
        DownloadedPacks.Open();
    }

    /// <summary>
    /// Start has to follow game.Restart, since the restarted game needs its tables and stored packs
    /// set up again.
    /// </summary>
    void Restart(Action? whileClosed = null)
    {
        game.Restart(whileClosed);
        Start();
    }

    bool IsHere => BundleGamePlayManager.IsDownloaded(2) && Stage.Layouts.Has("Maps/map2") && Stage.Pictures.Has("maps/2/land");

    [Fact]
    public void The_next_hotel_comes_in_time_and_stays()
    {
        Assert.False(IsHere);
        // Hotel 2 is fetched ahead of need: hotel 1 at level 19 starts nothing, at level 20 it
        // starts the download.
        DataManager.Get().GetDataHotel(1).Level = 19;
        BundleGamePlayManager.CheckAutoDownLoad();
        Assert.False(BundleGamePlayManager.IsDownloadingBundle(2));

        DataManager.Get().GetDataHotel(1).Level = 20;
        BundleGamePlayManager.CheckAutoDownLoad();
        Stage.PlayUntil(() => !BundleGamePlayManager.IsDownloadingBundle(2));
        Assert.True(IsHere);
        Restart();
        Assert.True(IsHere);

        // Single also demands that exactly one hotel2.pack is stored. Once it is damaged, the next
        // start counts the hotel as absent, and the same check fetches it again with the level
        // unchanged.
        Restart(() => File.WriteAllText(Directory.GetFiles(game.DataFolder, "hotel2.pack", SearchOption.AllDirectories).Single(),
            "damaged"));
        Assert.False(IsHere);
        BundleGamePlayManager.CheckAutoDownLoad();
        Stage.PlayUntil(() => !BundleGamePlayManager.IsDownloadingBundle(2));
        Assert.True(IsHere);
        Assert.Contains("hotel2.pack is damaged", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void Everyone_who_asks_for_a_hotel_under_way_is_answered()
    {
        int answers = 0;
        // Both requests are made before the stage plays on, so the second meets a download under
        // way and its onDone has to be kept too.
        for (int i = 0; i < 2; i++) BundleGamePlayManager.Download(BundleGamePlayManager.GetModelDownload(2)!, onDone: () => answers++);
        Stage.PlayUntil(() => !BundleGamePlayManager.IsDownloadingBundle(2));
        Assert.Equal(2, answers);
    }

    [Fact]
    public void An_update_is_used_as_soon_as_it_has_arrived()
    {
        bool ended = false;
        BundleGamePlayManager.Update([BundleGamePlayManager.GetModelDownload(2)!], onEnd: () => ended = true);
        Stage.PlayUntil(() => ended);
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
        // The table's own row is changed, and the check reads it from there. With nothing stored,
        // hotel 1 is forced at 10507001 but not at 10507000, while hotel 2 is left alone even at
        // 10507001.
        BundleGamePlayManager.GetModelDownload(hotel)!.require_version = required;
        DataManager.Get().download.SetInt(APIManager.KeyOf(hotel), stored);
        Assert.Equal(forced, BundleGamePlayManager.CheckHasBundleForceUpdate().Exists(r => r.hotel_id == hotel));
    }
}
