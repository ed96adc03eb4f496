public sealed class ReplayLevelData
{
    /// <summary>The first level that comes back.</summary>
    public int startLevelData;
    public List<StageReplayData> stageData = [];
}
