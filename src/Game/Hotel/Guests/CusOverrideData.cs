namespace GamePlay;

/// <summary>What a guest does at a place instead of showing the order.</summary>
public sealed class CusOverrideData
{
    public bool hideOrder;
    public CharacterStatus cusStatus;
    public string cusAnim = "";
    public bool creatMover;
    public int orderInLayer = -1;
}
