namespace GamePlay;

/// <summary>What can be ordered, carried and slept in here. Designers fill it in the hotel's layout.</summary>
public sealed class GamePlayConfig : SingletonOnce<GamePlayConfig>
{
    public CusOrderSpecialData? specialCusData;
    public List<CusOrderSpecialData> specialCusDataList = [];
    public MoverStartUpData moverStartUpData = new();
    public List<RoomInfor> listRoom = [];
    public List<StepDefine> stepDefine = [];
    public List<FoodInfor> listFoodInfor = [];

    public FoodInfor? GetFoodInforByNameCode(string nameCode) => listFoodInfor.Find(f => f.nameCode == nameCode);
    public string GetRoomNameCodeOrder(string roomName) => listRoom.Find(r => r.roomName == roomName)?.nameCodeOrder ?? "";
    public FoodInfor? GetBagInfor() => listFoodInfor.Find(f => f.isBag);
    public FoodInfor? GetTrashInfor() => listFoodInfor.Find(f => f.isTrash);

    public bool HasSpecialCus() =>
        (specialCusData != null || specialCusDataList.Count > 0) && GamePlayManager.Instance!.currentLevelData.special_orders.Count > 0;

    /// <summary>How many special guests can be there at a time.</summary>
    public int GetMaxCusSpecial() => Math.Max(1, specialCusDataList.Count);

    /// <summary>A single special guest comes on top of the level's own ones.</summary>
    public bool CountsSpecialCus => GetMaxCusSpecial() > 1;
}
