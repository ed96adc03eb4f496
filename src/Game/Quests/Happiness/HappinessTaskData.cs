/// <summary>
/// Describes one task; a time of 0 or less means the popup's default seconds.
/// </summary>
public sealed class HappinessTaskData
{
    public int task_id;
    public int task_type;
    public int time;
}
