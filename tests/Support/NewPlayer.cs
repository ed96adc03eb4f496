/*
 * Plays the full game without a window, from a chosen hotel and number of levels done. The
 * constructor prepares the player's progress and the level world; then a test calls StartLevel or
 * OpenMap, reads Light to learn where the hand points, and passes that place to Tap. Light is null
 * while no hand is shown. Every wait is made of stage frames of a thirtieth of a second.
 */
using GamePlay;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>The whole game in the hands of somebody who taps what is lit.</summary>
sealed class NewPlayer : IDisposable
{
    const float Step = 1 / 30f;
    static readonly string? shots = Environment.GetEnvironmentVariable("SHOTS");

    int shot;

    public NewPlayer(int levelsDone, int hotel = 1)
    {
        var device = new HeadlessDevice { Language = Environment.GetEnvironmentVariable("SHOTS_LANGUAGE") ?? "en" };
        Stage = new Stage(new StageOptions { Content = Content.OfProgram, Seed = 1, Device = device });
        if (hotel > 1) Stage.Content.Mount(HotelPackages.PackOf(hotel));
        TableManager.Instance.Init();
        GamePlayDataManager.Instance.GetGeneralData();
        HotelDataManager.SetUnlockHotel1();
        // A later hotel implies that the first one is completed, so its level is set to its total.
        if (hotel > 1) DataManager.Get().GetDataHotel(1).Level = HotelDataManager.GetTotalLevel(1);
        DataManager.Get().GetDataHotel(hotel).Level = levelsDone;
        PreparedSave.SkipDailyBonus();
        GamePlayManager.currentHotel = hotel;
        GamePlayDataManager.Instance.ParseLevelData();
        Stage.Layouts.Make("Level/World", Stage.Lasting);
    }

    public Stage Stage { get; }
    public GamePlayManager Level => GamePlayManager.Instance!;

    /// <summary>The hole that the hand points at, in view units.</summary>
    public Vector2? Light =>
        UIFocusHelper.Instance.handImg is { ActiveInTree: true } hand ? Stage.DrawList.Interface.ToView(hand.WorldPosition) : null;

    public void StartLevel(int level)
    {
        GamePlayManager.currentLevel = level;
        Level.SetUpLevel();
        Run(.1f);
        Level.StartLevel();
    }

    public void OpenMap()
    {
        var load = Stage.Scenes.Load(SCENE_NAME.MAP);
        // The sleep gives other threads time between frames. The loop has no limit and ends only
        // when the load is done.
        while (!load.IsDone)
        {
            Stage.Frame(Step);
            Thread.Sleep(1);
        }
        Run(3);
    }

    public void Tap(Vector2 view)
    {
        // Press and release fall into the same frame, so the stage meets a whole tap at once.
        Stage.Pointers.Down(view);
        Stage.Pointers.Up(view);
        Stage.Frame(Step);
    }

    public void Run(float seconds)
    {
        for (float time = 0; time < seconds; time += Step) Stage.Frame(Step);
    }

    /// <summary>With the variable SHOTS set to a folder, what is on screen now goes there.</summary>
    public void Shoot(string name)
    {
        // The number runs on across names and rises only when a picture is taken: map_00.png may
        // be followed by level_01.png.
        if (shots != null) Stage.SavePicture($"{shots}/{name}_{shot++:00}.png");
    }

    public void Dispose() => Stage.Dispose();
}
