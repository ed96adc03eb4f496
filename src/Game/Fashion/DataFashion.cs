using GamePlay;

/// <summary>The outfits that the player owns and uses. Their bonuses are percentages.</summary>
public sealed class DataFashion() : DataRecord<DataFashionModel>("fashion")
{
    /// <summary>The outfit that the waiter or the receptionist wears.</summary>
    public FashionData? GetFashionUsing(CharType who)
    {
        var table = TableManager.Instance.tableFashion;
        return who == CharType.MainChar
            ? table.list_waiter.Find(f => f.id == Record.us.wid) ?? table.list_waiter.FirstOrDefault()
            : table.list_receptionist.Find(f => f.id == Record.us.rid) ?? table.list_receptionist.FirstOrDefault();
    }

    public string GetFashionGamePlayPrefabName(CharType who) =>
        GetFashionUsing(who)?.gameplay_prefab ?? (who == CharType.MainChar ? "waiter_1" : "receptionist_1");

    public float GetFashionMoveSpeed(CharType who, int hotelId) => Bonus(who, hotelId, static f => (f.move_speed, f.list_move_speed_hotel));
    public float GetFashionLevelCoin(CharType who, int hotelId) => Bonus(who, hotelId, static f => (f.level_coin, f.list_level_coin_hotel));
    public float GetFashionWorkTime(CharType who, int hotelId) => Bonus(who, hotelId, static f => (f.work_time, f.list_work_time_hotel));

    /// <summary>Guests look at the receptionist only.</summary>
    public float GetFashionPatience(CharType who, int hotelId) =>
        who == CharType.MainChar ? 0 : Bonus(who, hotelId, static f => (f.cus_checkin_patience, f.list_cus_checkin_patience_hotel));

    float Bonus(CharType who, int hotelId, Func<FashionData, (float Percent, List<int> Hotels)> read)
    {
        if (GetFashionUsing(who) is not { } outfit) return 0;
        var (percent, hotels) = read(outfit);
        bool counts = hotels.Count == 0 || hotels.Contains(hotelId) || hotels.TrueForAll(static h => h < 0) && !hotels.Contains(-hotelId);
        return counts ? percent : 0;
    }
}
