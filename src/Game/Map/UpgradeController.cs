/// <summary>Where the hotel's things are upgraded.</summary>
public sealed class UpgradeController : UIPopup
{
    public sealed record UpgradeArgs(int mapId, UpgradeConfig data, int exchangeRate);
}
