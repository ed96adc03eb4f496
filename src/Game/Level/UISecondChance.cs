namespace GamePlay;

/// <summary>Offers to go on with a level that is about to be lost.</summary>
public sealed class UISecondChance : UIPopup
{
    public void InitData(RewardPackData offer) { }
}
