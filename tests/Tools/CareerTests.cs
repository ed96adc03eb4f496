/*
 * Plays the game from a fresh start with a simulated player and asserts both the progress made and
 * an empty error log. One test steps the frames itself and watches how people walk; the other
 * leaves the playing to a CareerRun and looks at the chapter reached.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>The beginning of what "career" of tools/Bot plays to the end.</summary>
public class CareerTests
{
    /// <summary>
    /// Compared with a time that grows by 1/30 per frame, so the loop gives up after about 27,000
    /// frames.
    /// </summary>
    const float Patience = 900;

    [Fact]
    public void A_newcomer_finds_from_the_first_start_to_the_first_upgrade_and_on()
    {
        using var game = new WholeGame(new());
        var (newcomer, gait) = (new Newcomer(game, reaction: .8f), new GaitWatch(new HotelGame(game.Stage)));
        for (float time = 0; time < Patience && !HasArrived(); time += 1 / 30f)
        {
            game.Frame();
            newcomer.Think();
            if (GamePlayManager.Instance is { inGame: true, isPaused: false }) gait.Look();
        }
        // Comes before the check of arrival, so that a run stuck because of an error shows that
        // error first.
        Assert.Equal([], LoggedErrors.Take());
        Assert.True(HasArrived(), $"Still in {game.Stage.Scenes.Name}, level {GamePlayManager.currentLevel}");
        Assert.Equal(1, StarGiftManager.GetClaimIndex(1));
    }

    [Fact]
    public void The_first_two_chapters_are_finished_on_the_way_with_what_is_free()
    {
        using var career = new CareerRun(new(), reaction: .8f, pictures: null);
        Assert.True(career.Play(untilHotel: 1, untilLevel: 14));
        Assert.Equal([], LoggedErrors.Take());
        Assert.Equal(3, ChapterManager.GetCurrentChapterId());
    }

    /// <summary>In the fourth level, with a better juice machine.</summary>
    static bool HasArrived() =>
        GamePlayManager.Instance is { inGame: true } && GamePlayManager.currentLevel == 4 && UpgradeUtils.GetUpgradedPart(1) > 0;
}
