/*
 * Drives the managers of the endless challenge and the tournament through wins, changes of round
 * and failed requests in a running game. A test reports a win with OnGameWin, lets the game run
 * for a moment so that the submission can finish, and then reads the standing the manager holds.
 * Failures are set by request path in the server's Troubles and stay until they are set to null.
 * Several tests then go back to the map, because arriving there makes the managers fetch rounds
 * and standings and send waiting points again.
 */
using GamePlay;
using Lobbyhop.LocalServices;
using Endless = EventEndless.APIManager;
using Tournament = EventHT.APIManager;

namespace Lobbyhop.Tests;

/// <summary>What the tours of the endless challenge and the tournament do not meet.</summary>
public sealed class RankedEventTests : IDisposable
{
    /// <summary>
    /// The setting is made through Prepare because this initializer has already built the game when
    /// the constructor's body runs.
    /// </summary>
    readonly WholeGame game = new(new() { Won = 24, Prepare = static () => DataManager.Get().currency.SetInt("change_name", 1) });

    public RankedEventTests() => game.ClearMap();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Looks up the current round at each call, so after a change of rounds it gives the score in
    /// the new one. It throws while the standing has not arrived.
    /// </summary>
    static int TournamentScore => Tournament.GetMeData(Tournament.eventData!.id)!.score;

    void ReturnToMap()
    {
        // The game is on a map already, so IsOnMap alone could be true at once. Only another UIMap
        // instance proves that the new map has been loaded.
        var before = UIMap.Instance;
        GameSceneManager.Instance.LoadScene(SCENE_NAME.MAP);
        game.WaitUntil(() => UIMap.Instance != before && game.IsOnMap);
    }

    [Fact]
    public void A_won_level_brings_the_points_of_what_is_counted_and_a_doubling_only_coins()
    {
        (EventHT.EventCountType CountBy, int Points)[] cases =
        [
            (EventHT.EventCountType.EarnCoin, 2 * 500), (EventHT.EventCountType.Like, 20), (EventHT.EventCountType.Smile, 7),
            (EventHT.EventCountType.WinLevel, 1), (EventHT.EventCountType.MatchKey, 5), (EventHT.EventCountType.CleanRoom, 2),
            (EventHT.EventCountType.Drink, 3),
        ];
        var level = new LevelDataCount { gold = 400, likes = 20, smiles = 7, match_keys = 5 };
        foreach (var (countBy, points) in cases)
        {
            // The cases share one round whose score keeps growing, so each is measured as a
            // difference.
            int before = TournamentScore;
            Tournament.eventData!.count_by = countBy;
            // Rooms and drinks are tracked in each case, whatever is counted. The case that counts
            // rooms still expects 2 and not the sum of the earlier cases, so a win has to use up
            // what was tracked. Of the drinks dictionary only the 3 juices count, not the 4
            // sandwiches.
            Tournament.TrackCleanRoom();
            Tournament.TrackCleanRoom();
            Tournament.TrackDrinkServe(new Dictionary<string, int> { ["juice"] = 3, ["sandwich"] = 4 });
            Tournament.OnGameWin(level, 500, onlyCoin: false);
            // The doubling reports the same level again. Only a round that counts coins gains from
            // it, 500 + 500 = 1000; likes stay at 20 and wins at 1. The coins are those of the
            // second argument, not the 400 in the level data.
            Tournament.OnGameWin(level, 500, onlyCoin: true);
            game.Run(.5f);
            Assert.Equal((countBy, points), (countBy, TournamentScore - before));
        }
    }

    [Fact]
    public void An_endless_prize_is_for_the_ranks_before_the_next_prize_begins()
    {
        var prizes = TableManager.Instance.tableEndless.reward_best;
        int[] ranks = [1, 2, 3, 4, 10, 11, 100, 101];
        // A prize reaches from its own rank to the one before the next prize, so ranks 4 and 10
        // share 40 and rank 11 falls to 20. Behind the last prize Find returns null, and so does
        // the whole expression.
        Assert.Equal([150, 100, 70, 40, 40, 20, 10, null], ranks.Select(rank => prizes.Find(p => p.Holds(rank))?.rewards[0].number));
    }

