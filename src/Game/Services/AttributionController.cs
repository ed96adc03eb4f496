/// <summary>Reports to the attribution service.</summary>
public static class AttributionController
{
    public static void TrackPurchase(string productId, float price, string transactionId) { }
}
