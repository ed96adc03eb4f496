/*
 * Prepares a stage with a fixed random seed, loaded tables, an unlocked first hotel and finished
 * tutorials, so that the map scene can be entered and used from a test. Arrive or Enter loads a
 * scene frame by frame; Click and Close then act on it and let half a second pass for the effects.
 * Run moves Now and the frames together, while the frames that Enter spends on loading leave Now
 * as it is.
 */
using GamePlay;
using Lobbyhop.Host.Interface;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>The map of a player who has come some way, without a window.</summary>
sealed class MapGame : IDisposable
{
    public MapGame(int level = 1)
    {
        // DeviceTime reads Now at each call, so a test that sets Now later moves the stage's clock
        // too.
        Stage = new Stage(new StageOptions { Content = Content.OfProgram, DeviceTime = () => Now, Seed = 1 });
        TableManager.Instance.Init();
        GamePlayDataManager.Instance.GetGeneralData();
        Stage.Layouts.Make("Level/World", Stage.Lasting);
        HotelDataManager.SetUnlockHotel1();
        Hotel(1).Level = level;
        foreach (var row in TableManager.Instance.tableTutorialMap.configs) DataManager.Get().tutorial.SetInt(row.save_key, 1);
        UISupport.SetKeyClaimRate();
    }

    public Stage Stage { get; }
    public DateTime Now { get; set; } = new(2026, 3, 7, 12, 0, 0, DateTimeKind.Local);
    public MapController Map => MapController.Instance!;
    public static DataHotel Hotel(int id) => DataManager.Get().GetDataHotel(id);

    /// <summary>Goes to the map and waits for what it shows by itself.</summary>
    public void Arrive(GamePreviousState last = GamePreviousState.None)
    {
        // Set before the scene loads, so that the map finds it however early it looks.
        GamePlayManager.previousState = last;
        Enter(SCENE_NAME.Map);
    }

    public void Enter(string scene)
    {
        var load = Stage.Scenes.Load(scene);
        // The condition itself runs the frames, at least one of them, and the wait ends after 20
        // seconds of real time at the latest.
        SpinWait.SpinUntil(() =>
        {
            Stage.Frame(1 / 60.0);
            return load.IsDone;
        }, 20_000);
        Run(.2f);
    }

    public void Run(float seconds)
    {
        // A begun step counts as a whole one: .05 seconds take two frames of 1/30.
        for (float time = 0; time < seconds; time += 1 / 30f)
        {
            Now = Now.AddSeconds(1 / 30.0);
            Stage.Frame(1 / 30.0);
        }
    }

    public static bool IsOpen(string popup) => PopupManager.Instance.IsActivePopup(popup);

    public void Close(string popup)
    {
        PopupManager.Instance.GetActivePopup(popup)!.OnClickBtnClose();
        Run(.5f);
    }

    /// <summary>Clicks the topmost button of that name.</summary>
    public void Click(string button)
    {
        // Last throws when no button has the name, so a missing button shows up here.
        Stage.FindAll<Button>().Last(b => b.Node.Name == button).Click();
        Run(.5f);
    }

    public void Dispose() => Stage.Dispose();
}
