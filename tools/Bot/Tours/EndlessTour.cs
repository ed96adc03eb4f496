/*
 * Takes the player through one round of the endless event and into the next. Join signs up and
 * notes the id of the round, which Me uses to read the player's scores. Two runs follow, the first
 * with the score upload cut off, and their scores are added up to check the total that the server
 * counts. After that the clock passes the end of the round, first with the game left in the
 * background and then with a restart that brings up the prizes.
 */
using EventEndless;
using Lobbyhop.LocalServices;
using APIManager = EventEndless.APIManager;

namespace Lobbyhop.Bot;

/// <summary>A round of the endless challenge: runs, one of them offline, goals, the leaderboards, the prizes, the next round.</summary>
sealed class EndlessTour : Tour
{
    const string AddScore = "/api/event_endless_add_score";

    /// <summary>
    /// Set by Join and kept after the round is over, so that TakePrizes can still read the ranks of
    /// the old round.
    /// </summary>
    int round;

    MeData Me => APIManager.GetMeData(round)!;

    protected override void Play()
    {
        Begin(new() { Won = 24, Upgraded = true, Gems = 100 }, clearMap: false);
        var leader = Join();
        Browse(leader);
        int offline = RunOffline();
        int online = RunWithSecondChances();
        TakeGoals(offline + online);
        TakePrizes();
    }

    UILeader Join()
    {
        var intro = Game.ClearUntil<UIEndlessIntro>();
        round = APIManager.eventData!.id;
        Picture("intro");
        Game.Tap(intro.btnPlay);
        var profile = Game.WaitFor<UIUserProfile>();
        Game.Type(profile.inputName.Node.Name, "Robin");
        Game.Tap(profile.btnOke);
        var leader = Game.WaitFor<UILeader>();
        Expect("Robin", leader.scrollLeaderBest.itemMe.player.txtName.Text);
        // There is no rank before the first run.
        Expect("-", leader.scrollLeaderBest.itemMe.txtRank.Text);
        Picture("leaderboard");
        Game.Tap(leader.btnInfor);
        Game.Run(1);
        Picture("info");
        Tap("btnBlur");
        return leader;
    }

    void Browse(UILeader leader)
    {
        Tap("btnTotal");
        var ranking = leader.scrollLeaderTotal;
        int firstPage = ranking.scrollView.Count;
        // The page holds 20 ranks and 5 other rows. Counting from 0, row 25 is therefore the first
        // of the second page and shows rank 21.
        Expect(20 + 5, firstPage);
        // Repeats the drag until more rows are loaded, as one may not reach the end of the list.
        Game.WaitUntil(() =>
        {
            Game.Drag(new(200, -150), new(200, 0), new(200, 150));
            return ranking.scrollView.Count > firstPage;
        });
        Game.Run(2);
        ranking.scrollView.MoveTo(firstPage);
        Expect("21", ranking.scrollView.ShownRow(firstPage)!.Get<LeaderItem>()!.txtRank.Text);
        Expect(4, ranking.pinnedHeader.Range);
        Game.Tap(leader.goalBox.btnBox);
        Picture("second_page");
    }

    void StartRun()
    {
        Tap("UILeaderEndless/btnPlay");
        Picture("boosters");
        Tap("UILevelGoalEndless/btnPlay");
    }

    /// <summary>Mistakes are forgiven on the way, so that the tour does not depend on how the stages are tuned.</summary>
    void PlayTo(int score) => Game.PlayLevel(until: () =>
    {
        bool reached = UiTopbarGameplay.Instance!.GetCurrentScore() >= score;
        var stage = GamePlayManager.Instance!.currentLevelData;
        // At 0 mistakes are forgiven, at 1 they count. They count from the target score on, so
        // that NextOffer can lose the run. The values are set again at each call because a new
        // stage has its own data.
        stage.no_expire = reached ? 1 : 0;
        stage.no_banished = stage.no_expire;
        stage.no_trash = stage.no_expire;
        return reached;
    });

    int Finish(string picture)
    {
        var finish = Game.WaitFor<UIFinishEndless>();
        // Read before the tap, which leaves the popup.
        int score = int.Parse(finish.txtScore.Text);
        Picture(picture);
        Game.Tap(finish.btnContinue);
        return score;
    }

