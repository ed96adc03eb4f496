/// <summary>Progress of one achievement. The members are named as stored.</summary>
public sealed class AchievementModel
{
    public int id;
    public int score;

    /// <summary>Steps claimed.</summary>
    public int cls;

    /// <summary>The number of the last step that the map has announced.</summary>
    public int rcm;
}
