using Lobbyhop.Host.Layouts;

namespace GamePlay;

public sealed class InteractToDoData
{
    public TargetItem target = TargetItem.None;

    /// <summary>What the waiter has in the end; empty: nothing.</summary>
    [Names("item")]
    public string itemTake = "";
    public Node? itemShowWhenDoing;
}
