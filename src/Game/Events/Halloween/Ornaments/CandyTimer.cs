namespace EventHalloween;

/// <summary>Dresses up the level's goal popup while the event runs.</summary>
public sealed class CandyTimer : Component
{
    public Node halloweenDeco = null!;

    /// <summary>The ornament that hovers beside the title, in a colour for each kind of level.</summary>
    public Node batNormal = null!, batHard = null!;

    /// <summary>The mark of double candy.</summary>
    public Node candyTimer = null!;

    protected override void OnEnable()
    {
        halloweenDeco.Active = APIManager.GetTimeRemainEvent() > 0 && !PopupManager.Instance.IsActivePopup(UIConstants.UIWorldTour);
        candyTimer.Active = DataManager.Get().halloween.DoubleCandy && !APIManager.HasClaimedAllReward();
    }

    public void CheckShowBatDeco(bool hardLevel)
    {
        batHard.Active = hardLevel;
        batNormal.Active = !hardLevel;
    }
}
