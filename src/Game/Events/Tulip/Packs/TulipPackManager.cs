/// <summary>The packs of the tulip event are offered one after the other, each once a round.</summary>
public static class TulipPackManager
{
    static DataTulip Saved => DataManager.Get().tulip;

    public static bool IsBuyPackId(int eventId, int packId) => Saved.GetInt($"b_{eventId}_{packId}") == 1;
    public static void SetBuyPackId(int eventId, int packId) => Saved.SetInt($"b_{eventId}_{packId}", 1);

    /// <summary>The pack after the last one bought. Null after the last pack, and while the event is not open to the player.</summary>
    public static TulipPackData? GetAvailablePackData()
    {
        if (EventTulip.APIManager.eventData is not { SecondsLeft: > 0 } round || !EventTulip.APIManager.UnlockFeature()) return null;
        var packs = TableManager.Instance.tableTulipPack.configs;
        return packs.ElementAtOrDefault(packs.FindLastIndex(pack => IsBuyPackId(round.id, pack.id)) + 1);
    }
}
