/// <summary>The interstitial rules that hold for all places.</summary>
public sealed class InterstitialConditionModel
{
    /// <summary>Levels won in the first hotel.</summary>
    public int min_level = 3;

    /// <summary>Since the last interstitial.</summary>
    public int min_seconds = 120;

    /// <summary>The rule for places that are not listed; 1 allows them.</summary>
    public int default_can_show, default_num_show = 2;
}
