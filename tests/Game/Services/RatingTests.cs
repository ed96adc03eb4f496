/*
 * Checks when a player is thanked, asked for a rating, and left alone. Win records a won level and
 * Arrive brings the player to the map, where the dialogs open. UIRewardRate gives the thanks with
 * a few gems, and UIRate follows it with the question. The stored claim_rate and show_rate values
 * carry the state from one arrival to the next.
 */
using GamePlay;
using Lobbyhop.Host.Device;

namespace Lobbyhop.Tests;

public sealed class RatingTests : IDisposable
{
    readonly MapGame game = new(level: 12);

    public RatingTests() => TableManager.Instance.tableGlobal.unlockRate.level = 27;

    public void Dispose() => game.Dispose();

    static int Asked => DataManager.Get().common.GetInt("show_rate");

    static void Win(int level)
    {
        LevelManager.OnGameWin(1, 1, level);
        StarGiftManager.needPlayAnim = false;
    }

    [Fact]
    public void Players_who_have_got_far_are_thanked_and_asked_and_asked_again_after_more_wins()
    {
        DataManager.Get().common.SetInt("claim_rate", 0);
        game.Arrive();
        // Level 12 is too early for the threshold of 27 set in the constructor; winning level 26
        // reaches it.
        Assert.False(MapGame.IsOpen(UIConstants.UIRewardRate));

        int gems = CurrencyManager.GetGem();
        Win(26);
        game.Arrive();
        game.Click("btnClaim");
        // The second click must not pay again: the gems rise by 5 in all.
        game.Click("btnClaim");
        game.Run(2);
        Assert.Equal(gems + 5, CurrencyManager.GetGem());
        Assert.True(MapGame.IsOpen(UIConstants.UIRate));
        game.Close(UIConstants.UIRate);

        for (int level = 27; level <= 29; level++) Win(level);
        game.Arrive();
        // Three wins after the first question are too few, and the fourth brings it back.
        // show_rate is still 0 here, so the question that followed the thanks was not counted.
        Assert.Equal((false, 0), (MapGame.IsOpen(UIConstants.UIRate), Asked));
        Win(30);
        game.Arrive();
        Assert.Equal((true, 1), (MapGame.IsOpen(UIConstants.UIRate), Asked));

        // The rating page is opened under this address, so it has to be set before the click.
        game.Stage.Http.LocalServer = "http://127.0.0.1:5";
        game.Click("btnRate");
        Assert.Equal(["http://127.0.0.1:5/pages/rate"], ((HeadlessDevice)game.Stage.Device).Opened);
        // Once the player has gone to rate, even 22 further wins do not bring the question back.
        for (int level = 18; level <= 39; level++) Win(level);
        game.Arrive();
        Assert.False(MapGame.IsOpen(UIConstants.UIRate));
    }

    [Fact]
    public void Feedback_goes_by_mail_and_a_player_who_has_rated_is_thanked_but_not_asked_again()
    {
        DataManager.Get().common.SetInt("claim_rate", 0);
        Win(26);
        game.Arrive();
        game.Close(UIConstants.UIRewardRate);
        game.Run(.5f);
        game.Click("btnLater");
        string mail = Assert.Single(((HeadlessDevice)game.Stage.Device).Opened);
        Assert.Contains("?subject=Feedback%20Rate%20Lobbyhop&", mail);
        // The body of a mail link is percent-encoded, so it is decoded before the level is looked
        // for.
        Assert.Contains("[Current Level: ]26", Uri.UnescapeDataString(mail));

        // Marks the player as having rated. The thanks still come on the next arrival, but closing
        // them no longer leads to the question.
        UISupport.SetKeyRate();
        game.Arrive();
        game.Close(UIConstants.UIRewardRate);
        Assert.False(MapGame.IsOpen(UIConstants.UIRate));
    }
}
