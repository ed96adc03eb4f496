/*
 * Serves the protocols of the leaderboard events and leaves it to the subclass how results are
 * stored and described. Requests that name a round go through RoundIn, which turns the sent id
 * into a round or gets them refused. Scores count only while the round runs, and its prize opens
 * once it has ended. That a prize is paid once rests on UnclaimedRounds leaving out what
 * MarkClaimed has recorded.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Lobbyhop.LocalServices;

/// <summary>What the events with a leaderboard share: rounds, signed scores, and a prize that is paid once after the end.</summary>
/// <param name="prefix">Of its protocols.</param>
abstract class RankedEvent(ServerContext server, RankedEventRules rules, string prefix, string scoreSalt) : IGameService
{
    protected ServerContext Server => server;
    protected RankedEventRules Rules => rules;
    protected Database Database => server.Database;
    protected DateTime Now => server.Clock.Now();

    public virtual void MapProtocols(GameApi api)
    {
        api.Map($"{prefix}_get_current", _ => Reply.Ok(rules.Schedule.Current(Now) is { } round ? Describe(round) : null));
        api.Map($"{prefix}_get_event_info", fields => RoundIn(fields) is { } round ? Reply.Ok(Describe(round)) : Reply.Refused());
        api.MapForPlayer($"{prefix}_get_reward_events", (account, _) => Reply.Ok(UnclaimedPrizes(account)));
        MapRound(api, "add_score_anti_cheat", Submit);
        MapRound(api, "claim_reward_event", (account, round, _) => ClaimPrize(account, round));
    }

    /// <summary>Adds a protocol about one player in one round that has begun.</summary>
    protected void MapRound(GameApi api, string name, Func<Account, Round, Fields, JObject> handler) => api.MapForPlayer(
        $"{prefix}_{name}", (account, fields) => RoundIn(fields) is { } round ? handler(account, round, fields) : Reply.Refused());

    protected static JObject OkIf(bool granted) => granted ? Reply.Ok() : Reply.Refused();

    protected abstract object Describe(Round round);
    protected abstract void AddScore(Account account, Round round, int score, int wins);

    /// <summary>The rounds in which the player is ranked and has not claimed, oldest first.</summary>
    protected abstract List<int> UnclaimedRounds(Account account);

    protected abstract void MarkClaimed(Account account, Round round);

    /// <summary>
    /// A missing or unreadable id reads as 0, which finds nothing because rounds count from 1.
    /// </summary>
    Round? RoundIn(Fields fields) => rules.Schedule.Find(fields.Number("event_id"), Now);

    /// <summary>
    /// An id unknown to the schedule gives null, and null &lt;= Now is false, so it drops out. At
    /// exactly To the prize is open and RunsAt already refuses scores.
    /// </summary>
    List<int> UnclaimedPrizes(Account account) => UnclaimedRounds(account).FindAll(id => rules.Schedule.Find(id, Now)?.To <= Now);

    JObject Submit(Account account, Round round, Fields fields)
    {
        int score = fields.Number("score");
        int wins = fields.Number("win");
        // The tournament divides score by wins when a player joins, so a result without a win must
        // not be stored.
        if (!round.RunsAt(Now) || score < 0 || wins < 1 || !IsSigned(fields)) return Reply.Refused();
        AddScore(account, round, score, wins);
        return Reply.Ok();
    }

    bool IsSigned(Fields fields)
    {
        // Uses the fields as sent, not as parsed, in this order: event 3, user 12, score 40, win 2
        // and t 99 give 3_12_40_2_99 after the salt.
        string signed = string.Join('_', fields["event_id"], fields["user_id"], fields["score"], fields["win"], fields["t"]);
        return fields["hash"] == Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(scoreSalt + signed)));
    }

    JObject ClaimPrize(Account account, Round round)
    {
        if (!UnclaimedPrizes(account).Contains(round.Id)) return Reply.Refused();
        MarkClaimed(account, round);
        return Reply.Ok();
    }
}
