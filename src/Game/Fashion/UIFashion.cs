/*
 * Runs the fitting room around two pieces of state: the open tab and the outfit viewed in each
 * tab. ChooseTab sets the tab, fills the list and shows the viewed outfit; a tile reports a choice
 * through OnSelectedFashion. Both end in ShowOutfit, which derives the preview, prices and buttons
 * from Viewing. Nothing is put on until OnClickBtnUseThis, which the purchase code also calls.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Fashion;

/// <summary>The fitting room: a tab each for the waiter and the receptionist, where outfits are viewed, bought and put on.</summary>
public sealed partial class UIFashion : UIPopup
{
    /// <summary>The waiter's tile that the tutorial points at.</summary>
    const int TutorialIndex = 1;
    static readonly Latest<UIFashion> instance = new();

    public static UIFashion? Instance => instance.Value;

    public Button btnChoiceWaiter = null!, btnChoiceReceptionist = null!;

    /// <summary>The open tab is a picture of its own, because it lies in front of the panel.</summary>
    public Node waiterOpen = null!, receptionistOpen = null!;
    public ListView scrollView = null!;
    public FashionView view = null!;
    public Button btnBuyGem = null!, btnBuyCard = null!, btnUseThis = null!;
    public Label txtBuyGemPrice = null!, txtBuyCardPrice = null!, txtUnlockInfo = null!;
    public Node unlockRoot = null!, inUseRoot = null!;
    public Particles useEffect = null!;

    /// <summary>
    /// Holds one outfit per tab. ChooseTab adds the entry for a tab, so Viewing can be read only
    /// after it has run.
    /// </summary>
    readonly Dictionary<CharType, FashionData> viewing = [];
    CharType tab;

    /// <summary>The outfit shown in the open tab.</summary>
    public FashionData Viewing => viewing[tab];
    /// <summary>
    /// Null in the receptionist's tab, and when the list gives no row for that index.
    /// </summary>
    public FashionItem? itemTutFocus => tab == CharType.MainChar ? scrollView.ShownRow(TutorialIndex)?.Get<FashionItem>() : null;

    List<FashionData> Rows => TableManager.Instance.tableFashion.GetList(tab);

    protected override void OnCreate() => instance.Value = this;

    public override void OnShow()
    {
        base.OnShow();
        ChooseTab(CharType.MainChar);
        ShowOnTopBar(static bar => bar.ShowTopBarFashion());
    }

    protected override void InitEvents()
    {
        btnChoiceWaiter.AddListener(() => ChooseTab(CharType.MainChar));
        btnChoiceReceptionist.AddListener(() => ChooseTab(CharType.Reception));
        btnBuyGem.AddListener(OnClickBuyGem);
        btnBuyCard.AddListener(OnClickBuyCard);
        btnUseThis.AddListener(OnClickBtnUseThis);
        GameAnalytics.TrackEvent("FashionPopupShow");
    }

    void ChooseTab(CharType who)
    {
        // Comes first, because Rows and Viewing below depend on it.
        tab = who;
        waiterOpen.Active = who == CharType.MainChar;
        receptionistOpen.Active = who == CharType.Reception;
        btnChoiceWaiter.Node.Active = !waiterOpen.Active;
        btnChoiceReceptionist.Node.Active = !receptionistOpen.Active;
        // Adds the outfit in use only on the first visit to a tab. Coming back later keeps the one
        // that was viewed last.
        viewing.TryAdd(who, DataManager.Get().fashion.GetFashionUsing(who)!);
        scrollView.Fill(Rows.Count, MakeTile);
        scrollView.MoveTo(Rows.IndexOf(Viewing));
        ShowOutfit();
    }

    Node MakeTile(int index)
    {
        var tile = scrollView.Row("fashion_item");
        tile.Get<FashionItem>()!.Init(Rows[index], this);
        // Only index 1 in the waiter's tab gets the name; other tiles get an empty one.
        tile.Get<TutorialGetPosition>()!.objectName = tab == CharType.MainChar && index == TutorialIndex ? "fashion_item" : "";
        return tile;
    }

    public void OnSelectedFashion(FashionData outfit)
    {
        // Changes only what is viewed; the saved outfit stays as it is.
        viewing[tab] = outfit;
        ShowOutfit();
    }

    void ShowOutfit()
    {
        bool owned = Viewing.CheckIsOwnThisFashion(), unlocked = Viewing.CheckIsUnlockThisFashion();
        scrollView.Refresh();
        view.Show(Viewing);
        txtBuyGemPrice.Text = $"{Viewing.price_gem}";
        txtBuyCardPrice.Text = $"{Viewing.number_card}";
        txtUnlockInfo.Text = Viewing.GetUnlockText();
        unlockRoot.Active = !unlocked;
        inUseRoot.Active = Viewing.IsInUse();
        // At most one kind of button shows: use for an owned outfit that is not worn, buy for an
        // unlocked one that is not owned. A worn outfit has neither, nor has a locked one that is
        // not owned.
        btnUseThis.Node.Active = owned && !Viewing.IsInUse();
        btnBuyGem.Node.Active = unlocked && !owned && Viewing.price_gem != 0;
        // Follows the gem button, so a gem price of 0 hides the card button too, whatever
        // number_card says.
        btnBuyCard.Node.Active = btnBuyGem.Node.Active;
    }

    public void OnClickBtnUseThis()
    {
        // Lets both the button and the purchase code call this without checking first.
        if (!Viewing.CheckIsOwnThisFashion()) return;
        DataManager.Get().fashion.SetCurrent(Viewing);
        // Run after SetCurrent, so that the use button gives way to the in-use mark.
        ShowOutfit();
        useEffect.Play();
        GameAnalytics.TrackEvent("FashionUse" + Role, Report());
    }
}
