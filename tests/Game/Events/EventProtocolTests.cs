/*
 * Plays the client's event requests against the local server inside a whole running game and
 * compares what the server then reports. Scores go in by two ways: Submit uses the endless manager
 * as a won run does, with a chosen failure on the add-score path, while Ask and Granted send a
 * request object directly. EndlessStanding reads the result back with a request of its own, which
 * the failures set by Submit do not touch. xUnit makes a new instance for each test, so no
 * standing carries over from one test to the next.
 */
using System.Text;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>The game's event requests against the local server.</summary>
public sealed class EventProtocolTests : IDisposable
{
    const string AddEndless = "/api/event_endless_add_score_anti_cheat";

    readonly WholeGame game = new(new() { Won = 2 });

    public EventProtocolTests()
    {
        game.WaitForMap();
        // Tests read both records with a null-forgiving operator, so they may start only when both
        // have arrived.
        game.WaitUntil(() => Endless != null && EventHT.APIManager.eventData != null);
    }

    public void Dispose() => game.Dispose();

    static EventEndless.EventData? Endless => EventEndless.APIManager.eventData;

    /// <summary>
    /// The callback stores the reply in a local, and WaitUntil keeps the game going until it is
    /// there. A refusal is a reply too and is returned like a grant.
    /// </summary>
    T Ask<T>(APIBase<T> request) where T : APIResultBase, new()
    {
        T? reply = null;
        APIExtensions.SendPostAPI(request, r => reply = r, null);
        game.WaitUntil(() => reply != null);
        return reply!;
    }

    /// <summary>
    /// Each call sends the request again, even for the same object. The tests use this to claim one
    /// thing twice.
    /// </summary>
    bool Granted(APIBase<APIResultBase> request) => Ask(request).IsSucessRequest();

    EventEndless.MeData EndlessStanding() => Ask(new EventEndless.APIGetMe(Endless!.id)).meData!;

    /// <summary>
    /// The trouble stays in force after the method returns, until the next Submit replaces it; null
    /// removes it. The runs are reported without a frame between them, so later ones may find an
    /// earlier one still on its way.
    /// </summary>
    void Submit(Trouble? trouble, params int[] runs)
    {
        game.Server.Troubles[AddEndless] = trouble;
        foreach (int score in runs) EventEndless.APIManager.OnGameWin(score);
        game.Run(.5f);
    }

    static Trouble Answer(string json) => new() { Body = Encoding.UTF8.GetBytes(json) };

    /// <summary>
    /// 10 and 20 stay unsent, and 4000 gets an answer with status 1 and is dropped. After the
    /// restart the server still has 0, and the waiting 30 then comes in with the next runs: 30 +
    /// 100 + 200 + 300 = 630.
    /// </summary>
    [Fact]
    public void Scores_that_did_not_reach_the_server_arrive_once_with_a_later_one()
    {
        Submit(Trouble.Offline, 10, 20);
        Submit(Answer("""{"status":"1"}"""), 4000);
        game.Restart();
        game.WaitForMap();
        game.WaitUntil(() => Endless != null);
        EventEndless.APIManager.RefreshUserData();
        game.WaitUntil(() => Endless != null);
        Assert.Equal(0, EndlessStanding().total_score);

        Submit(null, 100, 200);
        Submit(null, 300);
        Assert.Equal(630, EndlessStanding().total_score);
    }

    /// <summary>
    /// Each run scores a different power of ten, so the digits of the total show which one was lost
    /// or counted twice: 100 + 10 + 1 = 111. With a cut reply the server has booked the points
    /// although the game can't know it, so sending them again must not add them.
    /// </summary>
    [Fact]
    public void A_score_whose_reply_was_lost_counts_once()
    {
        var replyLost = new Trouble { CutAfter = 5 };
        Submit(null, 100);
        Submit(Trouble.Offline, 10);
        Submit(replyLost, 1);
        Assert.Equal(111, EndlessStanding().total_score);
        game.Restart();
        game.WaitForMap();
        game.WaitUntil(() => Endless != null);
        Submit(replyLost, 1000);
        Submit(Trouble.Offline, 10_000);
        Submit(null, 100_000);
        Assert.Equal(111_111, EndlessStanding().total_score);
    }

    /// <summary>
    /// No frame runs between the three wins and the restart, so what had not been sent must have
    /// been stored. The second after the start delivers it: 10 + 50 + 20 = 80, with 50 as the best.
    /// </summary>
    [Fact]
    public void Scores_that_wait_for_each_other_are_kept_when_the_game_is_closed_and_sent_at_the_next_start()
    {
        foreach (int score in new[] { 10, 50, 20 }) EventEndless.APIManager.OnGameWin(score);
        game.Restart();
        game.WaitForMap();
        game.Run(1);
        Assert.Equal((80, 50), (EndlessStanding().total_score, EndlessStanding().best_score));
    }

