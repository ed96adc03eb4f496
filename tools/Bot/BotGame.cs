using System.Reflection;

namespace Lobbyhop.Bot;

/// <summary>The game without a window, at the door of a level. Nothing is taught, nothing is saved, the clock is stepped.</summary>
public sealed class BotGame : IDisposable
{
    public const float Step = 1 / 30f;

    static readonly string contentRoot =
        typeof(BotGame).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(a => a.Key == "ContentRoot").Value!;

    /// <param name="upgrades">The levels of the hotel's items, by their ids.</param>
    public BotGame(int hotel, int level, IReadOnlyDictionary<int, int> upgrades, int seed)
    {
        Stage = new Stage(new StageOptions { Content = [contentRoot], Seed = seed });
        AudioConstant.SetSoundVolume(0);
        AudioConstant.SetMusicVolume(0);
        TableManager.Instance.Init();
        GamePlayDataManager.Instance.GetGeneralData();
        HotelDataManager.SetUnlockHotel1();
        // What the first hotel teaches counts everywhere.
        if (hotel > 1) DataManager.Get().GetDataHotel(1).Level = HotelDataManager.GetTotalLevel(1);
        DataManager.Get().GetDataHotel(hotel).Level = level - 1;
        foreach (var (id, owned) in upgrades)
            DataManager.Get().GetDataUpgrade(hotel).SaveModel(new() { id = id, level = owned, claim_dv = 1 });
        (GamePlayManager.currentHotel, GamePlayManager.currentLevel) = (hotel, level);
        GamePlayDataManager.Instance.ParseLevelData();
        Stage.Layouts.Make("Level/World", Stage.Lasting);
    }

    public Stage Stage { get; }
    public GamePlayManager Level => GamePlayManager.Instance!;

    public void Frame() => Stage.Frame(Step);

    public void Dispose() => Stage.Dispose();
}
