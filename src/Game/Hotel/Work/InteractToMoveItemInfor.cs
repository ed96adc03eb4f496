namespace GamePlay;

/// <summary>When a tap on a room takes a guest in.</summary>
public sealed class InteractToMoveItemInfor
{
    public TargetItem target = TargetItem.None;
    public ItemStatus ownerStatus;

    /// <summary>The look or mark that the room must have; empty: any.</summary>
    public string ownerAnimation = "";

    // The guest: the first of that queue with that status.
    public CharacterStatus targetStatus = CharacterStatus.None;
    public string nameCodeManager = "";

    /// <summary>Every room hides its mark then.</summary>
    public bool hideRoomStatus;

    // The room's new status; none after the move: it stays as it is.
    public ItemStatus changeOwnerStatusWhenMove;
    public ItemStatus changeOwnerStatusAfterMove;
}
