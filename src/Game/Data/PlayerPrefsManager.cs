/*
 * Forwards typed reads and writes to the Game preferences of the current stage; the store is
 * looked up at each call, so no reference to it is kept here between calls.
 */
using Lobbyhop.Host.Storage;

/// <summary>The player's preferences, those that a wipe clears.</summary>
public static class PlayerPrefsManager
{
    static PreferenceValues Values => Stage.Current.Preferences.Game;

    public static int GetInt(string k, int v = 0) => Values.GetInt(k, v);
    public static void SetInt(string k, int v) => Values.SetInt(k, v);
    public static float GetFloat(string k, float v = 0) => Values.GetFloat(k, v);
    public static void SetFloat(string k, float v) => Values.SetFloat(k, v);
    public static string GetString(string k, string v = "") => Values.GetString(k, v);
    public static void SetString(string k, string v) => Values.SetString(k, v);
}
