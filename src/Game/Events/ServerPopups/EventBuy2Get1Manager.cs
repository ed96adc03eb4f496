/// <summary>Which packs of a buy-2-get-1 sale have given their free pack.</summary>
public static class EventBuy2Get1Manager
{
    public static bool IsClaimReward(int evtId, int iapPackId) => DataManager.Get().common.GetInt(Key(evtId, iapPackId)) == 1;
    public static void SetClaimRewardPack(int evtId, int iapPackId) => DataManager.Get().common.SetInt(Key(evtId, iapPackId), 1);

    static string Key(int evtId, int iapPackId) => $"iaprw_{evtId}_{iapPackId}";
}
