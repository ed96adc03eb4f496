using Decorate;

/// <summary>Keeps the top bar and the stack of what popups want to see on it.</summary>
public sealed partial class TopBarManager : SingletonPersistent<TopBarManager>
{
    readonly List<TopBarConfig> topBarConfigs = [];

    /// <summary>There from the first <see cref="Init"/> on.</summary>
    public TopBarController? topBarController { get; private set; }

    protected override void OnRegister() => Init();

    /// <summary>Makes the bar, once. It is not seen before somebody shows it.</summary>
    public void Init()
    {
        if (topBarController != null) return;
        string layout = UIConstants.LayoutOf(UIConstants.UITopBar);
        if (!Stage.Layouts.Has(layout))
        {
            Log.Error("topbarmap is NULL");
            return;
        }
        topBarController = Stage.Layouts.Make(layout, PopupManager.Instance.uiCanvas).Get<TopBarController>();
        topBarController!.Node.Scale = Vector2.Zero;
    }

    public void ShowTopBar()
    {
        if (topBarController == null) return;
        topBarController.Node.Active = true;
        topBarController.Node.Scale = Vector2.One;
    }

    /// <summary>It goes on listening and counting unseen.</summary>
    public void HideTopBar()
    {
        if (topBarController == null) return;
        if (MiniGameController.Instance.IsPlaying()) UpdateTopBarConfig();
        ResetDefault();
        topBarController.Node.Scale = Vector2.Zero;
    }

    /// <summary>Shows these counters over everything that is open now, until <see cref="UpdateTopBarConfig"/>.</summary>
    public void ShowTopBarCustom(TopBarConfig config, bool addToList = true)
    {
        if (topBarController == null) return;
        ShowTopBar();
        topBarController.SetOrderInLayer(PopupManager.GetSortingLayer(1));
        topBarController.Show(config);
        if (addToList) topBarConfigs.Add(config);
    }

    /// <summary>Takes off what was shown last; what lies below applies again.</summary>
    public void UpdateTopBarConfig()
    {
        if (topBarConfigs.Count == 0) return;
        topBarConfigs.RemoveAt(topBarConfigs.Count - 1);
        if (topBarConfigs.Count > 0)
        {
            ShowTopBarCustom(topBarConfigs[^1], addToList: false);
            return;
        }
        if (GameUtils.InSceneGamePlay()) HideTopBar();
        ResetDefault();
    }

    /// <summary>
    /// Hearts, gems, the current hotel's coins, and decoration cards while there is something to decorate. Below every popup.
    /// </summary>
    public void ResetDefault()
    {
        if (topBarController == null) return;
        topBarController.SetOrderInLayer(1);
        topBarController.Show(new()
        {
            hotelId = -1,
            showHeart = true,
            showGem = true,
            showCoin = true,
            showAddGem = true,
            showCardDeco = !DecorateManager.cacheDecorateFull
                && GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.unlockDecorate),
        });
        CheckShowAdsTopbar();
    }

    /// <summary>The bar keeps its look until the next change.</summary>
    public void ClearTopBarConfig() => topBarConfigs.Clear();

    /// <summary>Free coins are offered while a video can be watched for them.</summary>
    public void CheckShowAdsTopbar()
    {
        if (topBarController == null) return;
        topBarController.btnAddCoin.Node.Active = GameUtils.IsFeatureUnlocked(TableManager.Instance.tableGlobal.unlockFreeCoinTopBar)
            && AllAdsManager.Instance.IsCanShowRewardedVideo() && GameUtils.HasInternet();
    }

    public void ShowTouchBlock() => topBarController?.ShowTouchBlock();
    public void HideTouchBlock() => topBarController?.HideTouchBlock();
}
