using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>
/// The hotel tournament. A player who joins gets a group of rivals who qualify at the same moment and earn about as much per
/// level, so that neither a late start nor an early hotel decides the result.
/// </summary>
sealed class Tournament(ServerContext server, EventCalendar calendar)
    : RankedEvent(server, calendar.Tournament, "event_ht", calendar.ScoreSalt)
{
    /// <summary>No group is slower than this part of the typical pace, so that qualifying badly on purpose does not pay.</summary>
    const double SlowestPace = .6;

    public override void MapProtocols(GameApi api)
    {
        base.MapProtocols(api);
        MapRound(api, "get_me", (account, round, _) => GetMe(account, round));
        MapRound(api, "get_leaderboard", (account, round, _) => GetGroup(account, round));
        MapRound(api, "get_reward_config_v_fashion", (_, _, _) => GetRewards());
        MapRound(api, "set_claim_unlock", (account, round, _) => Join(account, round));
    }

    protected override object Describe(Round round) => new JObject(round.Describe())
    {
        ["count_by"] = Rules.KindOf(round).CountBy,
        ["join_require"] = Rules.KindOf(round).JoinRequire,
        ["join_reward"] = Json.Text(Rules.JoinReward),
    };

    protected override void AddScore(Account account, Round round, int score, int wins) => Database.Execute(
        """
        INSERT INTO tournament_standings (account, round, score, wins) VALUES (@account, @round, @score, @wins)
        ON CONFLICT DO UPDATE SET score = min(score + @score, @most), wins = min(wins + @wins, @most)
        """, new { account = account.Id, round = round.Id, score, wins, most = int.MaxValue });

    protected override List<int> UnclaimedRounds(Account account) => Database.Query<int>(
        "SELECT round FROM tournament_standings WHERE account = @Id AND joined_at NOTNULL AND NOT prize_claimed ORDER BY round",
        new { account.Id });

    protected override void MarkClaimed(Account account, Round round) => Database.Execute(
        "UPDATE tournament_standings SET prize_claimed = 1 WHERE account = @account AND round = @round",
        new { account = account.Id, round = round.Id });

    TournamentStanding StandingOf(Account account, Round round) => Database.Find<TournamentStanding>(
        "SELECT * FROM tournament_standings WHERE account = @account AND round = @round",
        new { account = account.Id, round = round.Id }) ?? new();

    JObject GetMe(Account account, Round round)
    {
        var me = StandingOf(account, round);
        bool joined = me.JoinedAt != null;
        return Reply.Ok(new { score = me.Score, group_id = joined ? account.Id : 0, is_unlocked = joined ? 1 : 0 });
    }

    JObject Join(Account account, Round round)
    {
        var me = StandingOf(account, round);
        var kind = Rules.KindOf(round);
        if (!round.RunsAt(Now) || me.JoinedAt != null || me.Score < kind.JoinRequire) return Reply.Refused();
        double pace = Math.Max((double)me.Score / me.Wins, kind.TypicalPoints * SlowestPace);
        Database.Execute("UPDATE tournament_standings SET joined_at = @Now, pace = @pace WHERE account = @account AND round = @round",
            new { account = account.Id, round = round.Id, Now, pace });
        return Reply.Ok();
    }

    /// <summary>Empty until the player has joined. The player comes first, and so wins ties.</summary>
    JObject GetGroup(Account account, Round round)
    {
        if (StandingOf(account, round) is not { JoinedAt: { } joinedAt } me) return Reply.Ok(new JArray());

        // The rivals qualified in the hours before, so the group is not level when the player first sees it.
        var from = joinedAt.AddHours(-4);
        var rivals = Rules.Rivals.Draw(Server.Roster, seed: round.Id * 1000 + account.Id).Select(rival => new
        {
            user_id = rival.Id,
            score = Rules.KindOf(round).JoinRequire + rival.Play(from, round.Clamp(Now), me.Pace).Sum(),
        });
        return Reply.Ok(rivals.Prepend(new { user_id = account.Id, score = me.Score }).OrderByDescending(row => row.score));
    }

    JObject GetRewards() => Reply.Ok(Rules.RankRewards.Select((row, index) => new
    {
        id = index + 1,
        rank_from = row.From,
        rank_to = row.To,
        group_rank = index + 1,
        reward_gift = Json.Text(row.Rewards),
    }));
}
