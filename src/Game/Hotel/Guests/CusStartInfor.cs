namespace GamePlay;

/// <summary>How a guest of a tutorial starts.</summary>
public sealed class CusStartInfor
{
    public RoomInfor roomInfor = new();
    public int startIndex = -1;
    public CharacterStatus status = CharacterStatus.None;

    /// <summary>Seconds until the order shows; -1: as usual.</summary>
    public int timeDelayCallOrder = -1;
    public BubbleStatus bubbleStatus = BubbleStatus.None;
    public string addCusToDic = "";
}
