/*
 * Brings up one level on a stage without a window and steps it by hand at thirty frames a second.
 * The constructor follows a fixed order: tables and player data, then the level's layout, then
 * SetUpLevel, a short run and StartLevel. Afterwards a test alternates between Run and Tap and
 * reads Light to learn where the lesson points.
 */
using GamePlay;
using Lobbyhop.Host.Device;
using Lobbyhop.Host.Storage;

namespace Lobbyhop.Tests;

/// <summary>A level as a new player gets it, with its bars and its lesson, and a finger on the screen.</summary>
sealed class LessonGame : IDisposable
{
    const float Step = 1 / 30f;

    public LessonGame(int level, string language = "en")
    {
        Stage = new Stage(new StageOptions { Content = Content.OfProgram, Seed = 1, Device = new HeadlessDevice { Language = language } });
        TableManager.Instance.Init();
        GamePlayDataManager.Instance.GetGeneralData();
        HotelDataManager.SetUnlockHotel1();
        // The player has won the levels before this one: for level 5 the stored value is 4. It is
        // set before ParseLevelData runs.
        DataManager.Get().GetDataHotel(1).Level = level - 1;
        GamePlayDataManager.Instance.ParseLevelData();
        Stage.Layouts.Make("Level/World", Stage.Lasting);
        GamePlayManager.currentLevel = level;
        Level.SetUpLevel();
        Run(.1f);
        Level.StartLevel();
    }

    public Stage Stage { get; }
    public GamePlayManager Level => GamePlayManager.Instance!;

    /// <summary>The ring that a hand points at, in view units.</summary>
    public Vector2? Light => UIFocusHelper.Instance is { handImg.ActiveInTree: true } spotlight ? At(spotlight.handImg) : null;

    public static Vector2 At(Node thing) => Stage.Current.DrawList.Interface.ToView(thing.WorldPosition);

    public void Tap(Vector2 view)
    {
        // Both events are queued before the one frame, so a tap takes a single step.
        Stage.Pointers.Down(view);
        Stage.Pointers.Up(view);
        Stage.Frame(Step);
    }

    public void Run(float seconds, Action? each = null)
    {
        for (float time = 0; time < seconds; time += Step)
        {
            // Runs before its frame, so what it does takes effect in that same step.
            each?.Invoke();
            Stage.Frame(Step);
        }
    }

    public void Dispose() => Stage.Dispose();
}
