/// <summary>Tutorials outside the levels; the first that fits counts.</summary>
public sealed class TableTutorialMap
{
    public List<TutorialData> configs = [];
}
