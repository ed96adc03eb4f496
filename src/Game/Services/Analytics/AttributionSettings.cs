/// <summary>The tokens by which the attribution service knows the game and the events that are sent to it directly.</summary>
public sealed class AttributionSettings
{
    public string appToken = "lobbyhop0001";
    public string purchase = "buyiap";
    public string interstitialShown = "adintr";
    public string videoShown = "advide";
    public string videoRewarded = "adrewd";
}
