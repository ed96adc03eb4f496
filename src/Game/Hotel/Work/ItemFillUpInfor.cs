namespace GamePlay;

public sealed class ItemFillUpInfor
{
    public string itemName = "";

    /// <summary>One for each unit; a shown one is in stock.</summary>
    public List<Node> listObject = [];
}
