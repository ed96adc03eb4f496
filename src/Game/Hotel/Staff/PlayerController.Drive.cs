/*
 * Takes the waiter through parking a vehicle: a delay, the drive to the storage, then the walk to
 * his final place. The status Drive is set before the delay and holds until the end, which keeps
 * boosters and the cancel button out.
 */
namespace GamePlay;

// A guest's vehicle is parked by the waiter; no booster hurries that.
public sealed partial class PlayerController
{
    public override void UsingStaffRuntime()
    {
        if (status != CharacterStatus.Drive) base.UsingStaffRuntime();
    }

    public override void HideStaffRuntime()
    {
        if (status != CharacterStatus.Drive) base.HideStaffRuntime();
    }

    public void DriveCarToStorage()
    {
        var trip = GamePlayConfig.Instance!.moverStartUpData;
        status = CharacterStatus.Drive;
        speedCharacter = trip.speedMainChar;
        SetAnimation(MainCharAnim.Idle, true);
        Later(trip.mainCharDelayTimeToDrive, () =>
        {
            // The second walk starts when the first arrives, and only its arrival ends the Drive
            // status.
            MoveCharacter(trip.carStorageId, () => MoveCharacter(trip.mainCharGoToIdWhenFinish, () =>
            {
                SetStatusDefault();
                CheckShowHandBeforeState();
            }));
            // Has to come after MoveCharacter, which sets the running animation itself.
            SetAnimation(trip.animMainChar, false);
        });
    }
}
