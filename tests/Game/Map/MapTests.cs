/*
 * Covers the hotel map as a whole: the popups that come up by themselves, moving from hotel to
 * hotel, the camera and the play button. A test usually sets the saved data first and then calls
 * Arrive, because the map decides on arrival what to open; Run lets game time pass for animations
 * and delayed steps. CanAutoPopupList begins another walk through the popups, which is how the
 * tests check that something is shown once. Progress is read back from the hotel's saved values
 * and from the popups that are open.
 */
using GamePlay;

namespace Lobbyhop.Tests;

public sealed class MapTests
{
    [Fact]
    public void Taps_are_held_back_on_the_map_only()
    {
        using var game = new MapGame(level: 9);
        game.Arrive();
        game.Stage.Find<UIMap>()!.ShowPreventTouch();
        // The block sits on the top bar, which is still there in the level, so it has to be lifted
        // when the scene changes.
        Assert.True(TopBarManager.Instance.topBarController!.touchBlock.Active);
        game.Enter(SCENE_NAME.GAMEPLAY);
        Assert.False(TopBarManager.Instance.topBarController!.touchBlock.Active);
    }

    [Fact]
    public void The_backpack_pulses_and_then_has_its_size()
    {
        using var game = new MapGame(level: 20);
        game.Arrive();
        var backpack = UIMap.Instance!.btnBackPack.Node;
        UIMap.Instance.ZoomBackPackButton();
        // This stops in the middle of the pulse, where the button must be visibly larger; half a
        // second later its scale must be exactly 1, not just close to it.
        game.Run(.24f);
        Assert.InRange(backpack.Scale.X, 1.1f, 1.2f);
        game.Run(.5f);
        Assert.Equal(1, backpack.Scale.X);
    }

    [Fact]
    public void No_tap_gets_in_between_the_flights_of_a_win_and_the_completed_hotel()
    {
        using var game = new WholeGame(new() { Won = -1, Upgraded = true });
        game.ClearMap();
        MapGame.WinAllLevels(1);
        StarGiftManager.AddStar(1);
        Decorate.DecorateManager.cacheAddCard = true;

        MapController.Instance!.CanAutoPopupList();
        // Waits for the very moment the touch block goes. The map must already be taken by
        // something else then, or a tap could slip in before the next popup.
        game.WaitUntil(() => !UIMap.Instance!.preventTouch.Active);
        Assert.False(UIMap.IsFree());
    }

    [Fact]
    public void After_a_win_the_map_hands_over_what_has_arrived_then_offers_upgrades_then_the_next_level()
    {
        using var game = new MapGame(level: 9);
        MapGame.Hotel(1).Coins = 5000;
        // The delivery time has already passed on the game's clock and the item is not claimed, so
        // this upgrade is waiting to be handed over on arrival.
        MapGame.Hotel(1).upgrade.SaveModel(new() { id = 3, level = 2, time_dv = "2026/03/07 11:00:00" });

        game.Arrive(GamePreviousState.Win);
        Assert.True(MapGame.IsOpen(UIConstants.UIUpgradeClaim));
        // The 5000 coins would allow an upgrade at once, but the offer has to wait until the
        // delivery is claimed.
        Assert.False(MapGame.IsOpen(UIConstants.UIUpgrade));
        game.Run(5);
        game.Click("btnClaim");
        game.Run(1);
        Assert.True(MapGame.IsOpen(UIConstants.UIUpgrade));
        Assert.Equal(1, MapGame.Hotel(1).upgrade.GetModel(3).claim_dv);
        // Closing one popup is what brings the next, so the order is claim, upgrades, level goal
        // and then nothing.
        game.Close(UIConstants.UIUpgrade);
        Assert.True(MapGame.IsOpen(UIConstants.UILevelGoal));
        game.Close(UIConstants.UILevelGoal);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
    }

