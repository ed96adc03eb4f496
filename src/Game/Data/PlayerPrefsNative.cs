namespace PX.Utils;

/// <summary>What belongs to this machine and not to the player, such as the answers about consent.</summary>
public static class PlayerPrefsNative
{
    public static string GetString(string key, string valueDefault) => Stage.Current.Preferences.Device.GetString(key, valueDefault);
}
