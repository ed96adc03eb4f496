/*
 * Plays a level without any plan: each call of Think counts down a random pause and, when it is
 * over, makes one random move. Pauses and moves are drawn from the stage's own Random, so they
 * depend on its state.
 */
using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Presses whatever there is: things, hands, boosters, the pause.</summary>
sealed class RandomPlayer(HotelGame game)
{
    static readonly string[] things = ["desk_in", "desk_out", "room_1", "room_2", "room_3", "room_4", "juice_machine", "snack_table", "closet"];

    float next;

    public void Think()
    {
        // A call counts as 1/30 second. The field starts at 0, so the first call acts right away.
        if ((next -= 1 / 30f) > 0) return;
        var random = game.Stage.Random;
        next = .8f * random.NextSingle();
        // A pause ends at the next turn, at most about .8 seconds of calls later.
        if (game.Level.isPaused)
        {
            game.Level.UnPause();
            return;
        }
        // The cases share out 400 numbers: one each for the five rare acts, 10 for the left hand
        // (5 to 14), 5 for the right, 20 for cancelling, and the other 360, nine in ten, for a
        // tap.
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
            default: game.Tap(things[random.Next(things.Length)]); break;
        }
    }

    void Boost(BoostType type) => game.Level.BoostUnlimitGPChangeEvent(new() { boostType = type, hasUnlimit = game.Stage.Random.Next(2) == 0 });
}
