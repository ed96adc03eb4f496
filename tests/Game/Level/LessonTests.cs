/*
 * Plays the lessons of the first levels as a new player would and checks that they end, leave
 * nothing behind and survive a restart. NewPlayer supplies the spot to tap as Light, which is null
 * while nothing is lit. The state of a lesson sits in static flags of TutorialController, so the
 * tests read it there after finishing, leaving or restarting a level.
 */
using GamePlay;

namespace Lobbyhop.Tests;

public class LessonTests
{
    static readonly Vector2 corner = new(-600, -340), pause = new(-590, 312), waiter = new(130, -110);

    /// <summary>However quickly or slowly, and whatever else is tapped meanwhile.</summary>
    [Theory]
    [InlineData(1, .3f), InlineData(1, 20)]
    [InlineData(2, .3f), InlineData(2, 20)]
    [InlineData(3, .3f), InlineData(3, 20)]
    [InlineData(4, .3f), InlineData(4, 20)]
    [InlineData(5, 1), InlineData(6, 1), InlineData(9, 1), InlineData(10, 1), InlineData(12, 1), InlineData(13, 1), InlineData(18, 1)]
    [InlineData(1, 1, 2), InlineData(5, 1, 2)]
    [InlineData(1, 1, 3), InlineData(4, 1, 3), InlineData(9, 1, 3), InlineData(15, 1, 3)]
    [InlineData(1, 1, 4), InlineData(5, 1, 4), InlineData(10, 1, 4), InlineData(10, 60, 4), InlineData(18, 1, 4)]
    [InlineData(1, .3f, 5), InlineData(1, 20, 5), InlineData(6, 1, 5), InlineData(11, 1, 5)]
    public void A_player_who_taps_the_light_finishes_the_lesson(int level, float reaction, int hotel = 1)
    {
        using var game = new NewPlayer(level - 1, hotel);
        game.StartLevel(level);
        // A round lasts reaction + 0.5 seconds and the limit is 300: a reaction of 60 gets five
        // rounds, one of 0.3 about 375.
        for (float time = 0; TutorialController.hasTut && time < 300; time += reaction + .5f)
        {
            game.Run(reaction);
            game.Shoot($"{hotel}_{level}_{reaction:00}");
            game.Tap(pause);
            game.Tap(waiter);
            game.Run(.5f);
            // Without a light the tap goes to the corner, so a round has its stray taps even
            // between two steps.
            game.Tap(game.Light ?? corner);
        }
        Assert.False(TutorialController.hasTut);
        Assert.Equal([], LoggedErrors.Take());
        Assert.False(UIFocusHelper.Instance.IsActiveFocus());

        // The lesson cost no time; the clock runs again, at the latest when a rocket has burnt out.
        int limit = game.Level.currentLevelData.time_limit;
        game.Run(13);
        // Of these 13 seconds, 2 to 14 may be gone from the clock: a limit of 100 allows 86 to 98.
        Assert.InRange(UiTopbarGameplay.Instance!.GetTimeRemain(), limit - 14, limit - 2);
        Assert.True(PopupManager.Instance.IsNoActivePopup());
    }

    [Fact]
    public void A_lesson_that_is_left_does_not_follow_into_the_next_level()
    {
        using var game = new NewPlayer(0);
        game.StartLevel(1);
        while (game.Light == null) game.Run(.1f);
        game.Level.RefreshLevel();
        game.StartLevel(30);
        game.Run(1);
        // These flags are static and would outlive the level if leaving it did not reset them.
        Assert.False(TutorialController.hasTut || TutorialController.pauseCreatCus || TutorialController.pauseCusTimer
            || TutorialController.pauseTopBarTime);
        Assert.False(UIFocusHelper.Instance.IsActiveFocus());
        Assert.Null(game.Light);
    }

    [Fact]
    public void Looking_elsewhere_pauses_a_level_but_no_lesson()
    {
        using var game = new NewPlayer(0);
        game.StartLevel(1);
        while (game.Light == null) game.Run(.1f);
        game.Stage.SetFocus(false);
        Assert.False(game.Level.isPaused);

        TutorialController.Instance!.FinishTutorial();
        // The same loss of focus as before, but with the lesson finished it now pauses the level.
        game.Stage.SetFocus(false);
        Assert.True(game.Level.isPaused);
        Assert.True(PopupManager.Instance.IsActivePopup(UIConstants.UIGamePause));
    }

    [Fact]
    public void A_lesson_that_begins_again_is_not_ended_by_the_guard_of_its_last_run()
    {
        using var game = new WholeGame(new() { Won = 2 });
        game.ClearMap();
        game.EnterLevel();
        double restarted = game.Stage.Clock.RealSeconds;
        LevelExit.Restart();
        game.WaitUntil(() => TutorialController.Instance!.currentStep == 1);
        float banner = (float)(game.Stage.Clock.RealSeconds - restarted);

        // The first step begins again just before its guard of 30 seconds would run out.
        game.Run(29 - banner);
        LevelExit.Restart();
        // With a banner of 4 seconds, the step begins at 4 and its guard is due at 34. The restart
        // at 29 brings the step back at 33, and the check comes at 36, after the old guard but
        // well before the new one.
        game.Run(banner + 3);
        Assert.True(TutorialController.hasTut);
    }
}
