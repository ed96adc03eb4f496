using GamePlay;

namespace Lobbyhop.Tests;

/// <summary>Sees to it that feet go when people do: nobody glides, and nobody walks on the spot.</summary>
sealed class GaitWatch(HotelGame game)
{
    /// <summary>Frames that a turn or a stop may take.</summary>
    const int Grace = 3;

    readonly Dictionary<CharacterBase, (Vector2 Place, int Odd)> seen = [];

    /// <summary>After each frame, unless the level is paused.</summary>
    public void Look()
    {
        Look(PlayerController.Instance!);
        Look(ReceptionistController.Instance!);
        foreach (var guest in game.Guests.listCustomer) Look(guest);
    }

    void Look(CharacterBase who)
    {
        if (!who.Node.Active || who.Node.Scale == Vector2.Zero || Rides(who))
        {
            seen.Remove(who);
            return;
        }
        var (place, animation) = (who.Node.WorldPosition, who.currSkeleton.Animation);
        var (before, odd) = seen.GetValueOrDefault(who, (place, 0));
        bool moves = Vector2.Distance(place, before) > .001f;
        odd = moves == animation is "Walk" or "Run" ? 0 : odd + 1;
        if (odd > Grace) Assert.Fail($"{who.Node.Name}, {who.status}, plays {animation} and {(moves ? "moves" : "stands")}.");
        seen[who] = (place, odd);
    }

    bool Rides(CharacterBase who) => who.Node.Parent != game.Guests.Node || who is CustomerController { HasVehicle: true };
}
