/*
 * Sets up level 20 on a stage of its own and steps it without drawing, once running and once
 * paused. The tables, the general data and the level number have to be in place before the level
 * data is parsed and the world is made.
 */
using System.Diagnostics;
using GamePlay;

/// <summary>A level without a window, in which guests come and nobody serves them.</summary>
static class LevelTimes
{
    const float Step = 1 / 30f;
    const int Frames = 900;

    public static void Print()
    {
        using var stage = new Stage(new StageOptions { Seed = 1 });
        TableManager.Instance.Init();
        GamePlayDataManager.Instance.GetGeneralData();
        HotelDataManager.SetUnlockHotel1();
        GamePlayManager.currentLevel = 20;
        GamePlayDataManager.Instance.ParseLevelData();
        stage.Layouts.Make("Level/World", stage.Lasting);
        var level = GamePlayManager.Instance!;
        level.SetUpLevel();
        TutorialController.Instance!.FinishTutorial();
        level.StartLevel();
        // An uncounted run first, so that one-time work stays out of the measured one.
        Run(stage);

        var watch = Stopwatch.StartNew();
        int running = Run(stage);
        // 900 frames of 1/30 s are 30 s of play; done in 0.5 s, that prints 60.
        double faster = Frames * Step / watch.Elapsed.TotalSeconds;
        level.PauseGame(isShowUI: false);
        Run(stage);
        Console.WriteLine($"  {faster:0} times faster than played; garbage in {running} of {Frames} frames, and in {Run(stage)} while it is paused");
    }

    /// <summary>Returns how many frames left something to the garbage collector.</summary>
    static int Run(Stage stage)
    {
        int wasteful = 0;
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            stage.Frame(Step);
            if (GC.GetAllocatedBytesForCurrentThread() > before) wasteful++;
        }
        return wasteful;
    }
}
