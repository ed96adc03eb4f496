/// <summary>Progress of one chapter quest. The members are named as stored.</summary>
public sealed class QuestData
{
    /// <summary>Current score.</summary>
    public int cs;

    /// <summary>1: claimed.</summary>
    public int icl;
}