    [Fact]
    public void Of_runs_that_arrive_together_the_best_is_the_record()
    {
        (int[] Unsent, int Last, int Best, int Total)[] cases =
        [
            ([4], 22, 22, 26), ([30, 0], 2, 30, 58), ([20, 20], 20, 30, 118), ([100, 100], 100, 100, 418),
        ];
        // The cases build on one another, as the standing is not reset: 4 + 22 = 26, then 26 + 30
        // + 0 + 2 = 58. The best must be a single run, so 20, 20 and 20 leave the record at 30
        // although they add up to 60.
        foreach (var (unsent, last, best, total) in cases)
        {
            Submit(Trouble.Offline, unsent);
            Submit(null, last);
            Assert.Equal((best, total), (EndlessStanding().best_score, EndlessStanding().total_score));
        }

        // The waiting 90 + 90 = 180 would beat the record of 100 if the sum were taken for one
        // run. The refused 4000 changes neither number: 418 + 180 + 1 = 599.
        Submit(Trouble.Offline, 90, 90);
        Submit(Answer("""{"status":"1"}"""), 4000);
        Submit(null, 1);
        Assert.Equal((100, 599), (EndlessStanding().best_score, EndlessStanding().total_score));
    }

    [Theory]
    [InlineData("score", "900")]
    [InlineData("win", "2")]
    [InlineData("t", "1")]
    [InlineData("hash", "")]
    [InlineData("device_id", "another")]
    public void A_submission_that_was_tampered_with_is_refused(string field, string value)
    {
        var request = new EventEndless.APIAddScore(50, Endless!.id, 1);
        // The field is set after the constructor has built a request for 50 points. The total is
        // checked as well, since a refusal alone would not show that nothing was booked.
        request.AddField(field, value);
        Assert.False(Granted(request));
        Assert.Equal(0, EndlessStanding().total_score);
    }

    [Fact]
    public void Goals_gifts_and_prizes_are_granted_once_and_only_when_due()
    {
        int endless = Endless!.id;
        var tournament = EventHT.APIManager.eventData!;
        Assert.True(Granted(new EventEndless.APIAddScore(50, endless, 1)));
        // The order of the claims is the test: goal 2 is refused before goal 1 is taken, goal 1 is
        // granted once, and then goal 2 is granted.
        Assert.Equal([false, true, false, true],
            ((int[])[2, 1, 1, 2]).Select(goal => Granted(new EventEndless.APIClaimRewardMe(endless, goal))));

        var join = new EventHT.APISetClaimUnlock(tournament.id);
        // One point short of the requirement, the join is refused; the next single point makes it
        // possible, and a second join is refused.
        Assert.True(Granted(new EventHT.APIAddScore(tournament.join_require - 1, tournament.id, 1)));
        Assert.False(Granted(join));
        Assert.True(Granted(new EventHT.APIAddScore(1, tournament.id, 1)));
        Assert.Equal([true, false], [Granted(join), Granted(join)]);

        APIBase<APIResultBase>[] prizes = [new EventEndless.APIClaimRewardEvent(endless), new EventHT.APIClaimRewardEvent(tournament.id)];
        // The round is still running, so neither prize may be given. The same two requests are
        // sent again after the time jump.
        Assert.DoesNotContain(prizes, Granted);
        game.Time.Advance(TimeSpan.FromDays(60));
        Assert.False(Granted(new EventEndless.APIAddScore(50, endless, 1)));
        Assert.Equal([endless], Ask(new EventEndless.APIGetReward()).listEventReward);
        Assert.Equal([tournament.id], Ask(new EventHT.APIGetReward()).listEventReward);
        Assert.All(prizes, prize => Assert.Equal([true, false], [Granted(prize), Granted(prize)]));
        Assert.Empty(Ask(new EventHT.APIGetReward()).listEventReward);
    }

