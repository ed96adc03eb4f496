namespace GamePlay;

/// <summary>A place at the desk where the receptionist looks after one queue.</summary>
public abstract class DeskPoint : StaffItem
{
    public int positionId;

    /// <summary>The other place at the desk, if only one of the two may be waited for.</summary>
    public int sameIdPostiton = -1;
    public bool overrideReceptionUI;
    public bool setReceptionFlipX;

    public override TargetItem Worker => TargetItem.Receptionist;
    public override int PositionId => positionId;
    protected override bool CanQueue => !Receptionist.IsContainPositon(positionId) && !Receptionist.IsContainPositon(sameIdPostiton);

    protected void FaceGuests()
    {
        if (overrideReceptionUI) Receptionist.SetFlipXDirection(setReceptionFlipX);
    }
}