    /// <summary>It is given up from the pause popup, which costs no heart.</summary>
    int RunOffline()
    {
        int hearts = HeartManager.GetHeart();
        StartRun();
        PlayTo(4);
        Picture("run");
        // Only the upload of the score fails, the rest of the server still answers.
        Game.Server.Troubles[AddScore] = Trouble.Offline;
        Tap("btnPause", "btnQuit");
        int score = Finish("record");
        Game.ClearUntil<UILeader>();
        Game.Server.Troubles[AddScore] = null;
        // The server has not counted the run yet. It must not be lost either: TakeGoals expects it
        // in the total.
        Expect((0, hearts), (Me.total_score, HeartManager.GetHeart()));
        return score;
    }

    int RunWithSecondChances()
    {
        StartRun();
        PlayTo(22);
        // 22 points take the run past its first stage.
        Check(GamePlayManager.currentLevel > 1);
        Check(NextOffer().btnWatch.IsActive);
        Picture("second_chance");
        Game.WatchVideo("btnWatch");
        // A video saves the run only once, so the second offer has to be bought, and the third is
        // turned down.
        Check(!NextOffer().btnWatch.IsActive);
        Tap("UISecondChance/btnBuy");
        var third = NextOffer();
        Check(!third.Node.GetAllBelow<RewardItem>().Any(static cell => cell.gameRewardItem?.type == RewardType.NMT));
        Tap("UISecondChance/btnClose");
        return Finish("finish");
    }

    UISecondChance NextOffer()
    {
        Game.PlayLevel(reaction: null);
        var offer = Game.WaitFor<UISecondChance>();
        // The reason is read before the popup opens, to compare it with the one shown inside.
        string reason = ReasonOn(offer.btnOpenPopup.Node);
        Game.Tap(offer.btnOpenPopup);
        Expect(reason, ReasonOn(offer.panelPopup));
        return offer;
    }

    static string ReasonOn(Node part) => part.GetBelow<LoseReason>()!.txtContentFail.Text;

    void TakeGoals(int total)
    {
        // Taken before the leaderboard appears and hands out the rewards of the two goals, one of
        // which holds a SuperStaff booster.
        int staff = CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff);
        var leader = Game.ClearUntil<UILeader>();
        Game.TakeRewards();
        Game.TakeRewards();
        Expect((total, 2, staff + 1), (Me.total_score, Me.level_me, CurrencyManager.GetBoosterQuantity(BoostType.SuperStaff)));
        Game.Tap(leader.scrollLeaderBest.itemMe.btnReward);
        Picture("ranked");
        // One second past the end, without a restart: the open leaderboard must notice by itself
        // and disable its button.
        Game.Leave(TimeSpan.FromSeconds(APIManager.GetTimeRemainEvent() + 1));
        Game.Run(1.5f);
        Check(!leader.btnPlay.Interactable);
        Picture("ended");
    }

    void TakePrizes()
    {
        Game.Restart(after: TimeSpan.FromHours(2));
        var results = Game.ClearUntil<ResultPanel>();
        var table = TableManager.Instance.tableEndless;
        // Adds the gems for the rank in both leaderboards. The check below makes sure that at
        // least one of them pays.
        int prize = GemsFor(table.reward_best, Me.best_rank) + GemsFor(table.reward_total, Me.total_rank);
        int gems = CurrencyManager.GetGem();
        Check(prize > 0);
        Game.Run(1);
        Picture("prizes");
        Game.Tap(results.btnClaim);
        Tap("UILeaderEndless/btnClose");
        Game.WaitFor<UIEndlessIntro>();
        Expect((round + 1, gems), (APIManager.eventData!.id, CurrencyManager.GetGem()));

        Game.Restart();
        Game.ClearMap();
        // After the claim and a restart no round may be left with prizes to collect, which is what
        // -1 stands for.
        Expect(-1, APIManager.HasRewardEventId());
    }

    /// <summary>
    /// A rank outside the ranges, or a range without gems, counts as 0.
    /// </summary>
    static int GemsFor(List<RewardData> ranges, int rank) =>
        ranges.Find(range => range.Holds(rank))?.rewards.Find(static r => r.type == RewardType.Gem)?.number ?? 0;
}