    [Fact]
    public void An_endless_run_scores_coins_before_likes_and_likes_before_smiles()
    {
        var count = new LevelDataCount { gold = 400, likes = 20, smiles = 7 };
        // The ones only mark which kinds the level asks for; the number comes from what was
        // collected.
        Assert.Equal(400, GoalKind.OfEndlessRun(new() { gold = 1, likes = 1 })!.Count(count));
        Assert.Equal(20, GoalKind.OfEndlessRun(new() { likes = 1, smiles = 1 })!.Count(count));
    }

    [Fact]
    public void A_join_that_fails_grants_nothing_and_lets_the_player_close_the_popup()
    {
        // The likes are sent before the failure is set, so that the player has points for joining
        // and only the join itself fails.
        Tournament.OnGameWin(new() { likes = 500 }, 0, onlyCoin: false);
        game.Run(.5f);
        game.Server.Troubles["/api/event_ht_set_claim_unlock"] = Trouble.Offline;
        int gems = CurrencyManager.GetGem();
        game.Tap("btnTournament");
        game.Tap("UIQuestHT/btnClose");
        game.Run(1);
        Assert.Empty(game.Popups);
        Assert.Equal(gems, CurrencyManager.GetGem());
    }

    [Fact]
    public void In_a_running_game_the_next_round_begins_and_the_prize_follows_the_final_rank()
    {
        int round = Endless.eventData!.id;
        Endless.OnGameWin(9);
        Endless.cacheWinLevel = false;
        game.Run(.5f);
        // Taken while the round still runs, to tell this rank from the final one below.
        int rankBefore = Endless.GetMeData(round)!.total_rank;
        game.Leave(TimeSpan.FromDays(4));
        // The new round can arrive, but the standing of the old one cannot. Two visits to the map
        // must leave the old round waiting for its prize instead of giving it up.
        game.Server.Troubles["/api/event_endless_get_me"] = Trouble.Offline;
        ReturnToMap();
        game.ClearMap();
        ReturnToMap();
        game.ClearMap();
        Assert.Equal((round + 1, round), (Endless.eventData!.id, Endless.HasRewardEventId()));

        game.Server.Troubles["/api/event_endless_get_me"] = null;
        ReturnToMap();
        game.ClearMap();
        ReturnToMap();
        var results = game.ClearUntil<EventEndless.ResultPanel>();
        // A larger number is a lower place. The rank must have dropped since the player left,
        // which shows that the panel uses a newly fetched standing and not the one from the
        // running round.
        Assert.True(Endless.GetMeData(round)!.total_rank > rankBefore);
        Assert.True(results.btnOk.IsActive);
        Assert.Equal(-1, Endless.HasRewardEventId());
    }

    [Fact]
    public void Results_that_have_arrived_stay_ready_while_they_are_fetched_again()
    {
        int round = Endless.eventData!.id;
        Endless.OnGameWin(9);
        game.Run(.5f);
        game.Leave(TimeSpan.FromDays(4));
        Endless.GetEventRewardEnd();
        game.Run(.5f);
        game.Server.Troubles["/api/event_endless_get_me"] = Trouble.Offline;
        // The second fetch fails. It must not clear the standing that the first one brought, and
        // the 9 points must still be readable.
        Endless.GetEventRewardEnd();
        game.Run(.5f);
        Assert.Equal(9, Endless.GetMeData(round)?.total_score);
    }

