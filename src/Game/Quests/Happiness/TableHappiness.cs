/// <summary>
/// Picks one of the configured tasks at random, or null when there are none.
/// </summary>
public sealed class TableHappiness
{
    public HappinessConfig configs = new();

    public HappinessTaskData? getRandomTask() =>
        configs.tasks is [] ? null : configs.tasks[Stage.Current.Random.Next(configs.tasks.Count)];
}
