/*
 * Checks how the game judges its connection and what it tells callers and players about it.
 * Troubles at the server stand for a bad network, while InternetManager.Offline is the switch that
 * takes the game offline. The tests watch the state event, the failure callback of a request, and
 * the message box over a hotel card.
 */
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

public sealed class NetworkStateTests
{
    [Fact]
    public void A_silent_server_is_probed_until_it_answers_itself_and_only_the_switch_takes_the_game_offline()
    {
        using var game = new WholeGame(new() { Won = 2 });
        game.ClearMap();
        var heard = new List<(NetworkState, bool)>();
        // Records HasInternet at the moment of each event, since its value later would not show
        // what a listener sees.
        InternetManager.Instance.onNetWorkStateEvent += state => heard.Add((state, GameUtils.HasInternet()));

        CurrencyManager.SetGem(5);
        foreach (var trouble in new[] { Trouble.Offline, new() { Body = """{"portal":"Please log in"}"""u8.ToArray() }, null })
        {
            game.Server.Troubles["/api"] = trouble;
            // Counted after the trouble is set, so the loop goes on only when a further state has
            // been reported.
            int before = heard.Count;
            game.WaitUntil(() => heard.Count > before);
        }
        InternetManager.Instance.Offline = true;
        // An unreachable server and a foreign answer, such as a login page, are told apart, yet
        // both leave HasInternet true.
        Assert.Equal(
            [(NetworkState.Error, true), (NetworkState.Mismatch, true), (NetworkState.NetVerified, true), (NetworkState.Offline, false)],
            heard);
    }

    [Fact]
    public void A_request_without_an_answer_fails_as_unknown()
    {
        using var game = new ServedGame();
        game.Server.Troubles["/api"] = Trouble.Offline;
        (long, string)? failure = null;
        APIExtensions.SendPostAPI(new APIGetCountry(), null, (code, message) => failure = (code, message));
        game.Stage.RunUntil(() => failure != null);
        // No HTTP status exists without an answer, so the code is 0.
        Assert.Equal((0, "unknown"), failure);
    }

    [Fact]
    public void A_hotel_card_tells_of_a_network_that_is_lost_during_its_download()
    {
        using var game = new WholeGame(new() { Won = 25 });
        game.ClearMap();
        game.Open("UINavi");
        game.Stage.FindAll<NaviItem>().First(card => card.downloadRoot.Active).OnClickBtnDownload();
        // Switched off with no frame in between, so the download has been started but cannot have
        // finished.
        InternetManager.Instance.Offline = true;
        Assert.Equal(I18nExtension.GetTextI18n("no_internet"), game.WaitFor<MsgBoxController>().txtMessage.Text);
    }
}