    [Fact]
    public void The_gift_of_a_goal_is_the_players_even_if_the_game_is_closed_while_it_flies()
    {
        int coins = CurrencyManager.GetCoin(1);
        Endless.OnGameWin(10);
        game.Run(.5f);
        game.Tap("btnEndless");
        // The restart follows the tap directly, without waiting for the gift to arrive, so the 100
        // coins must already belong to the player.
        game.Restart();
        game.WaitForMap();
        Assert.Equal(coins + 100, CurrencyManager.GetCoin(1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_win_after_a_change_of_rounds_counts_for_the_new_one(bool machineSlept)
    {
        int round = Tournament.eventData!.id;
        if (machineSlept) game.Sleep(TimeSpan.FromDays(7));
        else game.Leave(TimeSpan.FromDays(7));
        // Reported before the game has run again, when the manager may still hold the old round.
        Tournament.OnGameWin(new() { gold = 9, likes = 9, smiles = 9, match_keys = 9 }, 9, onlyCoin: false);
        game.Run(2);
        Assert.Equal(round + 1, Tournament.eventData!.id);
        // The test doesn't know what the new round counts. Each amount handed over is 9, while
        // counting wins gives 1, hence the range.
        Assert.InRange(TournamentScore, 1, 9);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Points_whose_submission_failed_arrive_when_the_player_comes_to_the_map(bool afterLogOut)
    {
        game.Server.Troubles["/api/event_ht_add_score"] = Trouble.Offline;
        Tournament.OnGameWin(new() { likes = 20 }, 0, onlyCoin: false);
        Tournament.OnGameWin(new() { likes = 7 }, 0, onlyCoin: false);
        game.Run(.5f);
        game.Server.Troubles["/api/event_ht_add_score"] = null;
        // With the server back, nothing has been sent yet. Only the return to the map delivers
        // both wins, 20 + 7 = 27.
        Assert.Equal(0, TournamentScore);
        if (afterLogOut)
        {
            // The device then logs in as the same player.
            APIServerManager.Instance.DoLogOut();
            // The log-out takes time; without this wait the map could be cleared while the old
            // login is still in force.
            game.WaitUntil(static () => DataLoginUtils.SyncUserId == 0);
            game.ClearMap();
        }
        ReturnToMap();
        game.Run(.5f);
        Assert.Equal(27, TournamentScore);
    }

    [Fact]
    public void A_way_to_the_tournament_says_so_while_its_standing_has_not_arrived()
    {
        game.Server.Troubles["/api/event_ht_get_me"] = Trouble.Offline;
        game.Restart();
        game.ClearMap();
        ButtonGoQuest.GetActionByType(GoActionChapter.event_popup, [new() { key = "event_type", value = "3" }])!();
        Assert.Equal("We can't reach the server right now. Please try again later.", game.WaitFor<MsgBoxController>().txtMessage.Text);

        game.Server.Troubles["/api/event_ht_get_me"] = null;
        game.ClearMap();
        game.Tap("btnTournament");
        // What the first tap opens is not checked. It is cleared away, and the second tap must
        // lead to the quest window.
        game.ClearMap();
        game.Tap("btnTournament");
        game.WaitFor<EventHT.UIQuest>();
    }

    [Fact]
    public void Prizes_that_arrive_while_the_leaderboard_closes_leave_the_maps_top_bar_alone()
    {
        var bar = TopBarManager.Instance.topBarController!.Node;
        Endless.OnGameWin(5);
        game.Run(.5f);
        int round = Endless.eventData!.id;
        // Puts the player first by hand in the manager's copy, so that the end of the round has a
        // prize to show.
        Endless.GetMeData(round)!.best_rank = 1;
        game.Time.Advance(TimeSpan.FromDays(7));
        int? order = bar.Order;

        EventEndless.UILeader.Open(Endless.eventData, showReward: true);
        // Starts the closing directly. The second that follows gives the prizes time to arrive
        // while the leaderboard is going away.
        Stage.Current.Find<EventEndless.UILeader>()!.OnHideAnimation();
        game.Run(1);

        // Below every popup, as the map shows it.
        Assert.Equal(order, bar.Order);
    }
}
