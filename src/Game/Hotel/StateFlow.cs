namespace GamePlay;

/// <summary>Which look of a machine follows which.</summary>
public sealed class StateFlow : Component
{
    public List<FlowData> flowDatas = [];

    public FlowData? GetFlowData(string startAnim) => flowDatas.Find(f => f.animStart == startAnim);
}
