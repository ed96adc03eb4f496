namespace GamePlay;

// The staff's outfits, and what they are good for in this hotel.
public static partial class APIManager
{
    static DataFashion Outfits => DataManager.Get().fashion;
    static int Hotel => GamePlayManager.currentHotel;

    public static string GetMainCharName() => Outfits.GetFashionGamePlayPrefabName(CharType.MainChar);
    public static string GetReceptionistName() => Outfits.GetFashionGamePlayPrefabName(CharType.Reception);

    public static float GetSpeedMainChar(float speed) => speed + speed * Outfits.GetFashionMoveSpeed(CharType.MainChar, Hotel) / 100;
    public static float GetSpeedReceptionist(float speed) => speed + speed * Outfits.GetFashionMoveSpeed(CharType.Reception, Hotel) / 100;

    /// <summary>The coins that the outfits add to a win.</summary>
    public static int GetCoinByFashion(int coins) =>
        coins * (int)Outfits.GetFashionLevelCoin(CharType.Reception,
            Hotel) / 100 + coins * (int)Outfits.GetFashionLevelCoin(CharType.MainChar, Hotel) / 100;

    /// <summary>How much longer guests stay happy at check-in.</summary>
    public static float GetCusPatienceFashion(float seconds) =>
        (int)Outfits.GetFashionPatience(CharType.MainChar, Hotel) * seconds / 100 + (int)Outfits.GetFashionPatience(CharType.Reception,
            Hotel) * seconds / 100;

    /// <summary>How much sooner work is done.</summary>
    public static float GetTimeReduceWorkByFashion(CharType who, float seconds) =>
        (int)Outfits.GetFashionWorkTime(who, Hotel) * seconds / 100;
}
