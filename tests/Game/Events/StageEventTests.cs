/*
 * Runs the whole game against the local server and checks how saved event progress survives
 * replies, new rounds, a logout and a restart. The constructor returns only when the map is up and
 * all three events have a round, so tests start from fetched data. They then change the saved
 * progress, provoke the change through the server, the clock or the session, let the game run, and
 * read the static event state again.
 */
using System.Text;
using EventHalloween;
using EventWT;
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.LocalServices;

namespace Lobbyhop.Tests;

/// <summary>What the three events with saved progress do with the server's answers, and with another player's data.</summary>
public sealed class StageEventTests : IDisposable
{
    readonly WholeGame game = new(new() { Won = 2 });

    public StageEventTests()
    {
        game.WaitForMap();
        game.WaitUntil(() => Rounds.All(static round => round != null));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Builds a new array at each read, so two reads are two snapshots. A null entry is an event
    /// without a fetched round.
    /// </summary>
    static EventRecord?[] Rounds => [EventManagers.eventData, EventTulip.APIManager.eventData, EventHalloween.APIManager.eventData];

    /// <summary>
    /// Text in place of data, dates that cannot be parsed and status 1 prove nothing about the
    /// round, so purchases stay. Empty data with status 0, a new id, or an end in the past are
    /// readable answers and wipe them.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"0","data":"nonsense"}""", true)]
    [InlineData("""{"status":"0","data":{"id":9999,"time_to":"soon","time_show_to":"soon"}}""", true)]
    [InlineData("""{"status":"1","data":{}}""", true)]
    [InlineData("""{"status":"0","data":{}}""", false)]
    [InlineData("""{"status":"0","data":{"id":9999,"time_to":"2099/01/01 00:00:00","time_show_to":"2099/01/01 00:00:00"}}""", false)]
    [InlineData("""{"status":"0","data":{"id":9999,"time_to":"2020/01/01 00:00:00","time_show_to":"2020/01/01 00:00:00"}}""", false)]
    public void Only_a_readable_end_or_a_new_round_wipes_what_was_bought(string reply, bool kept)
    {
        game.ClearMap();
        EventManagers.SetUnlockVip();
        EventTulip.APIManager.SetLevel(3);
        DataManager.Get().halloween.DoubleCandy = true;

        // The one key covers the requests of all three events, which therefore get the same reply.
        game.Server.Troubles["/api/event_"] = new Trouble { Body = Encoding.UTF8.GetBytes(reply) };
        StageEvents.Fetch();
        game.Run(.5f);

        bool[] left = [EventManagers.IsVipUser(), EventTulip.APIManager.GetCurrentLevel() == 3, DataManager.Get().halloween.DoubleCandy];
        Assert.Equal([kept, kept, kept], left);
    }

    [Fact]
    public void The_next_rounds_begin_on_an_open_map_but_not_under_an_open_popup()
    {
        // Copied to an array now, since a lazy query would read the new ids later and compare them
        // with themselves.
        int[] before = [.. Rounds.Select(static round => round!.id)];
        game.ClearMap();
        game.Open("UIWorldTour");
        game.Leave(TimeSpan.FromDays(14));
        StageEvents.Fetch();
        game.Run(2);
        // The fetched answer is held back while the popup is open, so the ids are still the old
        // ones.
        Assert.Equal(before, Rounds.Select(static round => round!.id));

        // Closing the popup lets the waiting rounds begin. Each id is one higher, the round
        // directly after the old one.
        game.ClearMap();
        Assert.Equal(before.Select(static id => id + 1), Rounds.Select(static round => round!.id));
    }

    /// <summary>
    /// Both rewards are earned before the clock moves on by 14 days, so the old rounds are over
    /// when the map loads. The map has to show the claims first and begin the new rounds after
    /// them. In the other order the gems would be lost with the old progress.
    /// </summary>
    [Fact]
    public void The_reward_of_a_rounds_last_level_is_the_players_before_the_next_round_wipes_it()
    {
        game.ClearMap();
        game.WaitUntil(EventTulip.APIManager.HotelDownloaded);
        EventManagers.LevelUp();
        EventTulip.APIManager.SetLevel(EventTulip.APIManager.GetCurrentStageData().level_to);
        EventTulip.APIManager.playTulip = true;
        DataManager.Get().GetDataHotel(1).Level = 35;
        int gems = CurrencyManager.GetGem();
        game.Leave(TimeSpan.FromDays(14));

        GameSceneManager.Instance.LoadScene(SCENE_NAME.MAP);
        game.ClearUntil<UIWorldTour>();
        game.Tap("free/btnClaim");
        game.ClearUntil<EventTulip.UIEventTulip>();
        game.TakeRewards();
        Assert.Equal(gems + 3 + 5, CurrencyManager.GetGem());

        // Only now do the new rounds start: the track is back at level 1 and the tulip stage at 0.
        game.ClearMap();
        Assert.Equal((1, 0), (EventManagers.GetCurrentLevel(), EventTulip.APIManager.GetCurrentStage()));
    }

    [Fact]
    public void The_heart_panels_follow_the_change_event_of_their_own_pool()
    {
        game.ClearMap();
        game.WaitUntil(EventTulip.APIManager.HotelDownloaded);
        game.Open("UIWorldTour");
        game.Open("UIEventTulip");
        Label[] hearts = [game.WaitFor<UIWorldTour>().hearts.txtHeart, game.WaitFor<EventTulip.UIEventTulip>().hearts.txtHeart];
        // Writing to the saved data changes no label. After the first event the tulip panel still
        // shows 5 although 3 is stored, which proves that it ignores the other pool's event.
        DataManager.Get().worldTour.SetInt("heart", 2);
        DataManager.Get().tulip.SetInt("heart", 3);

        EventManager.Fire(new HeartWTChangeEvent());
        Assert.Equal(["2", "5"], hearts.Select(static label => label.Text));
        EventManager.Fire(new EventTulip.HeartTulipChangeEvent());
        Assert.Equal(["2", "3"], hearts.Select(static label => label.Text));
    }

    [Fact]
    public void Past_its_last_level_the_tulip_hotel_repeats_its_own_levels_with_stricter_rules()
    {
        game.WaitUntil(EventTulip.APIManager.HotelDownloaded);
        var levels = GamePlayDataManager.Instance;
        // The levels have to be parsed from the downloaded hotel before any of them can be asked
        // for.
        levels.ParseLevelDataTulip(EventTulip.APIManager.HotelId, out _);

        // The last five levels, 21 to 25, go round: level 62 is 36 past 26, 36 modulo 5 is 1, and
        // 21 + 1 gives 22. The timings are the same object as in the source level, so a change to
        // one would show in both.
        foreach (var (level, source) in new[] { (26, 21), (30, 25), (31, 21), (62, 22) })
            Assert.Same(levels.GetLevelDataTulip(source).time_data, levels.GetLevelDataTulip(level).time_data);
        Assert.True(levels.GetLevelDataTulip(62) is { no_expire: 1, no_banished: 1, no_trash: 1 });
    }

    [Fact]
    public void A_logout_forgets_the_rounds_and_the_track_until_they_are_fetched_again()
    {
        EventManagers.LevelUp();
        // The won level must have been sent before the logout, so that no pending save takes part
        // in it.
        game.WaitUntil(static () => !DataSyncUtils.HasUnsent);

        APIServerManager.Instance.DoLogOut();

        // No frame runs between the logout and these checks, so the forgetting has to happen
        // within the call itself.
        Assert.All(Rounds, Assert.Null);
        Assert.Equal((0, false), (EventManagers.listLevel.Count, EventManagers.cacheWinLevel));
        game.WaitUntil(() => Rounds.All(static round => round != null) && EventManagers.CheckRandomFinish());
    }

    [Fact]
    public void A_stage_whose_last_pumpkin_was_found_as_the_game_closed_is_completed_once_when_it_is_shown()
    {
        var stage = new CandyStage(0);
        DataManager.Get().halloween.Candy = 100;
        // Turns just enough tiles to find every pumpkin and leaves out Complete, as if the game
        // had closed in between.
        for (int tile = 1; tile <= stage.Config.pumpkinRequired; tile++) Assert.True(stage.Flip(tile));
        var order = stage.GetOrder();
        int gems = CurrencyManager.GetGem();

        game.Restart();
        game.ClearMap();
        game.Open("UIHalloween");

        // Opening the popup has completed the stage already, so a second call is refused and the
        // 10 gems are paid once.
        Assert.False(stage.Complete());
        Assert.Equal((gems + 10, 1), (CurrencyManager.GetGem(), CandyStage.LastUnlocked.Index));
        Assert.Equal(order, stage.GetOrder());
    }
}
