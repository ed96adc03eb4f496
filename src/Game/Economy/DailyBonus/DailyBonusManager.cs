/// <summary>A gift for every day that the player comes back.</summary>
public static class DailyBonusManager
{
    public static void CheckPushNotification() { }
}
