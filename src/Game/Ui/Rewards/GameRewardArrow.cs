/*
 * Shows rewards in cells that it keeps and reuses by reward type. SetUIData hides the old cells,
 * fills one for each reward that passes its filter and then scales the whole row up. The flights
 * go through the visible cells only and leave position, scale and number changed. ResetRewardUI
 * undoes that, so call it before a row that has flown is shown again.
 */
using Lobbyhop.Host.Layouts;

/// <summary>A row of rewards, one place for each kind, that can fly to the top bar.</summary>
public sealed class GameRewardArrow : Component
{
    const float Unfold = .5f;

    public RewardBoxItem prefabReward = null!;
    public float delayShowPerItem = .05f, timeWaitBoxOpen = .2f;

    /// <summary>Whether coins and gems get the pictures below, where those are set.</summary>
    public bool replaceImageCoinGem;

    [Names("picture")]
    public string sprCoin = "", sprGem = "";

    readonly List<RewardBoxItem> listReward = [];
    IEnumerable<RewardBoxItem> Shown => listReward.Where(c => c.Node.Active);

    /// <param name="scaleSize">Without the animation it has this size at once.</param>
    public void SetUIData(List<GameRewardItem> rewardItems, bool isShowAnim, float scaleSize = 1, List<RewardType>? excludedInit = null)
    {
        // Cells of the last call would otherwise stay visible beside the new ones.
        HideAllReward();
        Node.Scale = Vector2.Zero;
        for (int i = 0; i < rewardItems.Count; i++)
            if (rewardItems[i].number >= 1 && excludedInit?.Contains(rewardItems[i].type) != true) Show(rewardItems[i], i);
        // The animated row ends at scale 1 and ignores scaleSize; with the default times it is
        // full size after .2 + .5 = .7 seconds.
        if (isShowAnim) Node.ScaleTo(1, Unfold).Eased(Ease.OutBack).Delayed(timeWaitBoxOpen);
        else Node.Scale = new(scaleSize);
    }

    void Show(GameRewardItem reward, int index)
    {
        // Two rewards of one type share a cell, and the later amount replaces the earlier.
        var cell = listReward.Find(c => c.rewardType == reward.type) ?? AddCell();
        // With showAnim false the cell is visible at once and the delay goes unused. The index
        // still matters: the cell with 0 plays the flight sounds.
        cell.SetData(reward, timeWaitBoxOpen + delayShowPerItem * index, index, showAnim: false);
        if (replaceImageCoinGem && ReplacementFor(reward.type) is not "" and var picture)
            cell.ReplaceImage(Stage.Pictures.Find(picture));
        cell.Node.Active = true;
    }

    string ReplacementFor(RewardType type) => type switch
    {
        RewardType.Coin => sprCoin,
        RewardType.Gem => sprGem,
        _ => "",
    };

    RewardBoxItem AddCell()
    {
        var cell = prefabReward.Node.Copy(Node).Get<RewardBoxItem>()!;
        listReward.Add(cell);
        return cell;
    }

    public void HideAllReward()
    {
        foreach (var cell in listReward) cell.Node.Active = false;
    }

    public void FlyToTopbar()
    {
        foreach (var cell in Shown) cell.FlyToTopbar(hideWhenMoveFinish: false);
    }

    /// <summary>Over a tutorial's cover.</summary>
    public void FlyToTopbarTopLayer()
    {
        foreach (var cell in Shown)
        {
            // Stays on this layer until ResetDefaults clears it.
            cell.root.Layer = Layer.Tutorial;
            cell.FlyToTopbarDelay(hideWhenMoveFinish: true);
        }
    }

    public void SetActiveIconDone(bool value, bool hasEffect)
    {
        foreach (var cell in listReward) cell.SetActiveIconDone(value, hasEffect);
    }

    public void ResetRewardUI()
    {
        foreach (var cell in listReward) cell.ResetDefaults();
    }
}
