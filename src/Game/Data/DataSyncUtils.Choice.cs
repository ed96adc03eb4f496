using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

public static partial class DataSyncUtils
{
    /// <summary>
    /// Whether the server's copy is ahead: the last hotel in which the two differ decides, by being open, by its level or
    /// by its upgrades; when none does, gems and coins do. No card: the copy cannot be read, so the player has to choose.
    /// </summary>
    public static bool IsServerDataHigher(string serverData, out ChooseDataModel? chooseDataModel)
    {
        chooseDataModel = null;
        ServerCopy server;
        try
        {
            server = new ServerCopy(serverData);
        }
        catch (JsonException e)
        {
            Log.Error($"IsServerDataHigher : {e}");
            return false;
        }

        int candidate = 1, ahead = 0;
        foreach (int hotel in HotelDataManager.GetListMapData().Select(m => m.hotel_id).Reverse())
        {
            bool open = IsOpen(server, hotel);
            if (!open && !HotelDataManager.IsUnLock(hotel)) continue;
            candidate = hotel;
            ahead = Compare(server, hotel, open);
            if (ahead != 0) break;
        }
        var there = server.Hotel(candidate);
        if (ahead == 0 && (server.Gems > CurrencyManager.GetGem() || there.Coins > CurrencyManager.GetCoin(candidate))) ahead = 1;
        chooseDataModel = Card(there, candidate, server.Gems);
        return ahead > 0;
    }

    /// <summary>Hotel 1 is open to everybody, whatever a copy says.</summary>
    static bool IsOpen(ServerCopy server, int hotel) => hotel == 1 || server.Hotel(hotel).UnLock == 1;

    /// <summary>Above 0: the server's copy is ahead in this hotel.</summary>
    static int Compare(ServerCopy server, int hotel, bool open)
    {
        var here = DataManager.Get().GetDataHotel(hotel);
        int order = open.CompareTo(HotelDataManager.IsUnLock(hotel));
        if (order == 0) order = server.Hotel(hotel).Level.CompareTo(here.Level);
        return order != 0 ? order : server.CountUpgrades(hotel).CompareTo(here.upgrade.CountAllUpgrade());
    }

    /// <summary>The server's copy, with the device that pushed it as the server's answer names it.</summary>
    public static ChooseDataModel GetServerData(string allDatas, JObject? dataResponse)
    {
        var card = new ChooseDataModel();
        try
        {
            var server = new ServerCopy(allDatas);
            var newest = HotelDataManager.GetListMapData().FindLast(m => IsOpen(server, m.hotel_id));
            int hotel = newest?.hotel_id ?? 1, region = newest?.region_id ?? 1;
            card = Card(server.Hotel(hotel), hotel, server.Gems);
            card.regionId = region;
            if (hotel == 1 && card.coin <= 0) card.coin = server.Region(region).Coins;

            card.time = (string?)dataResponse?["last_time_sync"] ?? "";
            if ((string?)dataResponse?["other_info"] is { } info)
                card.device = (string?)JsonUtils.DeserializeObject<JObject>(info)?["device_name"] ?? "";
            if (card.device == "") card.device = I18nExtension.GetTextI18n("Choice/elsewhere");
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            Log.Error(e, "GetServerData");
        }
        return card;
    }

    public static ChooseDataModel GetLocalData()
    {
        int hotel = HotelDataManager.GetNewestUnlockedHotelId();
        var card = Card(DataManager.Get().GetDataHotel(hotel), hotel, CurrencyManager.GetGem());
        card.coin = CurrencyManager.GetCoin(hotel);
        card.device = Stage.Current.Device.Name;
        card.time = DataLoginUtils.SyncLastTime;
        return card;
    }

    static ChooseDataModel Card(DataHotel data, int hotelId, int gems) => new()
    {
        hotelId = hotelId,
        hotelName = HotelUtils.GetHotelNameI18n(hotelId),
        level = Math.Max(data.Level, 1),
        coin = data.Coins,
        gem = gems,
    };
}
