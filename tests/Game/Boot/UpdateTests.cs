/*
 * Checks the notice of a newer version and the thanks after an update, both of which open by
 * themselves on arriving at the map. The tests change the loaded tables and the stored last
 * version first and then call Arrive, because the choice of windows is made there. Calling
 * CanAutoPopupList afterwards repeats that choice, which shows whether a window comes again.
 */
namespace Lobbyhop.Tests;

/// <summary>What players hear of new versions.</summary>
public sealed class UpdateTests : IDisposable
{
    readonly MapGame game = new();
    static TableUpdateVersion Table => TableManager.Instance.tableUpdate;
    static DataCommon Common => DataManager.Get().common;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Versions are compared number by number: 1.5.100 is newer than the game and 1.5.9 is not.
    /// Compared as texts, 1.5.9 would come after 1.5.100.
    /// </summary>
    [Theory]
    [InlineData("1.5.9", 0, false, false)]
    [InlineData("1.5.100", 0, true, false)]
    [InlineData("1.5.100", 1, true, true)]
    public void A_newer_version_is_told_of_once_unless_it_is_needed(string version, int isForce, bool told, bool again)
    {
        (Table.update_data.version, Table.update_data.is_force) = (version, isForce);
        game.Arrive();
        Assert.Equal(told, MapGame.IsOpen(UIConstants.UIUpdateVersion));
        if (!told) return;
        game.Close(UIConstants.UIUpdateVersion);
        game.Map.CanAutoPopupList();
        Assert.Equal(again, MapGame.IsOpen(UIConstants.UIUpdateVersion));
    }

    [Fact]
    public void The_notice_comes_in_the_players_language()
    {
        // Comes before the arrival, as the window takes its texts when it opens.
        I18nManager.Instance.ChangeLanguage("German");
        Table.update_data.version = "99.0.0";
        game.Arrive();
        var notice = Table.update_data.translations["de"];
        var popup = game.Stage.Find<UpdateVersionController>()!;
        Assert.Equal((notice.title, notice.content), (popup.txtTitle.Text, popup.txtContent.Text));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("1.5.79", true)]
    public void Whoever_has_updated_is_thanked_once(string before, bool thanked)
    {
        // Makes the reward belong to the version that is running.
        Table.reward_update.version = GameUtils.AppVersion;
        Common.SetString("last_ver", before);
        int gems = CurrencyManager.GetGem();
        game.Arrive();
        Assert.Equal(thanked, MapGame.IsOpen(UIConstants.UIRewardUpdate));
        if (thanked)
        {
            game.Run(1);
            game.Click("btnClaim");
            Assert.Equal(gems + 10, CurrencyManager.GetGem());
            game.Run(2);
        }
        game.Map.CanAutoPopupList();
        Assert.False(MapGame.IsOpen(UIConstants.UIRewardUpdate));
        // The current version is stored even if no thanks were shown, so the next look finds no
        // update.
        Assert.Equal(GameUtils.AppVersion, Common.GetString("last_ver"));
    }

    [Fact]
    public void What_follows_the_thanks_keeps_its_numbers_on_the_top_bar()
    {
        Table.reward_update.version = GameUtils.AppVersion;
        Common.SetString("last_ver", "1.5.79");
        (MapGame.Hotel(1).Level, MapGame.Hotel(1).Coins) = (9, 5000);
        game.Arrive(GamePlay.GamePreviousState.Win);
        game.Run(1);
        game.Click("btnClaim");
        game.Run(2);
        // The upgrade window follows the thanks at once, and its arrangement of the top bar must
        // survive the closing of the first window.
        Assert.True(MapGame.IsOpen(UIConstants.UIUpgrade));
        Assert.False(TopBarManager.Instance.topBarController!.allBoostRoot.Node.Active);
    }
}
