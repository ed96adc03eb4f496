/*
 * Run drives to midlePos and waits there, Take boards the guest and drives on to endPos, and
 * OnMoveEnd frees the vehicle for the next call.
 */
namespace GamePlay;

/// <summary>A vehicle that fetches a guest.</summary>
public sealed class MoverItem : Vehicle
{
    public MoverItemType moveType;
    public float timeStopToTakeCus = 1;

    /// <summary>Where the guest sits.</summary>
    public Node root = null!;
    public string animRun = "", animIdle = "";

    internal void Run(MoverItemData job)
    {
        AppearAt(job.startPos);
        PlayAnim(animRun);
        NewTrip().Append(Drive(job.startPos, job.midlePos, speed)).Call(() => PlayAnim(animIdle)).Wait(timeStopToTakeCus)
            .Call(() => Take(job));
    }

    void Take(MoverItemData job)
    {
        PlayAnim(animRun);
        job.owner.StepInto(root, job.cusLayer);
        // Depending on moveType the guest leaves here, at the stop, or only at endPos.
        if (moveType == MoverItemType.DestroyWhenTake) job.owner.LeaveByVehicle();
        NewTrip().Append(Drive(job.midlePos, job.endPos, speed)).Call(() =>
        {
            if (moveType == MoverItemType.PickToGoOut_NotHide) job.owner.LeaveByVehicle();
            OnMoveEnd();
        });
    }

    protected override void OnMoveEnd()
    {
        // Hiding comes first: isRunning is Node.Active, so OnMoverFree would otherwise pass over
        // this vehicle.
        base.OnMoveEnd();
        MoverController.Instance?.OnMoverFree();
    }
}
