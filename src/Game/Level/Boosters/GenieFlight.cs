/*
 * Plays a flight whenever onUsingGenie is raised: the genie rises to twice his size, rushes on to
 * a second point, fades out and is switched off.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>The genie leaves his lamp and rushes past the rooms.</summary>
public sealed class GenieFlight : Component
{
    const float RiseSeconds = .3f, RushSeconds = .65f, GoneSeconds = .2f;

    Vector2 lamp;
    Sequence? flight;

    public Node genie = null!, from = null!, to = null!;

    public bool IsFlying => genie.Active;

    protected override void OnCreate()
    {
        // Read before the first flight moves him, so that each flight can start from the same
        // place.
        lamp = genie.At;
        this.ListenUntilDestroyed(GamePlayManager.onUsingGenie, Fly);
    }

    void Fly()
    {
        AudioManager.Instance.PlayAudio(AudioConstant.Room_Clean);
        // A flight cut short leaves him displaced, enlarged or faded, hence the full reset below.
        flight?.Kill();
        genie.Active = false;
        (genie.At, genie.Scale, genie.Opacity, genie.Active) = (lamp, Vector2.One, 1, true);
        flight = Node.Sequence();
        flight.Append(genie.MoveAtTo(from.At, RiseSeconds)).Join(genie.ScaleTo(2, RiseSeconds))
            .Append(genie.MoveAtTo(to.At, RushSeconds).Eased(Ease.InSine))
            .Append(genie.FadeTo(0, GoneSeconds))
            .Then(() => genie.Active = false);
    }
}
