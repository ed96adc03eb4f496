/// <summary>
/// Checks that a timer of .05 seconds fires exactly once within ten frames of 1/60 second.
/// </summary>
public class StageTests
{
    [Fact]
    public void A_stage_runs_frames()
    {
        using var stage = new Stage();
        int frames = 0;
        stage.Lasting.After(.05f, () => frames++);
        for (int i = 0; i < 10; i++) stage.Frame(1 / 60.0);
        Assert.Equal(1, frames);
    }
}
