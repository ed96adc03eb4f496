/*
 * Runs the chooser for one item from Show to Hide, with the selected variant as its state. Each
 * selection goes through Choose, which replaces that record, fires the preview event that the
 * scene's pictures listen to, and sets the buttons. Yes saves a variant that is not for sale;
 * others are bought with gems or earned with videos, while ItemVariant does the paying and saving.
 * Saving and cancelling both end in Hide, which calls back whoever opened the chooser.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Decorate;

/// <summary>The three looks of an item. The chosen one is previewed in the scene until it is saved or cancelled.</summary>
public sealed class UIChooseItem : Component
{
    /// <summary>Null while closed: its buttons do nothing as it slides out.</summary>
    ItemVariant? current;
    /// <summary>
    /// Hide calls it after clearing the selection, so IsOpen is already false inside it.
    /// </summary>
    Action? onClosed;

    public SlidingPanel root = null!;
    public List<Button> listBtnChoose = [];
    public Button btnYes = null!, btnCancel = null!, btnGem = null!, btnAds = null!;
    public Label txtGem = null!, txtAds = null!;

    public bool IsOpen => current != null;

    protected override void OnCreate()
    {
        foreach (var (index, button) in listBtnChoose.Index()) button.AddListener(() => OnClickBtnChoose(index));
        btnYes.AddListener(OnClickBtnYes);
        btnCancel.AddListener(OnClickBtnCancel);
        btnGem.AddListener(OnClickBtnGem);
        btnAds.AddListener(OnClickBtnWatchAds);
    }

    public void Show(ItemInfor item, Action onClosed)
    {
        this.onClosed = onClosed;
        foreach (var (index, button) in listBtnChoose.Index())
            button.Node.Child("imgPreview")!.Get<Image>()!.Sprite = ResourceManager.GetSpritePreview(item, index + 1);
        root.SlideIn();
        // An undecorated item has idx_use 0, so Max selects variant 1; otherwise the look in use
        // is selected.
        Choose(new(item, Math.Max(1, DecorateManager.Saved.GetModel(item.item_id).idx_use)));
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Popup);
    }

    public void OnClickBtnChoose(int index)
    {
        if (current != null) Choose(current with { Number = index + 1 });
    }

    void Choose(ItemVariant variant)
    {
        current = variant;
        EventManager.Fire(new DecorateChangeEvent(variant.Item, variant.Number - 1));
        foreach (var (index, button) in listBtnChoose.Index())
            button.Get<Image>()!.Picture = index + 1 == variant.Number ? "card_selected" : "card";
        CheckShowBtn(variant);
    }

    void CheckShowBtn(ItemVariant variant)
    {
        // Nothing is for sale until the item is unlocked, so at first Yes shows for all three
        // variants and saving takes the item's cards.
        btnYes.Node.Active = !variant.IsForSale;
        btnGem.Node.Active = variant.IsForSale;
        btnAds.Node.Active = variant is { IsForSale: true, VideosNeeded: > 0 } && AllAdsManager.Instance.IsCanShowRewardedVideo();
        // With a price of 100 and 30 gems off per video, 4 videos are needed; after one, the texts
        // read 70 and 1/4.
        txtGem.Text = $"{variant.Gems}";
        txtAds.Text = $"{variant.VideosWatched}/{variant.VideosNeeded}";
    }

    public void OnClickBtnYes()
    {
        if (current is not { IsForSale: false } variant) return;
        variant.Save();
        HideSaved(variant);
    }

    void OnClickBtnCancel()
    {
        if (current is not { } variant) return;
        // The item's picture answers by ending the preview and reading its saved look again.
        EventManager.Fire(new DecorateCancelEvent(variant.Item.item_id));
        Hide();
        GameAnalytics.TrackEvent("DecoClickBtnCancel");
    }

    void OnClickBtnGem()
    {
        if (current is not { } variant) return;
        // On true the gems are paid and the look is saved; on false neither has happened and the
        // selection stays.
        if (variant.Buy()) HideSaved(variant);
        else UIUtils.OpenSmallIAP(variant.Gems);
        Track("DecoChangeSkinGemClick", variant.Item);
    }

    void OnClickBtnWatchAds()
    {
        if (current is not { } variant) return;
        if (GameUtils.HasInternet()) Track("DecoChangeSkinAdsClick", variant.Item);
        UIUtils.WatchVideo(btnAds.Node, "DecorateChangeSkin", WatchAdsPlace.normal, () =>
        {
            // Counts for the variant whose video was started, even if the chooser has closed
            // since; the last video needed also saves it.
            variant.CountVideo();
            // The player may have chosen again before the video began.
            if (!Alive || current == null || current.Item != variant.Item) return;
            // More videos are needed, so choosing again refreshes the price and count of whichever
            // variant is selected now.
            if (variant.IsForSale) Choose(current);
            else HideSaved(variant);
        });
    }

    void HideSaved(ItemVariant variant)
    {
        Hide();
        Track("DecoClickBtnYes", variant.Item);
    }

    void Hide()
    {
        current = null;
        root.SlideOut();
        onClosed?.Invoke();
        AudioManager.Instance.PlayAudio(AudioConstant.Close_Popup);
        // A task's row has shown the cost in advance.
        TopBarManager.Instance.topBarController?.SetNumCardDeco(CurrencyManager.GetCardDeco());
        DecorateManager.CheckHasTutInfor();
    }

    internal static void Track(string eventName, ItemInfor item) =>
        GameAnalytics.TrackEvent(eventName, new() { ["card_id"] = $"{item.item_id}" });
}
