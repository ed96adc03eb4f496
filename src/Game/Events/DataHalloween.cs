/// <summary>The player's candy board.</summary>
public sealed class DataHalloween() : DataItemBase("halloween")
{
    public int Candy { get => GetInt("candy", 0); set => SetInt("candy", value); }

    public static int GetNumCandy() => DataManager.Get().halloween.Candy;

    /// <summary>
    /// With raiseEvent false the candy is still saved and tracked, but listeners hear nothing until
    /// the caller fires CandyChangeEvent itself.
    /// </summary>
    public void AddCandy(int numCandy, Dictionary<string, object>? data = null, bool raiseEvent = true)
    {
        Candy += numCandy;
        GameAnalytics.TrackEvent("HALLOWEEN_CANDY_CHANGE", data);
        if (raiseEvent) EventManager.Fire(new EventHalloween.CandyChangeEvent());
    }
}
