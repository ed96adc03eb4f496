/*
 * Runs the popup around one current stage. InitEvents wires the buttons and the timer, then opens
 * the last unlocked stage. ShowStage hands the stage to the left bubble and the tile page, which
 * keep their own copies, so a change of stage must go through it. The tiles call back here for the
 * touch block, the flying candy, the play button and the message about missing candies.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace EventHalloween;

/// <summary>The candy board: one stage at a time, and the candy shop on a second tab.</summary>
public sealed class HalloweenController : UIPopup
{
    public LeftBubbleController leftBubble = null!;
    public RightPanelController tilesPage = null!;
    public CandyShop shopPage = null!;
    public Button btnBack = null!, btnNext = null!, btnInfo = null!, btnPlay = null!;

    /// <summary>The tabs in the form that can be tapped; the active forms are part of the pages.</summary>
    public Button btnTabTiles = null!, btnTabShop = null!;
    public Countdown timer = null!;
    public UIPiggyBankInfor uiInfor = null!;
    public MoveLine candyFx = null!;
    public Node preventTouch = null!;

    CandyStage stage;

    protected override void InitEvents()
    {
        // The index is not checked here: ShowStage keeps it in range by disabling this button at
        // stage 0 and Next at the last stage.
        btnBack.AddListener(() => ShowStage(new(stage.Index - 1)));
        btnNext.AddListener(() => ShowStage(new(stage.Index + 1)));
        btnTabTiles.AddListener(() => ShowPage(shop: false));
        btnTabShop.AddListener(OnClickTabShop);
        btnInfo.AddListener(OnClickBtnInfo);
        btnPlay.AddListener(Play);
        timer.ShowEvent(APIManager.GetTimeRemainEvent, CheckShowBtnPlay);
        ShowStage(CandyStage.LastUnlocked);
        CheckShowBtnPlay();
    }

    void ShowStage(CandyStage shown)
    {
        stage = shown;
        leftBubble.Init(stage);
        tilesPage.Init(stage, this);
        btnBack.Interactable = stage.Index > 0;
        // Locked stages can be browsed too; their tiles then get locked covers.
        btnNext.Interactable = !stage.IsLast;
        ShowPage(shop: false);
    }

    void ShowPage(bool shop)
    {
        shopPage.Node.Active = shop;
        tilesPage.Node.Active = !shop;
        // The page that is hidden gets the tappable tab, so opening the shop turns on the button
        // for the tiles.
        btnTabTiles.Node.Active = shop;
        btnTabShop.Node.Active = !shop;
    }

    void OnClickTabShop()
    {
        ShowPage(shop: true);
        GameAnalytics.TrackEvent("ClickTabCandyShop");
    }

    public void OnClickBtnInfo() => uiInfor.Show();
    static void Play() => UIMap.Instance?.OnClickBtnPlay(null);
    public void CheckShowBtnPlay() => btnPlay.Interactable = APIManager.HasTilesInPlay();

    public void ShowPreventTouch() => preventTouch.Active = true;
    public void HidePreventTouch() => preventTouch.Active = false;

    /// <summary>A candy flies from the balance to the tile that it pays for.</summary>
    public void ShowCandySubtractFx(Vector2 tile)
    {
        candyFx.Node.Active = true;
        candyFx.Node.WorldPosition = leftBubble.iconCandy.WorldPosition;
        candyFx.SetUpMove(tile, () => candyFx.Node.Active = false);
    }

    public void ShowPopupNotEnoughCandy() => UIUtils.ShowMsgBox(new()
    {
        title = "Halloween/txt_not_enough_candy",
        message = "Halloween/no_candy_msg",
        yesText = "Halloween/buy_candy",
        noText = "Halloween/collect_candy",
        spriteIcon = Stage.Pictures.Find("candy"),
        chooseYes = OnClickTabShop,
        chooseNo = CollectCandy,
        closeAfterChooseNo = false,
    });

    /// <summary>
    /// The message box stays open on this choice, so that after the event's end the tip can hang on
    /// its No button; before the end the choice leads to play.
    /// </summary>
    static void CollectCandy()
    {
        if (APIManager.GetTimeRemainEvent() > 0) Play();
        else if (PopupManager.Instance.GetActivePopup(UIConstants.UIMsgBox) is MsgBoxController box)
            TipText.Create(box.btnNo.Node, TipDirection.Up, "Halloween/event_finish");
    }
}
