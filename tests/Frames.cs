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
}
