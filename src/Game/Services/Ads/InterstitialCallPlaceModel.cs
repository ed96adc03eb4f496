/// <summary>The interstitial rule of one place.</summary>
public sealed class InterstitialCallPlaceModel
{
    public bool can_show;

    /// <summary>Requests that are passed over after each interstitial.</summary>
    public int num_show = 2;
}
