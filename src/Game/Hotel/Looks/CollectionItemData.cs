namespace GamePlay;

/// <summary>What is seen of a thing in one of its states.</summary>
public sealed class CollectionItemData
{
    public string stateName = "";
    public List<Node> listStateItem = [];
}
