/*
 * Acts at random on a running level, to be called once per frame of a thirtieth of a second, as
 * HotelGame.Run does with its callback. Think counts down a pause of up to .8 seconds, then does
 * one thing drawn from the stage's random numbers.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Presses whatever there is: things, hands, boosters, the pause.</summary>
sealed class RandomPlayer(HotelGame game)
{
    float next;

    public void Think()
    {
        if ((next -= 1 / 30f) > 0) return;
        var random = game.Stage.Random;
        next = .8f * random.NextSingle();
        // A paused level is only resumed; nothing else is pressed in that turn.
        if (game.Level.isPaused)
        {
            game.Level.UnPause();
            return;
        }
        // Of 400 numbers, 0 to 4 are rare deeds, 5 to 14 the left hand, 15 to 19 the right, 20 to
        // 39 cancelling, and the other 360 tap a thing.
        switch (random.Next(400))
        {
            case 0: game.Level.PauseGame(false); break;
            case 1: game.Level.UsingGenie(); break;
            case 2:
                game.Level.UsingRocket();
                UiTopbarGameplay.Instance!.UsingRocket();
                break;
            case 3: Boost(BoostType.SuperStaff); break;
            case 4: Boost(BoostType.SuperMachines); break;
            case < 15: HandUiController.Instance!.OnClickBtnHandLeft(); break;
            case < 20: HandUiController.Instance!.OnClickBtnHandRight(); break;
            case < 40: HandUiController.Instance!.OnClickBtnCancelMove(); break;
            default:
                var things = InteractItemManager.Instance!.listInteractItem;
                game.Tap(things[random.Next(things.Count)].Node.Name);
                break;
        }
    }

    void Boost(BoostType type) =>
        game.Level.BoostUnlimitGPChangeEvent(new() { boostType = type, hasUnlimit = game.Stage.Random.Next(2) == 0 });
}
