/*
 * Scores the endless challenge in the table endless_standings, one row per account and round.
 * AddScore and SetHotel insert or update a player's row, while ClaimGoal and MarkClaimed record
 * what was collected. Rankings are not stored: GetMe and GetPage call Standings, which adds
 * freshly computed rivals to the real players' rows, and then Ranking, which sorts them by best or
 * total. A report of 900 points from 3 wins counts as a best of 300 and adds 900 to the total.
 */
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>The endless challenge: everybody is ranked twice, by the best run and by the sum of all runs.</summary>
sealed class EndlessChallenge(ServerContext server, EventCalendar calendar)
    : RankedEvent(server, calendar.Endless, "event_endless", calendar.ScoreSalt)
{
    const int PageSize = 20;
    const int BestRank = 0;

    public override void MapProtocols(GameApi api)
    {
        base.MapProtocols(api);
        MapRound(api, "get_me", (account, round, _) => GetMe(account, round));
        MapRound(api, "get_leaderboard", GetPage);
        MapRound(api, "set_hotel_play", (account, round, fields) => SetHotel(account, round, fields.Number("hotel_id")));
        MapRound(api, "claim_reward_me", (account, round, fields) => ClaimGoal(account, round, fields.Number("level_me")));
    }

    protected override object Describe(Round round) => new
    {
        id = round.Id,
        time_from = round.From.ToWire(),
        time_to = round.To.ToWire(),
        count_by = Rules.KindOf(round).CountBy,
        show_from = round.From.ToWire(),
        show_to = round.ShownTo.ToWire(),
    };

    /// <summary>Of runs that arrive as a sum only the average is known to have been reached. The game sends a record alone.</summary>
    protected override void AddScore(Account account, Round round, int score, int wins) => Database.Execute(
        """
        INSERT INTO endless_standings (account, round, best, total) VALUES (@account, @round, @score / @wins, @score)
        ON CONFLICT DO UPDATE SET best = max(best, excluded.best), total = min(total + @score, @most)
        """, new { account = account.Id, round = round.Id, score, wins, most = int.MaxValue });

    /// <summary>
    /// A row can exist without points, because SetHotel creates one too; total &gt; 0 leaves such
    /// rounds out.
    /// </summary>
    protected override List<int> UnclaimedRounds(Account account) => Database.Query<int>(
        "SELECT round FROM endless_standings WHERE account = @Id AND total > 0 AND NOT prize_claimed ORDER BY round", new { account.Id });

    protected override void MarkClaimed(Account account, Round round) => Database.Execute(
        "UPDATE endless_standings SET prize_claimed = 1 WHERE account = @account AND round = @round",
        new { account = account.Id, round = round.Id });

    JObject SetHotel(Account account, Round round, int hotel)
    {
        Database.Execute(
            """
            INSERT INTO endless_standings (account, round, hotel) VALUES (@account, @round, @hotel)
            ON CONFLICT DO UPDATE SET hotel = @hotel
            """, new { account = account.Id, round = round.Id, hotel });
        return Reply.Ok();
    }

    /// <summary>Goals are claimed in order, each once.</summary>
    JObject ClaimGoal(Account account, Round round, int goal) => OkIf(Database.Execute(
        """
        UPDATE endless_standings SET goals_claimed = @goal
        WHERE account = @account AND round = @round AND total > 0 AND goals_claimed = @goal - 1
        """, new { account = account.Id, round = round.Id, goal }) == 1);

    JObject GetMe(Account account, Round round)
    {
        var standings = Standings(account, round);
        // A player without a row gets a blank standing that is not in the list, so IndexOf gives
        // -1 and the rank becomes 0. The same happens with a score of 0, which Ranking drops;
        // first place is index 0 and rank 1.
        var me = standings.Find(s => s.Account == account.Id) ?? new();
        return Reply.Ok(new
        {
            hotel_id = me.Hotel,
            best_rank = Ranking(standings, s => s.Best).IndexOf(me) + 1,
            total_rank = Ranking(standings, s => s.Total).IndexOf(me) + 1,
            best_score = me.Best,
            total_score = me.Total,
            level_me = me.GoalsClaimed,
        });
    }

    JObject GetPage(Account account, Round round, Fields fields)
    {
        Func<EndlessStanding, int> score = fields.Number("rank_type") == BestRank ? s => s.Best : s => s.Total;
        var rows = Ranking(Standings(account, round), score)
            .Select((s, index) => new { user_id = s.Account, rank_id = index + 1, score = score(s) });
        // Pages count from 0: page 1 holds ranks 21 to 40. A page outside the list gives an empty
        // array.
        return Reply.Ok(rows.Chunk(PageSize).ElementAtOrDefault(fields.Number("page")) ?? []);
    }

    /// <summary>
    /// The sort is stable, so equal scores keep the order of Standings: real players by account,
    /// then rivals.
    /// </summary>
    static List<EndlessStanding> Ranking(List<EndlessStanding> standings, Func<EndlessStanding, int> score) =>
        [.. standings.Where(s => score(s) > 0).OrderByDescending(score)];

    /// <summary>Real players come first, so that they win ties. The rivals play in that player's hotel: later ones pay far more.</summary>
    List<EndlessStanding> Standings(Account account, Round round)
    {
        var standings = Database.Query<EndlessStanding>(
            "SELECT * FROM endless_standings WHERE round = @Id ORDER BY account", new { round.Id });
        // The asker's hotel sets the rivals' level, so two players can see different rival scores
        // in the same round. Without a row it is hotel 1.
        double typical = Rules.KindOf(round).TypicalPointsIn(standings.Find(s => s.Account == account.Id)?.Hotel ?? 1);
        // The round's id as seed ties the cast to the round and not to the request.
        foreach (var rival in Rules.Rivals.Draw(Server.Roster, seed: round.Id))
        {
            int[] runs = [.. rival.Play(round.From, round.Clamp(Now), typical)];
            // DefaultIfEmpty gives a rival without runs a best of 0 where Max would throw, and
            // Ranking then leaves it out. Runs of 300, 500 and 200 give a best of 500 and a total
            // of 1000.
            standings.Add(new() { Account = rival.Id, Best = runs.DefaultIfEmpty().Max(), Total = runs.Sum() });
        }
        return standings;
    }
}
