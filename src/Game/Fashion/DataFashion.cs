using GamePlay;
using Newtonsoft.Json;

/// <summary>The outfits that the player owns and uses. Their bonuses are percentages.</summary>
public sealed class DataFashion() : DataRecord<DataFashionModel>("fashion")
{
    const string ShowedKey = "fs_show", WinsKey = "win_c";

    /// <summary>Wins since the offer last opened by itself; null before the first is counted.</summary>
    public int? WinCount => HasInt(WinsKey) ? GetInt(WinsKey) : null;

    public void SetWinCount(int wins) => SetInt(WinsKey, wins);

    public int GetIdInUse(CharType who) => who == CharType.MainChar ? Record.us.wid : Record.us.rid;
    public bool CheckUsingFashionDefault(CharType who) => GetIdInUse(who) == DefaultId(who);

    /// <summary>It is bought, or what everybody starts with.</summary>
    public bool CheckIsOwn(FashionData outfit) => outfit.id == DefaultId(outfit.Wearer) || BoughtIds(outfit).Contains(outfit.id);

    public void SetOwn(FashionData outfit)
    {
        if (CheckIsOwn(outfit)) return;
        BoughtIds(outfit).Add(outfit.id);
        AddChangedData(outfit.IsForWaiter ? "ow" : "or", BoughtIds(outfit));
        SaveRecord();
    }

    public void SetCurrent(FashionData outfit)
    {
        if (outfit.IsForWaiter) Record.us.wid = outfit.id;
        else Record.us.rid = outfit.id;
        AddChangedData("us", Record.us);
        SaveRecord();
    }

    /// <summary>What the waiter or the receptionist wears: the default, if the table no longer has the outfit in use.</summary>
    public FashionData? GetFashionUsing(CharType who)
    {
        var outfits = TableManager.Instance.tableFashion.GetList(who);
        return outfits.Find(f => f.id == GetIdInUse(who)) ?? outfits.Find(f => f.id == DefaultId(who));
    }

    public string GetFashionGamePlayPrefabName(CharType who) =>
        GetFashionUsing(who)?.gameplay_prefab ?? (who == CharType.MainChar ? "waiter_1" : "receptionist_1");

    public float GetFashionMoveSpeed(CharType who, int hotelId) => GetFashionUsing(who)?.MoveSpeed.In(hotelId) ?? 0;
    public float GetFashionLevelCoin(CharType who, int hotelId) => GetFashionUsing(who)?.LevelCoin.In(hotelId) ?? 0;
    public float GetFashionWorkTime(CharType who, int hotelId) => GetFashionUsing(who)?.WorkTime.In(hotelId) ?? 0;

    /// <summary>Guests look at the receptionist only.</summary>
    public float GetFashionPatience(CharType who, int hotelId) =>
        who == CharType.MainChar ? 0 : GetFashionUsing(who)?.CusCheckinPatience.In(hotelId) ?? 0;

    /// <summary>The ids that the offer has recommended.</summary>
    public List<int> GetListFashionShowed()
    {
        try
        {
            return JsonUtils.DeserializeObject<List<int>>(GetString(ShowedKey)) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error("GetListFashionShowed : " + e.Message);
            SetString(ShowedKey, "[]");
            return [];
        }
    }

    public void AddListFashionShowed(int id) => SetString(ShowedKey, JsonUtils.SerializeObject(GetListFashionShowed().Union([id])));

    static int DefaultId(CharType who) =>
        who == CharType.MainChar ? FashionUsingModel.DefaultWaiter : FashionUsingModel.DefaultReceptionist;

    List<int> BoughtIds(FashionData outfit) => outfit.IsForWaiter ? Record.ow : Record.or;
}
