namespace GamePlay;

public sealed class InteractToDoData
{
    public TargetItem target = TargetItem.None;

    /// <summary>What the waiter has in the end; empty: nothing.</summary>
    public string itemTake = "";
    public Node? itemShowWhenDoing;
}
