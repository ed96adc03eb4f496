public sealed class HappinessConfig
{
    public List<HappinessTaskData> tasks = [];

    /// <summary>Tasks a day.</summary>
    public int limit = 5;
}