    /// <param name="smiles">Of each run. The bot collects 27 in hotel 1 and 53 in hotel 4; more takes boosters or a second chance.</param>
    [Theory]
    [InlineData(1, 27, 1, 5, 40)]
    [InlineData(4, 53, 1, 5, 40)]
    [InlineData(1, 33, 4, 1, 1)]
    [InlineData(4, 66, 4, 1, 1)]
    public void Among_the_endless_rivals_a_daily_player_reaches_the_upper_third_and_a_keen_one_wins(
        int hotel, int smiles, int runsPerDay, int highestRank, int lowestRank)
    {
        // The scores below are numbers of smiles, so the comparison with the rivals holds only if
        // this round counts smiles.
        Assert.Equal(EventEndless.EventCountBy.Smile, Endless!.count_by);
        game.Run(.5f);
        Assert.True(Granted(new EventEndless.APISetHotelPlay(Endless.id, hotel)));
        // A whole week goes in as one submission. For the first case that is 7 * 1 * 27 = 189
        // points from 7 runs, for the third 7 * 4 * 33 = 924 from 28.
        Assert.True(Granted(new EventEndless.APIAddScore(7 * runsPerDay * smiles, Endless.id, 7 * runsPerDay)));
        game.Time.Advance(TimeSpan.FromDays(7));
        var me = EndlessStanding();
        Assert.All([me.best_rank, me.total_rank], rank => Assert.InRange(rank, highestRank, lowestRank));
    }

    [Fact]
    public void The_first_three_of_an_endless_round_rarely_share_a_score()
    {
        // Looks at the 20 rounds before the current one. A list counts as shared when its first
        // three rows have fewer than three different scores, and up to 4 such lists are accepted.
        var lists = Enumerable.Range(1, 20)
            .Select(ago => Ask(new EventEndless.APIGetLeaderBoard(Endless!.id - ago, EventEndless.APIManager.bestRank, 0)));
        Assert.InRange(lists.Count(list => list.rows.Take(3).Select(row => row.score).Distinct().Count() < 3), 0, 4);
    }

    [Theory]
    [InlineData(5, 10)]
    [InlineData(15, 1)]
    public void In_the_tournament_a_daily_player_reaches_the_upper_third_and_a_keen_one_wins(int winsPerDay, int worstRank)
    {
        const int LikesPerWin = 30;
        int id = EventHT.APIManager.eventData!.id;
        Assert.True(Granted(new EventHT.APIAddScore(7 * winsPerDay * LikesPerWin, id, 7 * winsPerDay)));
        Assert.True(Granted(new EventHT.APISetClaimUnlock(id)));
        game.Time.Advance(TimeSpan.FromDays(7));
        // FindIndex gives -1 for a player who is not listed, which becomes 0 and falls outside the
        // range, so a missing row fails too.
        Assert.InRange(Ask(new EventHT.APIGetLeaderBoard(id)).rows.FindIndex(row => row.IsMe) + 1, 1, worstRank);
    }

    [Fact]
    public void The_world_tour_never_pauses_and_two_stage_events_are_always_on()
    {
        Assert.Null(Ask(new EventTulip.APIGetCurrent("halloween")).eventData);
        var days = new List<bool[]>();
        for (int day = 0; day < 14; day++)
        {
            EventRecord?[] rounds =
            [
                Ask(new EventTulip.APIGetCurrent("noel")).eventData,
                Ask(new EventWT.APIGetCurrent()).eventData,
                Ask(new EventHalloween.APIGetCurrent("halloween")).eventData,
            ];
            // A missing round compares as false and so counts as off.
            days.Add([.. rounds.Select(round => round?.SecondsLeft > 0)]);
            game.Leave(TimeSpan.FromDays(1));
        }
        // The world tour is on for all 14 days. The other two have 10 each, and as one of them
        // must be on each day, they overlap on 10 + 10 - 14 = 6.
        Assert.Equal([10, 14, 10], Enumerable.Range(0, 3).Select(which => days.Count(on => on[which])));
        Assert.All(days, on => Assert.True(on.Count(isOn => isOn) >= 2));
    }

    [Fact]
    public void Only_an_empty_object_says_that_there_is_no_event()
    {
        (string Data, bool Success)[] cases =
        [
            ("{}", true), ("\"oops\"", false), ("null", false), ("[]", false),
            ("""{"id":3,"time_to":"soon"}""", false), ("""{"id":"three"}""", false),
        ];
        foreach (var (data, success) in cases)
        {
            game.Server.Troubles["/api/event_wt"] = Answer($$"""{"status":"0","data":{{data}} }""");
            var reply = Ask(new EventWT.APIGetCurrent());
            // The data stands on both sides only to name the case when the comparison fails. The
            // event must be null in each case; success alone tells "no event" from an unreadable
            // answer.
            Assert.Equal((data, success, null), (data, reply.IsSucessRequest(), reply.eventData));
        }
        LoggedErrors.Take();
    }
}
