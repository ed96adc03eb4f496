using GamePlay;
using Lobbyhop.Host.Device;

/// <summary>The short ways to screens and boxes that many features open.</summary>
public static partial class UIUtils
{
    const string GiftBoxes = "GiftBox/", MailScheme = "mailto:";

    /// <summary>Shows rewards and grants them. What was paid for is granted even if the box cannot be shown.</summary>
    /// <param name="analytic">Where and why, for the reports of the wallet.</param>
    public static void CreatRewardBox(UIRewardBoxData boxData, Dictionary<string, object>? analytic = null)
    {
        if (MakeOnCanvas("UIGiftBox")?.Get<UIGameReward>() is { } box)
        {
            box.SetUIData(boxData, analytic);
            return;
        }
        Log.Error("rewardbox is null at path Prefabs/GiftBox/UIGiftBox");
        if (boxData.addReward) GameUtils.SaveListGameRewardItem(boxData.rewards, raiseEvent: true, analytic);
        boxData.onClaim?.Invoke();
    }

    /// <summary>Lets a gift box fly, growing on its way.</summary>
    public static void CreatBoxAuto(Vector2 startScale, Vector2 startPos, Vector2 endPos, float timeMove, Action? onFinish)
    {
        if (MakeOnCanvas("UIBoxAuto")?.Get<UIBoxAuto>() is { } box) box.Fly(startScale, startPos, endPos, timeMove, onFinish);
        else Log.Error("box auto is null at path Prefabs/GiftBox/UIBoxAuto");
    }

    static Node? MakeOnCanvas(string name) =>
        Stage.Current.Layouts.Has(GiftBoxes + name) ? Stage.Current.Layouts.Make(GiftBoxes + name, PopupManager.Instance.uiCanvas) : null;

    /// <summary>A shop that is open already only turns to the tab.</summary>
    public static void OpenShop(Action? onHideCallBack = null, bool hideShowMoreBtn = false, SHOP_TAB tab = SHOP_TAB.GEM,
        bool scrollToIapItem = false, bool showMiniGamePack = false)
    {
        if (showMiniGamePack || (tab == SHOP_TAB.GEM && EventPopupManager.Instance.cacheHasEventActive))
            hideShowMoreBtn = scrollToIapItem = true;
        if (ShopController.Instance is { } open)
        {
            open.OpenTab(tab, hideShowMoreBtn, scrollToIapItem);
            return;
        }
        PopupManager.Instance.OpenPopup<ShopController>(UIConstants.UIShop, shop => shop.OpenTab(tab, hideShowMoreBtn, scrollToIapItem),
            hideCallBack: onHideCallBack);
    }

    /// <summary>The player lacks that many gems.</summary>
    public static void OpenSmallIAP(int gemNeed) =>
        PopupManager.Instance.OpenPopup<IAPSmallController>(UIConstants.UISmallIAP, popup => popup.Init(gemNeed));

    /// <summary>The upgrades of the current hotel; one that has none lets the opener go on.</summary>
    public static void OpenUpgrade(Action? onHide = null)
    {
        int hotel = GamePlayManager.currentHotel;
        if (UpgradeManager.GetUpgradeDatas(hotel) is not { } config || config.data.TrueForAll(r => r.IsHidden))
        {
            onHide?.Invoke();
            return;
        }
        PopupManager.Instance.OpenPopup(UIConstants.UIUpgrade, args: new UpgradeController.UpgradeArgs(hotel, config, config.exchangeRate),
            hideCallBack: onHide);
    }

    /// <summary>Opens a web page or a letter outside the game. Where no program does, the player is offered the address to copy.</summary>
    public static void forceOpenURL(string address)
    {
        var stage = Stage.Current;
        if (address.StartsWith('/')) address = stage.Http.LocalServer + address;
        if (stage.Device.Open(address) || !Address.MayOpen(address)) return;
        bool isMail = address.StartsWith(MailScheme);
        ShowMsgBox(new()
        {
            title = "notice",
            message = isMail ? "no_mail_program" : "no_browser",
            yesText = "copy_address",
            chooseYes = () => (isMail ? address[MailScheme.Length..].Split('?')[0] : address).CopyToClipboard(),
        });
    }
}
