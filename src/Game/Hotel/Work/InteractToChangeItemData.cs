using Lobbyhop.Host.Layouts;

namespace GamePlay;

/// <summary>What a thing turns into what.</summary>
public sealed class InteractToChangeItemData
{
    public TargetItem target = TargetItem.None;

    /// <summary>What the waiter has in the end; empty: what he brought.</summary>
    [Names("item")]
    public string itemTake = "";

    [Names("item")]
    public string itemRequire = "";
    public Node? itemShowWhenDoing;
    public int touchHelperId = -1;
}
