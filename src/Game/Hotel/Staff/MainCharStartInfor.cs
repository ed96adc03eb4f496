namespace GamePlay;

/// <summary>How a tutorial sets up the waiter.</summary>
public sealed class MainCharStartInfor
{
    /// <summary>-1: as he stands.</summary>
    public int startIndex = -1;
    public string nameCodeHand1 = "", nameCodeHand2 = "";

    /// <summary>Jobs that already wait.</summary>
    public List<int> listIdCache = [];
    public CharacterStatus status = CharacterStatus.None;
}
