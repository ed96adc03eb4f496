namespace GamePlay;

/// <summary>Which look of a machine follows which: from rest to work and back.</summary>
public sealed class StateFlow : Component
{
    public List<FlowData> flowDatas = [];

    public FlowData? GetFlowData(string startAnim) => flowDatas.Find(f => f.animStart == startAnim);

    /// <summary>On to the next look, be it a picture or a figure's movement that lasts for some seconds.</summary>
    public void GoOn(float seconds = 0)
    {
        if (Get<CollectionItem>() is { } pictures)
        {
            if (GetFlowData(pictures.currentAnim) is { } next) pictures.SetAnim(next.animTo);
        }
        else if (Get<SkeletonAnimController>() is { } figure && GetFlowData(figure.GetCurrentAnim()) is { } movement)
        {
            if (seconds > 0) figure.PlayAnim(movement.animTo, seconds);
            else figure.SetAnim(movement.animTo);
        }
    }
}
