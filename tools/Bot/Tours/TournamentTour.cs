/*
 * Follows one tournament through a single save, from its intro to the start of the next. ReadIntro
 * stores the event, and the later steps use its id, join requirement and time left, so it has to
 * run first. Qualify wins levels until the group opens, Browse compares the map with the ranking
 * two days later, and TakePrize lets the time run out and checks the gems.
 */
using EventHT;
using Lobbyhop.LocalServices;
using APIManager = EventHT.APIManager;

namespace Lobbyhop.Bot;

/// <summary>A tournament: qualifying with one win offline, joining, a loss, the group, the prize, the next round.</summary>
sealed class TournamentTour : Tour
{
    const string AddScore = "/api/event_ht_add_score";

    EventModel tournament = null!;

    int Score => APIManager.GetMeData(tournament.id)!.score;

    protected override void Play()
    {
        // The map is not cleared, because ReadIntro needs the quest popup that opens by itself.
        Begin(new() { Won = 18, Upgraded = true }, clearMap: false);
        ReadIntro();
        Qualify();
        Browse();
        TakePrize();
    }

    void ReadIntro()
    {
        var quest = Game.ClearUntil<UIQuest>();
        tournament = APIManager.eventData!;
        Expect(EventCountType.Like, tournament.count_by);
        Game.Tap(quest.btnReward);
        Picture("intro");
        Game.Tap(quest.btnInfor);
        Game.Run(2);
        Picture("info");
        Tap("btnBlur", "UIQuestHT/btnPlay");
        Game.WaitFor<UIUserProfile>();
        Game.ClearMap();
    }

    int Win()
    {
        Game.WinLevel();
        return GamePlayManager.dataCount.likes;
    }

    void Qualify()
    {
        // The first win cannot report its score. After the connection is back a lost level
        // follows, and the score must then equal the likes of that win: they were sent late, and
        // the loss added none.
        Game.Server.Troubles[AddScore] = Trouble.Offline;
        int likes = Win();
        Game.ClearMap();
        Game.Server.Troubles[AddScore] = null;
        Game.LoseLevel();
        Game.ClearMap();
        Expect(likes, Score);

        likes += Win();
        var flight = Game.ClearUntil<ScoreFlight>();
        // The flight shows both wins together: 12 likes and then 15 would give x27.
        Expect($"x{likes}", flight.txtAmount.Text);
        Picture("flight");
        // Clears the map before each win and not after it, so that the popups following the last
        // win are still there to be met below.
        while (likes < tournament.join_require)
        {
            Game.ClearMap();
            likes += Win();
        }
        Game.ClearUntil<UIQuest>();
        Game.ClearUntil<UILeader>();
        Expect(likes, Score);
        Check(HeartManager.GetUnlimitTime() > 0);
    }

    void Browse()
    {
        var leader = Game.WaitFor<UILeader>();
        Expect(30, leader.scrollView.Count);
        Picture("group");
        Game.ClearMap();
        Game.Restart(after: TimeSpan.FromDays(2));
        Game.ClearMap();
        Picture("map");
        string rank = Stage.Find<EventController>()!.txtRank.Text;
        Tap("btnTournament");
        leader = Game.WaitFor<UILeader>();
        Expect(rank, leader.itemMe.txtRank.Text);
        Check(leader.itemMe.Node.At.Y < -400);
        Game.Tap(leader.itemMe.btnReward);
        Picture("overtaken");
        // The rank counts from 1 and the rows from 0, so rank 12 is row 11. Once that row is
        // scrolled into view, the player's own item must lie exactly on it, which the gift
        // buttons' positions show.
        int index = int.Parse(rank) - 1;
        leader.scrollView.MoveTo(index - 1);
        Game.Frame();
        Check(Vector2.Distance(leader.itemMe.btnReward.Node.WorldPosition, GiftOfRow(leader, index)) < .01f);
    }

    static Vector2 GiftOfRow(UILeader leader, int index) =>
        leader.scrollView.ShownRow(index)!.Get<LeaderItem>()!.btnReward.Node.WorldPosition;

    void TakePrize()
    {
        Game.Restart(after: TimeSpan.FromSeconds(tournament.SecondsLeft + 60));
        int gems = 0;
        // The prize may be booked by the time the results show. The balance is therefore noted
        // after each frame on the map without them, and the last one noted is the balance before
        // the prize.
        Game.FramePassed += CountGems;
        var leader = Game.ClearUntil<UILeader>();
        Game.FramePassed -= CountGems;
        int rank = int.Parse(leader.itemMe.txtRank.Text);
        int prize = APIManager.GetRewardValue(tournament.id)!.Find(range => range.Holds(rank))!.GetReward()[0].number;
        Game.Run(.7f);
        Picture("results");
        Game.TakeRewards();
        Expect(gems + prize, CurrencyManager.GetGem());
        Game.WaitFor<UIQuest>();
        Expect(tournament.id + 1, APIManager.eventData!.id);

        Game.Restart();
        Game.ClearMap();
        // After another start no reward may be pending, or the prize could be taken twice.
        Expect(-1, APIManager.HasRewardEventId());

        void CountGems()
        {
            if (Game.IsOnMap && Stage.Find<UILeader>() == null) gems = CurrencyManager.GetGem();
        }
    }
}
