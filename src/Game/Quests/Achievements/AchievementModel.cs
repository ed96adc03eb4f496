/// <summary>Progress of one achievement. The members are named as stored.</summary>
public sealed class AchievementModel
{
    public int id;
    public int score;

    /// <summary>Steps claimed.</summary>
    public int cls;

    /// <summary>The step that was recommended last.</summary>
    public int rcm;
}
