/// <summary>Won levels give stars, and stars open boxes.</summary>
public static class StarGiftManager
{
    sealed class Shared { public bool NeedsAnimation; }
    static readonly PerStage<Shared> shared = new(static () => new());

    /// <summary>The map has not yet shown the last star.</summary>
    public static ref bool needPlayAnim => ref shared.Value.NeedsAnimation;

    public static bool IsUnLock() => GameUtils.IsFeatureUnlocked(Rules.starGiftUnlock);

    /// <summary>For a won level.</summary>
    public static void AddStar(int hotelId)
    {
        if (!IsUnLock())
        {
            Log.Error("AddStar Lock");
            return;
        }
        if (IsCompleteAllStage(hotelId)) return;
        DataManager.Get().GetDataHotel(hotelId).StarGift += Rules.starGiftAdd;
        needPlayAnim = true;
    }

    /// <summary>The hotel has no box left to reach.</summary>
    public static bool IsCompleteAllStage(int hotelId) =>
        BoxesOf(hotelId) is [.., var last] && DataManager.Get().GetDataHotel(hotelId).StarGift >= last.require_star;

    /// <summary>A hotel's own boxes, or those of all hotels.</summary>
    public static List<StarGiftData>? BoxesOf(int hotelId)
    {
        var boxes = TableManager.Instance.tableStarGift.data;
        return boxes.GetValueOrDefault("hotel" + hotelId) ?? boxes.GetValueOrDefault("hotel_all");
    }

    static TableGlobal Rules => TableManager.Instance.tableGlobal;
}
