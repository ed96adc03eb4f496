using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The chat: a panel that slides in from the left, with a tab for each of the two rooms.</summary>
public sealed partial class UIChat : UIPopup
{
    const float SlideSeconds = .5f, FadeSeconds = .25f;

    /// <summary>The panel's middle, from the screen's left edge.</summary>
    const float HiddenX = -1000, ShownX = 280;

    public Node rectRoot = null!;
    public UIChatTab globalTab = null!, countryTab = null!;
    public MsgGiftCodeItem msgGiftCodeItem = null!;
    public float scrollHeightNoGiftCode = 560, scrollHeightGiftCode = 400, inputRowHeight = 62;

    ChatGiftOffer offer = null!;
    Tween? slide;
    bool isGlobal;
    Vector2 listFoot, arrowAboveFoot;

    ChatRoom Room => isGlobal ? ChatRoom.Global : ChatRoom.Country;
    static GameSocketManager Socket => GameSocketManager.Instance;
    protected override string CloseSound => AudioConstant.Sound_Button;

    protected override void OnCreate()
    {
        listFoot = scrollView.Node.At;
        arrowAboveFoot = btnNewMsgArrow.Node.At - listFoot;
        offer = new(this, RefreshGiftCodeMsg);
        msgGiftCodeItem.ClaimEnded += OnGiftClaimEnded;
        SetUpMessages();
        SetUpSending();
    }

    public override void OnShow()
    {
        base.OnShow();
        countryTab.txtName.Text = ChatManager.CountryName();
        globalTab.Get<Button>()!.AddListener(() => OpenTab(global: true));
        countryTab.Get<Button>()!.AddListener(() => OpenTab(global: false));
        RefreshGiftCodeMsg();
        OpenTab(global: true);
        CheckBlocks();
    }

    /// <summary>A tap beside the stickers closes only their panel, so that no draft is lost.</summary>
    public override void OnClickBtnOutSide() { }

    void OpenTab(bool global)
    {
        isGlobal = global;
        Socket.EmitGetCurrentMsg(Room);
        Socket.EmitChatRequestTime(Room);
        Socket.EmitGetGiftCode();
        globalTab.ShowSelected(global);
        countryTab.ShowSelected(!global);
        Reload(toEnd: true);
    }

    /// <summary>The row stays as it is while its claim is running.</summary>
    void RefreshGiftCodeMsg()
    {
        var code = offer.Claimable;
        if (code != null) msgGiftCodeItem.Init(code);
        if (msgGiftCodeItem.IsClaiming) return;
        msgGiftCodeItem.Node.Active = code != null;
        FitList();
    }

    /// <summary>The list makes room for the gift above it and for the input below it.</summary>
    void FitList()
    {
        bool atEnd = IsAtEnd;
        float lift = inputChat.Node.Active ? inputRowHeight : 0;
        scrollView.Node.At = listFoot + new Vector2(0, lift);
        scrollView.Node.Height = (msgGiftCodeItem.Node.Active ? scrollHeightGiftCode : scrollHeightNoGiftCode) - lift;
        btnNewMsgArrow.Node.At = scrollView.Node.At + arrowAboveFoot;
        if (atEnd) ScrollToEnd();
    }

    void OnGiftClaimEnded(bool claimed)
    {
        if (claimed) offer.MarkClaimed();
        RefreshGiftCodeMsg();
    }

    protected override void OnShowAnimation()
    {
        rectRoot.SetAnchorPosX(HiddenX);
        slide = Slide(ShownX).Then(SetShowCallBack);
        Shade!.Node.Opacity = 0;
        Shade.Node.FadeTo(1, FadeSeconds);
    }

    protected override void AnimateHiding(Action onHidden)
    {
        slide?.Kill();
        uiChatSticker.Node.Active = false;
        Slide(HiddenX).Then(onHidden);
        Shade!.Node.FadeTo(0, FadeSeconds);
    }

    Tween Slide(float x) => rectRoot.MoveAtTo(new(x, 0), SlideSeconds).Eased(Ease.Linear);

    protected override void SetHideCallBack()
    {
        base.SetHideCallBack();
        AllAdsManager.Instance.ShowInterstitial("Chat");
    }
}
