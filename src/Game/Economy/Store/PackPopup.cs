using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>A pack of rewards at a discount, for a limited time. It can be bought past its end, unless that is an event's.</summary>
public abstract class PackPopup : OfferPopup
{
    /// <summary>So many cards stand in two columns; more stand in three narrow ones.</summary>
    const int FewRewards = 4;
    const float NarrowCard = 116;

    public StorePrice txtPriceOld = null!;
    public Label txtSale = null!;
    public Countdown timerRoot = null!;
    public RewardList rewardRoot = null!;

    protected void ShowPack(string productId, List<GameRewardItem> rewards, Func<int> secondsLeft)
    {
        txtPrice.Show(productId);
        timerRoot.Show(secondsLeft, onOver: () => timerRoot.Node.Active = false);
        rewardRoot.Show(rewards);
        if (rewards.Count <= FewRewards) return;
        var grid = rewardRoot.Get<Grid>()!;
        grid.Columns = 3;
        grid.Cell = grid.Cell with { X = NarrowCard };
    }
}
