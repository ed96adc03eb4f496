namespace Lobbyhop.Bot;

/// <summary>Looks at the hotel and, after the time that a person needs, taps what seems most pressing.</summary>
public sealed class Player(Finger finger, Skill skill)
{
    readonly WaiterPlan plan = new(skill);
    readonly DeskPlan desk = new();
    float wait;

    /// <summary>Once a frame.</summary>
    public void Think()
    {
        if (GamePlayManager.finishCountTime) return;
        if ((desk.Next() ?? plan.Next()) is not { } tap)
        {
            wait = ReactionNow();
            return;
        }
        if ((wait -= BotGame.Step) > 0) return;
        tap(finger);
        // What has been seen meanwhile takes no more thinking.
        wait = ReactionNow() * .6f;
    }

    /// <summary>Nobody is a clockwork.</summary>
    float ReactionNow() => skill.Reaction * (.75f + .5f * Stage.Current.Random.NextSingle());
}
