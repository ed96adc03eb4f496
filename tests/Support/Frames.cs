namespace Lobbyhop.Tests;

static class Frames
{
    /// <summary>More than anything needs: with each frame the other threads get on a little, however slow the machine is.</summary>
    const int Patience = 60_000;

    /// <summary>Lets frames and time pass until something on another thread has happened.</summary>
    public static void RunUntil(this Stage stage, Func<bool> happened) => Pass(() => stage.Frame(.005), happened);

    /// <summary>The same for a game being played, where more time has to pass.</summary>
    public static void PlayUntil(this Stage stage, Func<bool> happened) => Pass(() => stage.Frame(1 / 30.0), happened);

    public static void Pass(Action frame, Func<bool> happened)
    {
        for (int passed = 0; !happened(); passed++)
        {
            Assert.True(passed < Patience, "It never happens.");
            Thread.Sleep(1);
            frame();
        }
    }
}
