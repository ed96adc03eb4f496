// The tutorial that shows how cards are converted, once the player has enough of a kind.
public sealed partial class UIBackPack
{
    const int TutorialCards = 10;

    static readonly RewardType[] tutorialOrder =
        [RewardType.CardDoubleIncome, RewardType.CardSuperMachine, RewardType.CardSuperStaff, RewardType.CardRocket, RewardType.CardGenie];

    static readonly PerStage<RewardType> rewardTypeTut = new(static () => RewardType.CardDoubleIncome);
    static readonly PerStage<Action?> onCloseAction = new(static () => null);

    /// <summary>A step of the map's chain, which goes on when the backpack is closed.</summary>
    public static Action CheckTutCardBoostConvert(Action? next) => () =>
    {
        int found = Array.FindIndex(tutorialOrder, static card => CurrencyManager.GetGameRewardQuantity(card, -1) >= TutorialCards);
        if (found < 0 || !TutorialMapManager.Instance.CheckCustomTut("cb_cv"))
        {
            next?.Invoke();
            return;
        }
        rewardTypeTut.Value = tutorialOrder[found];
        onCloseAction.Value = next;
    };

    /// <summary>Opens the backpack with the tutorial's card selected.</summary>
    public static void OpenForTutorial()
    {
        var next = onCloseAction.Value;
        onCloseAction.Value = null;
        PopupManager.Instance.OpenPopup<UIBackPack>(UIConstants.UIBackPack,
            static popup => popup.AutoSelectItem(rewardTypeTut.Value), hideCallBack: next);
    }

    void AutoSelectItem(RewardType kind)
    {
        if (listItem.Find(cell => cell.rewardType == kind) is not { } item) return;
        item.Node.Add(new TutorialGetPosition { objectName = "card_boost_convert" });
        OnClickButton(item);
        scrollRect.Content.Position = scrollRect.SnapTo(item.Node);
        scrollRect.Settle();
    }
}
