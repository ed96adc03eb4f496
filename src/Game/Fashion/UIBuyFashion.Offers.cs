namespace Fashion;

// Which outfits are on offer, and when the map shows them by itself.
public sealed partial class UIBuyFashion
{
    static DataFashion Saved => DataManager.Get().fashion;

    public static void OnGameWin() => Saved.SetWinCount((Saved.WinCount ?? 0) + 1);

    /// <summary>The outfits with a product that the player has reached and does not own, in the order in which they unlock.</summary>
    public static List<FashionData> FindListRecommendFashion() =>
    [
        .. TableManager.Instance.tableFashion.GetAll()
            .Where(static f => f.product_id != "" && f.CheckIsUnlockThisFashion() && !Saved.CheckIsOwn(f))
            .OrderBy(static f => f.unlock_hotel_id).ThenBy(static f => f.unlock_hotel_level),
    ];

    /// <summary>A step of the map's chain: it recommends each outfit once, with some wins between two of them.</summary>
    public static Action CanAutoPopup(Action? next) => () =>
    {
        var rules = TableManager.Instance.tableGlobal;
        bool isTooSoon = !GameUtils.IsFeatureUnlocked(rules.fashionUnlock) || Saved.WinCount < rules.buyFashionWinLevelShow;
        if (isTooSoon || FindListRecommendFashion().Find(static f => !Saved.GetListFashionShowed().Contains(f.id)) is not { } recommended)
        {
            next?.Invoke();
            return;
        }
        Saved.SetWinCount(0);
        Open(recommended, next);
    };

    public static void Open(FashionData? recommended, Action? onHide) => PopupManager.Instance.OpenPopup<UIBuyFashion>(
        UIConstants.UIBuyFashion, popup => popup.Init(FindListRecommendFashion(), recommended), hideCallBack: onHide);
}
