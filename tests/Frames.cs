static class Frames
{
    /// <summary>Lets frames and time pass until something on another thread has happened.</summary>
    public static void RunUntil(this Stage stage, Func<bool> happened)
    {
        for (int i = 0; i < 1000 && !happened(); i++)
        {
            Thread.Sleep(5);
            stage.Frame(.005);
        }
        Assert.True(happened());
    }

    /// <summary>The same for a game being played, where more time has to pass.</summary>
    public static void PlayUntil(this Stage stage, Func<bool> happened)
    {
        for (int i = 0; i < 3000 && !happened(); i++)
        {
            Thread.Sleep(1);
            stage.Frame(1 / 30.0);
        }
        Assert.True(happened());
    }
}
