/// <summary>
/// Pairs a newer version's notice with a reward; both start non-null.
/// </summary>
public sealed class TableUpdateVersion
{
    public UpdateVersionData update_data = new();
    public RewardUpdateVersionData reward_update = new();
}