    [Fact]
    public void A_popup_of_an_earlier_walk_does_not_go_on_once_a_new_one_has_begun()
    {
        using var game = new MapGame(level: 9);
        MapGame.Hotel(1).Coins = 5000;
        game.Arrive(GamePreviousState.Win);
        // Keeps the upgrade screen of the first walk, so that it can be closed after a second walk
        // has begun.
        var old = PopupManager.Instance.GetActivePopup(UIConstants.UIUpgrade)!;

        game.Map.CanAutoPopupList();
        Assert.True(MapGame.IsOpen(UIConstants.UILevelGoal));
        game.Close(UIConstants.UILevelGoal);
        // With Win set again, closing an upgrade screen could lead to the level goal as it does
        // after a win. So the test fails if the old screen still carries its walk on.
        GamePlayManager.previousState = GamePreviousState.Win;
        old.OnClickBtnClose();
        game.Run(.5f);
        Assert.False(MapGame.IsOpen(UIConstants.UILevelGoal));
    }

    [Fact]
    public void A_completed_hotel_is_celebrated_once_and_opens_the_next_one_as_soon_as_its_package_is_here()
    {
        using var game = new MapGame();
        MapGame.WinAllLevels(1);
        game.Arrive();
        Assert.True(MapGame.IsOpen(UIConstants.UICompletedHotel));
        game.Click("btnLetGo");
        Assert.True(MapGame.IsOpen(UIConstants.UINavi));
        // Hotel 2 stays locked although hotel 1 is complete, because its package has not been
        // downloaded yet.
        Assert.Equal(0, MapGame.Hotel(2).UnLock);

        // The saved flag is set before the event is fired, so that whoever hears of the download
        // finds the package marked as present.
        DataManager.Get().download.SetInt("bundle_hot2", 1);
        EventManager.Fire(new BundleDownloadCompleted(2));
        Assert.Equal(1, MapGame.Hotel(2).UnLock);
        game.Close(UIConstants.UINavi);
        // A second walk over the same completed hotel must not bring the celebration back.
        game.Map.CanAutoPopupList();
        Assert.False(MapGame.IsOpen(UIConstants.UICompletedHotel));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Only_the_first_completed_hotel_shows_the_way_to_the_second(int hotel, bool shown)
    {
        using var game = new MapGame();
        MapGame.WinAllLevels(1);
        if (hotel == 2)
        {
            // For the second case hotel 2 has to be downloaded, unlocked and won as well. Its
            // reward_unlock is set to 1 so that it counts as welcomed already.
            game.Download(2);
            MapGame.Hotel(2).UnLock = 1;
            MapGame.WinAllLevels(2);
            MapGame.Hotel(2).SetInt("reward_unlock", 1);
        }
        // A value of 0 marks both lessons as not yet taught, so it is the hotel and not an earlier
        // lesson that decides whether the tutorial runs.
        foreach (string lesson in new[] { "mcomplete_hotel", "mcomplete_hotel2" }) DataManager.Get().tutorial.SetInt(lesson, 0);
        game.Arrive();
        Assert.Equal((hotel, true), (GamePlayManager.currentHotel, MapGame.IsOpen(UIConstants.UICompletedHotel)));
        Assert.Equal(shown, TutorialMapManager.Instance.IsRunning);
    }

    [Fact]
    public void A_hotel_added_after_the_completed_one_is_announced_once()
    {
        using var game = new MapGame();
        MapGame.WinAllLevels(1);
        // Without the rows above 2, hotel 2 is the only one that follows the completed hotel.
        TableManager.Instance.tableMap.datas.RemoveAll(static row => row.hotel_id > 2);
        // The celebration is marked as seen, so the popup can only come up because of the hotel
        // that follows. The announcement keeps its own mark, sh_new_ht, which ends up as 1.
        MapGame.Hotel(1).SetInt("sh_completed", 1);
        game.Arrive();
        Assert.True(MapGame.IsOpen(UIConstants.UICompletedHotel));
        game.Close(UIConstants.UICompletedHotel);
        game.Map.CanAutoPopupList();
        Assert.False(MapGame.IsOpen(UIConstants.UICompletedHotel));
        Assert.Equal(1, MapGame.Hotel(1).GetInt("sh_new_ht"));
    }

    [Fact]
    public void Hotels_earn_coins_for_their_own_purse_and_only_when_they_are_due()
    {
        using var game = new MapGame(level: 9);
        game.Arrive();
        PopupManager.Instance.OpenPopup(UIConstants.UINavi);
        var card = NaviController.Instance!.GetNaviItem(1)!;
        card.OnClickBtnClaim();
        // The second claim comes at the same moment and adds nothing: the purse holds 250 after
        // both. Four hours later one more claim brings it to 500.
        card.OnClickBtnClaim();
        Assert.Equal(250, MapGame.Hotel(1).Coins);
        game.Now = game.Now.AddHours(4);
        card.OnClickBtnClaim();
        Assert.Equal(500, MapGame.Hotel(1).Coins);
    }

    [Fact]
    public void Another_hotel_welcomes_the_player_once_and_not_over_a_level_that_was_started_meanwhile()
    {
        using var game = new MapGame(level: 9);
        (MapGame.Hotel(2).UnLock, MapGame.Hotel(2).Level) = (1, 0);
        game.Arrive();
        game.Download(2);
        GamePlayManager.previousState = GamePreviousState.Win;
        game.Map.OnChooseHotel(2, 1, null);
        Assert.Equal(GamePreviousState.Win, GamePlayManager.previousState);
        var level = game.Stage.Scenes.Load(SCENE_NAME.GAMEPLAY);
        // Holding the activation back keeps the map running while the level is already on its way,
        // which is the time in which the welcome must not appear.
        level.AllowActivation = false;
        game.Run(2);
        level.AllowActivation = true;
        game.Enter(SCENE_NAME.GAMEPLAY);
        // The welcome was dropped and not marked as given, so the next arrival on the map can
        // still make up for it.
        Assert.Equal(0, MapGame.Hotel(2).GetInt("reward_unlock"));

        game.Arrive();
        Assert.Equal(1, MapGame.Hotel(2).GetInt("reward_unlock"));
    }

    [Fact]
    public void The_landscape_rests_where_it_is_let_go_and_clouds_hide_it_from_far_away_only()
    {
        using var game = new MapGame(level: 1);
        game.Arrive();
        game.Run(2);
        var (pointers, camera) = (game.Stage.Pointers, game.Stage.DrawList.House);
        var clouds = game.Stage.Find<WorldMapItem>()!.sprite!.Node;
        pointers.Down(Vector2.Zero);
        // The pointer moves in steps with a little time after each, so the map sees a drag and not
        // a single jump.
        for (int x = 0; x <= 100; x += 20)
        {
            pointers.Move(new(x, 0));
            game.Run(.03f);
        }
        // Two seconds without movement take the speed out of the drag. Letting go after that must
        // leave the camera within 0.05 of where it was held.
        game.Run(2);
        var held = camera.Position;
        pointers.Up(new(100, 0));
        game.Run(1);
        // Dragging to the right moves the camera to the left, hence the negative X.
        Assert.True(held.X < 0 && Vector2.Distance(held, camera.Position) < .05f, $"{held} {camera.Position}");

        pointers.Wheel(Vector2.Zero, -5);
        game.Run(.5f);
        pointers.Wheel(Vector2.Zero, 8);
        game.Run(2);
        // Wheeling by 8 brings the camera near and clears the clouds; wheeling by -8 takes it away
        // again and they are fully opaque.
        Assert.Equal(0, clouds.Opacity);
        pointers.Wheel(Vector2.Zero, -8);
        game.Run(2);
        Assert.Equal(1, clouds.Opacity);
    }

    /// <summary>A trackpad, a mouse and a gaming mouse, from a slow computer to a fast screen.</summary>
    [Fact]
    public void A_swipe_carries_the_landscape_as_far_with_every_mouse_and_frame_rate()
    {
        using var game = new MapGame(level: 1);
        game.Arrive();
        game.Run(2);
        var (pointers, camera) = (game.Stage.Pointers, game.Stage.DrawList.House);
        // One fixed camera size for all runs, so that the same way of the pointer is the same way
        // in the landscape.
        camera.Size = 3.6f;
        foreach (int framesPerSecond in (int[])[20, 30, 60, 240])
            foreach (int reportsPerSecond in (int[])[60, 125, 1000])
            {
                // Each pair of rates is tried twice: let go while moving, which must glide between
                // 1.8 and 2.8, and let go after a rest of 0.2 s, which must glide less than 0.1.
                var glides = (Glide(framesPerSecond, reportsPerSecond, rest: 0), Glide(framesPerSecond, reportsPerSecond, rest: .2f));
                Assert.True(glides is ( > 1.8f and < 2.8f, < .1f), $"{framesPerSecond} frames and {reportsPerSecond} reports a second: {glides}");
            }

        // A slow computer may hear of a quick one all at once.
        camera.Position = new(-5, 0);
        Frame(10);
        pointers.Down(default);
        // Press, move and release all arrive between two frames. The camera still has to follow
        // the drag and glide on, so it ends 2.8 to 3.8 to the right of -5.
        pointers.Move(new(-100, 0));
        pointers.Up(pointers.At);
        for (int frame = 0; frame < 20; frame++) Frame(10);
        Assert.InRange(camera.Position.X, -2.2f, -1.2f);

        // How far it goes on after a swipe of 0.15 s and a rest.
        float Glide(int framesPerSecond, int reportsPerSecond, float rest)
        {
            const float Swipe = .15f, Speed = 1000;
            camera.Position = new(-5, 0);
            pointers.Down(default);
            int reports = 0;
            for (float time = 0; time < Swipe + rest; time += 1f / framesPerSecond)
            {
                // Sends the reports that have become due since the last frame. With 60 frames and
                // 125 reports a second, the second frame is at 0.0167 s, where 2.08 reports are
                // due, so numbers 0, 1 and 2 go out at 0, -8 and -16. During the rest the limit
                // stays at Swipe and no more are sent.
                for (; reports < Math.Min(time, Swipe) * reportsPerSecond; reports++) pointers.Move(new(-Speed * reports / reportsPerSecond, 0));
                Frame(framesPerSecond);
            }
            float letGo = camera.Position.X;
            // Releasing at the pointer's own place adds no movement, so what is measured from
            // letGo on is the glide alone.
            pointers.Up(pointers.At);
            // Twice the frame rate in frames is two seconds of glide, whatever the rate.
            for (int frame = 0; frame < 2 * framesPerSecond; frame++) Frame(framesPerSecond);
            return camera.Position.X - letGo;
        }

        void Frame(int framesPerSecond) => game.Stage.FrameInSteps(1.0 / framesPerSecond, static _ => { });
    }

    [Fact]
    public void Play_asks_for_a_heart_first_and_starts_the_next_level()
    {
        using var game = new MapGame(level: 1);
        DataManager.Get().currency.Hearts = 0;
        game.Arrive();
        bool wentOn = false;
        UIMap.Instance!.OnClickBtnPlay(() => wentOn = true);
        // Without a heart the popup opens, the callback is not run and the scene stays as it is.
        Assert.True(MapGame.IsOpen(UIConstants.UIBuyHeart));
        Assert.False(wentOn);
        Assert.NotEqual("GamePlay", game.Stage.Scenes.Name);

        HeartManager.AddHeart(1);
        UIMap.Instance!.OnClickBtnPlay(null);
        // Level 1 is the saved one, so play goes on to level 2.
        Assert.Equal(2, GamePlayManager.currentLevel);
    }
}
