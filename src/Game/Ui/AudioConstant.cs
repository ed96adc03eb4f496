/// <summary>The names of the common clips, and the player's two volumes.</summary>
public static class AudioConstant
{
    /// <summary>
    /// AudioManager finds a clip by the constant's value, so the value must match the clip's name.
    /// A hotel's clip of the same name is taken before the common one; for this one it also makes
    /// PlayMusicMap start the music anew.
    /// </summary>
    public const string Bg_Map = "Bg_Map";
    public const string Bg_Gameplay = "Bg_Gameplay";
    public const string Bg_Noel = "Bg_Noel";
    public const string Sound_Button = "Sound_Button";
    public const string Game_Win = "Game_Win";
    public const string Game_Lose = "Game_Lose";
    public const string Open_Popup = "Open_Popup";
    public const string Close_Popup = "Close_Popup";
    public const string Bubble_Food = "Bubble_Food";
    public const string Fire_Work = "Fire_Work";
    public const string Open_Gift = "Open_Gift";
    public const string Room_Clean = "Room_Clean";
    public const string Collect_Coin = "Collect_Coin";
    public const string Second_Chance = "Second_Chance";
    public const string No_Room = "No_Room";
    public const string Cook_Done = "Cook_Done";
    public const string Clean_Done = "Clean_Done";
    public const string Car = "Car";
    public const string Open_Small_Gift = "Open_Small_Gift";
    public const string Click_Wrong = "Click_Wrong";
    public const string Mini_Game_Win = "Mini_Game_Win";
    public const string Tube_Resolved = "Tube_Resolved";
    /// <summary>
    /// The value has no underscore, unlike the constant's name, and the lookup goes by the value.
    /// </summary>
    public const string Spin_Wheel = "SpinWheel";

    /// <summary>By the index of the thank-you effect that plays with the voice.</summary>
    public static readonly string[] listSoundThankMale = ["Man_Good_Job", "Man_Nice", "Man_Thank", "Man_Yeah"];
    /// <summary>
    /// Keep the order of the male list, as PlaySoundThank uses one index for both: 2 gives
    /// Man_Thank or Girl_Thank.
    /// </summary>
    public static readonly string[] listSoundThankGirl = ["Girl_Good_Job", "Girl_Nice", "Girl_Thank", "Girl_Yeah"];

    /// <summary>
    /// Saved volumes lie under these keys; with another key the player's choice would be lost and
    /// the volume would be 1 again.
    /// </summary>
    public const string KeySound = "KeySound";
    public const string KeyMusic = "KeyMusic";

    public static float GetSoundVolume() => PlayerPrefsManager.GetFloat(KeySound, 1);
    /// <summary>
    /// Kept within 0 and 1, so 1.3 is saved as 1. Sources that are already playing keep their
    /// volume until they are played again or UnPauseAll runs.
    /// </summary>
    public static void SetSoundVolume(float value) => PlayerPrefsManager.SetFloat(KeySound, Math.Clamp(value, 0, 1));
    public static float GetMusicVolume() => PlayerPrefsManager.GetFloat(KeyMusic, 1);
    public static void SetMusicVolume(float value) => PlayerPrefsManager.SetFloat(KeyMusic, Math.Clamp(value, 0, 1));
}
