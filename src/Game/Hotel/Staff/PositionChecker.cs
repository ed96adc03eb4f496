namespace GamePlay;

/// <summary>The numbers over a thing: at which places of a staff member's queue it stands.</summary>
public sealed class PositionChecker : Component
{
    public int positionId;
    public TargetItem target;

    /// <summary>One for each place of the queue.</summary>
    public List<Node> checkerIcons = [];

    /// <param name="queue">The staff member's jobs, the first one first.</param>
    public void ShowPlaces(IReadOnlyList<int> queue)
    {
        for (int i = 0; i < checkerIcons.Count; i++) checkerIcons[i].Active = i < queue.Count && queue[i] == positionId;
    }
}
