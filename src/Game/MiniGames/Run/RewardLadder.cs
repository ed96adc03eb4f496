/// <summary>Where a score stands among a game's reward stages, of which there are at least two.</summary>
public readonly record struct RewardLadder(List<MiniGameStage> Stages, int Score)
{
    /// <summary>The part of the bar that stands for the stages reached so far.</summary>
    const float ReachedPart = .4f;

    /// <summary>-1 before the first stage.</summary>
    int Index
    {
        get
        {
            int score = Score;
            return Stages.FindLastIndex(stage => stage.goal_score <= score);
        }
    }

    /// <summary>The one stage that the run pays if it ends now. Null before the first.</summary>
    public MiniGameStage? Reached => Stages.ElementAtOrDefault(Index);

    /// <summary>The next stage; in the end the last one.</summary>
    public MiniGameStage Target => Stages[Math.Min(Index + 1, Stages.Count - 1)];

    /// <summary>The stage before <see cref="Target"/>, if there is one.</summary>
    public MiniGameStage? Passed => Stages.ElementAtOrDefault(Math.Min(Index, Stages.Count - 2));

    public float Fill => Math.Clamp(float.Lerp(Index < 0 ? 0 : ReachedPart, 1, (float)Score / Target.goal_score), 0, 1);
}
