namespace GamePlay;

/// <summary>What one level teaches. The last step must offer a tap: nothing else ends a lesson.</summary>
public sealed class TutGamePlayConfig : Component
{
    public int level;
    public List<TutModel> tutModels = [];
}
