namespace GamePlay;

/// <summary>The numbers over a thing: at which places of a staff member's queue it stands.</summary>
public sealed class PositionChecker : Component
{
    public int positionId;
    public TargetItem target;

    /// <summary>One for each place of the queue.</summary>
    public List<Node> checkerIcons = [];

    public void ActiveIndex(int index)
    {
        if (index < checkerIcons.Count) checkerIcons[index].Active = true;
    }

    public void HideItem()
    {
        foreach (var icon in checkerIcons) icon.Active = false;
    }
}
