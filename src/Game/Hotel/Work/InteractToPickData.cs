using Lobbyhop.Host.Layouts;

namespace GamePlay;

public sealed class InteractToPickData
{
    public TargetItem target = TargetItem.None;

    /// <summary>What the waiter gets.</summary>
    [Names("item")]
    public string pickItemCode = "";

    /// <summary>There must be a product in stock.</summary>
    public bool checkChildCountActive;
    public int touchHelperId = -1;
}
