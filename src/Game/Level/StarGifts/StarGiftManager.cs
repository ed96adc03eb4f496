/// <summary>Won levels give stars, and stars open boxes, stage by stage.</summary>
public static partial class StarGiftManager
{
    static readonly PerSave<bool> needsAnimation = new(static () => false);

    /// <summary>The map has not yet shown the last star.</summary>
    public static ref bool needPlayAnim => ref needsAnimation.Value;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;
    static DataHotel Record(int hotelId) => DataManager.Get().GetDataHotel(hotelId);

    public static bool IsUnLock() => GameUtils.IsFeatureUnlocked(Rules.starGiftUnlock);

    public static int GetStage(int hotel_id) => Record(hotel_id).StarStage;
    public static void SetStage(int hotel_id, int idx) => Record(hotel_id).StarStage = idx;
    public static int GetClaimIndex(int hotel_id) => Record(hotel_id).StarClaimIndex;
    public static void SetClaimIndex(int hotel_id, int idx) => Record(hotel_id).StarClaimIndex = idx;

    /// <summary>For a won level, once there are star gifts.</summary>
    public static void AddStar(int hotel_id)
    {
        if (!IsUnLock())
        {
            Log.Info("AddStar Lock");
            return;
        }
        if (IsCompleteAllStage(hotel_id)) return;
        Record(hotel_id).StarGift += Rules.starGiftAdd;
        needPlayAnim = true;
    }

    /// <summary>The hotel has no box left to reach.</summary>
    public static bool IsCompleteAllStage(int hotel_id) =>
        BoxesOf(hotel_id) is [.., var last] && Record(hotel_id).StarGift >= last.require_star;

    /// <summary>A hotel's own boxes, or those of all hotels.</summary>
    public static List<StarGiftData>? BoxesOf(int hotel_id)
    {
        var boxes = TableManager.Instance.tableStarGift.data;
        return boxes.GetValueOrDefault("hotel" + hotel_id) ?? boxes.GetValueOrDefault("hotel_all");
    }
}
