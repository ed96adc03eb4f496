namespace GamePlay;

/// <summary>Shows over the hotel's things in which order they have been tapped.</summary>
public sealed class PositonCheckManager : SingletonOnce<PositonCheckManager>
{
    public List<PositionChecker> listChecker = [];

    /// <summary>Numbers a staff member's jobs anew, the first one first.</summary>
    public void ShowQueue(TargetItem target, IReadOnlyList<int> positionIds)
    {
        foreach (var checker in listChecker)
            if (checker.target == target) checker.ShowPlaces(positionIds);
    }

    public void HideAll()
    {
        foreach (var checker in listChecker) checker.ShowPlaces([]);
    }
}
