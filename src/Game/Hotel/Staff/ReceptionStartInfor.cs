namespace GamePlay;

/// <summary>Where a tutorial puts the receptionist; -1: as she stands.</summary>
public sealed class ReceptionStartInfor
{
    public int startIndex = -1;
    public bool flipX;
}
