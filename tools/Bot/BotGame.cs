using System.Reflection;

namespace Lobbyhop.Bot;

/// <summary>The game without a window, at a level's door. Nothing is taught, nothing is saved, the clock is stepped.</summary>
public sealed class BotGame : IDisposable
{
    public const float Step = 1 / 30f;

    static readonly string contentRoot =
        typeof(BotGame).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(a => a.Key == "ContentRoot").Value!;

    public BotGame(int hotel, int seed)
    {
        Stage = new Stage(new StageOptions { Content = [contentRoot], Seed = seed });
        AudioConstant.SetSoundVolume(0);
        AudioConstant.SetMusicVolume(0);
        TableManager.Instance.Init();
        GamePlayDataManager.Instance.GetGeneralData();
        HotelDataManager.SetUnlockHotel1();
        GamePlayManager.currentHotel = hotel;
        GamePlayDataManager.Instance.ParseLevelData();
        Stage.Layouts.Make("Level/World", Stage.Lasting);
    }

    public BotGame(Stage stage) => Stage = stage;

    public Stage Stage { get; }
    public GamePlayManager Level => GamePlayManager.Instance!;

    public void Frame() => Stage.Frame(Step);

    /// <summary>Like a finger on the thing.</summary>
    public void Tap(string item) => Level.objGamePlay!.Find(item)?.GetBelow<TouchArea>()?.Press();

    public void Dispose() => Stage.Dispose();
}
