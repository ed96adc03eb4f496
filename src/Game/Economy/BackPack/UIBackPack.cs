/*
 * Lists the player's items in a scroll view and shows the details of the selected one. OnShow
 * makes a cell for each listed type and selects the first. OnClickButton changes the selection and
 * redraws the details; the tutorial uses it too, and Convert calls it again to refresh the
 * numbers. CardConversion does the arithmetic and changes the wallet silently, and
 * BoostChangeEvent follows when the player closes the result.
 */
using Decorate;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>All that the player owns besides money, and where booster cards become boosters.</summary>
public sealed partial class UIBackPack : UIPopup
{
    public ScrollView scrollRect = null!;
    public UIBackPackItem uiBackPackItemPrefab = null!;
    public Image imgItemDetail = null!, imgItemConvert = null!, imgItemConvertTo = null!, imgConvertDone = null!;
    public Label txtItemName = null!, txtDest = null!, txtQuantity = null!, txtNumConvert = null!, txtNumConvertDone = null!;
    public Node convertRoot = null!, convertDoneAnim = null!;
    public Button btnConvert = null!, btnCloseConvertAnim = null!;

    readonly List<UIBackPackItem> listItem = [];
    /// <summary>
    /// Null until OnShow selects a cell; Convert takes its card kind from here.
    /// </summary>
    UIBackPackItem selected = null!;

    static TableGlobal Rules => TableManager.Instance.tableGlobal;

    public override void OnShow()
    {
        base.OnShow();
        foreach (var type in Rules.listBackPackItem.Select(static number => (RewardType)number).Where(IsListed))
        {
            var cell = uiBackPackItemPrefab.Node.Copy(scrollRect.Content).Get<UIBackPackItem>()!;
            cell.Node.Active = true;
            cell.Init(type, this);
            listItem.Add(cell);
        }
        // Relies on the table yielding at least one listed type.
        OnClickButton(listItem[0]);
    }

    public static Sprite? IconOf(RewardType type) => CommonResources.GetSpriteCommonAtlas(GameRewardItem.GetIconName2(type, 0));

    /// <summary>
    /// Decoration cards drop out of the list once cacheDecorateFull is set, even if their type is
    /// unlocked.
    /// </summary>
    static bool IsListed(RewardType type) =>
        GameUtils.IsUnLockRewardItem(type) && !(type == RewardType.CARD_DECO && DecorateManager.cacheDecorateFull);

    protected override void InitEvents()
    {
        btnConvert.AddListener(Convert);
        btnCloseConvertAnim.AddListener(OnCloseConvertAnim);
    }

    public void OnClickButton(UIBackPackItem item)
    {
        selected = item;
        foreach (var cell in listItem) cell.bgChoose.Active = cell == item;
        // The type's number completes the text keys, so type 7 reads back_pack_item7 and
        // back_pack_des7.
        int kind = (int)item.rewardType;
        imgItemDetail.Sprite = item.imgIcon.Sprite;
        txtItemName.SetTextI18n("back_pack_item" + kind);
        txtDest.SetTextI18n("back_pack_des" + kind);
        txtQuantity.SetTextI18n("txt_backpack_num", "VALUE", item.Owned);
        ShowConversion(item);
    }

    void ShowConversion(UIBackPackItem item)
    {
        var booster = CardConversion.BoosterMadeOf(item.rewardType);
        convertRoot.Active = booster != null;
        if (booster == null) return;
        txtNumConvert.Text = $"{item.Owned}/{CardConversion.CardsPerBooster}";
        // With 25 cards and 10 per booster, two boosters can be made and the button is on; with 9
        // cards the division gives 0 and it is off.
        btnConvert.Interactable = CardConversion.CountBoosters(item.rewardType) > 0;
        imgItemConvert.Sprite = item.imgIcon.Sprite;
        imgItemConvertTo.Sprite = IconOf(booster.Value);
    }

    void Convert()
    {
        int boosters = CardConversion.Convert(selected.rewardType);
        // Has to follow the conversion, so that the quantity, the count and the button reflect the
        // cards that are left.
        OnClickButton(selected);
        imgConvertDone.Sprite = imgItemConvertTo.Sprite;
        txtNumConvertDone.Text = $"x{boosters}";
        convertDoneAnim.Active = true;
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Small_Gift);
    }

    void OnCloseConvertAnim()
    {
        convertDoneAnim.Active = false;
        // Listeners hear of the new amounts only now, as the conversion itself raised no event.
        EventManager.Fire(new BoostChangeEvent());
        AudioManager.Instance.PlayAudio(AudioConstant.Clean_Done);
    }
}
