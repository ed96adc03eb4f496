namespace GamePlay;

/// <summary>Rocks the machine above it while its timer runs, and marks it while the booster for machines is on.</summary>
public sealed class MachineMotion : Component
{
    const float SwingsPerSecond = 4;

    /// <summary>Shown while the machine works.</summary>
    public Node working = null!;
    public Node boosted = null!;

    /// <summary>Degrees to each side; 0 for a machine that has an animation of its own.</summary>
    public float rock;

    ShowFoodTimer timer = null!;
    float time;

    protected override void OnCreate() => timer = Node.GetAbove<ShowFoodTimer>()!;

    protected override void OnFrame(float seconds)
    {
        boosted.Active = GamePlayManager.boostData.superMachines;
        working.Active = timer.IsPlaying();
        if (GamePlayManager.Instance is { isPaused: true }) return;
        time = working.Active ? time + seconds : 0;
        timer.Node.Rotation = rock * MathF.Sin(time * SwingsPerSecond * MathF.Tau);
    }
}
