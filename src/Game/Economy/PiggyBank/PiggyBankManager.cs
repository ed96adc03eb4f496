/// <summary>Saves gems for players who win, for them to buy.</summary>
public static class PiggyBankManager
{
    public static void AddAmount(bool isHard) { }
    public static void CheckPushNotification() { }

    /// <summary>A step of the map's chain.</summary>
    public static Action CanAutoPiggyBankPopup(Action? next) => () => next?.Invoke();
}
