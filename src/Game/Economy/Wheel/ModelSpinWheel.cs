public sealed class ModelSpinWheel
{
    public int spinType;

    /// <summary>Upper end of the draws from 0 to 99 that hit this slice.</summary>
    public int percentTo;
    public List<GameRewardItem> rewards = [];
}
