namespace Lobbyhop.Bot;

/// <summary>Looks at the hotel and, after the time that a person needs, taps what seems most pressing.</summary>
public sealed class Player(Finger finger, Skill skill)
{
    float wait;

    /// <summary>Once a frame.</summary>
    public void Think()
    {
        if (GamePlayManager.finishCountTime) return;
        if ((DeskPlan.NextTap() ?? WaiterPlan.NextTap(skill)) is not { } target)
        {
            wait = ReactionNow();
            return;
        }
        if ((wait -= BotGame.Step) > 0) return;
        finger.Tap(target);
        // What has been seen meanwhile takes no more thinking.
        wait = ReactionNow() * .6f;
    }

    /// <summary>Nobody is a clockwork.</summary>
    float ReactionNow() => skill.Reaction * (.75f + .5f * Stage.Current.Random.NextSingle());
}
