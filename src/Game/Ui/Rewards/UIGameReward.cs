/*
 * Runs a reward box from its opening to its end, driven by timers and one tap. SetUIData builds a
 * cell for each reward, settles the balances without telling the top bar, and schedules the
 * opening and AllowClaim. From then on a tap reaches Claim, which shrinks the box and hands over
 * to FlyAll. That sends the cells off, and once they have landed AnnounceBalances fires the change
 * events that the silent saving left out. Close comes last and calls onClaim.
 */
using GamePlay;
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>
/// The reward box. It grants everything the moment it is made; the tap only closes it, and lets what was in it fly to
/// the top bar, where the numbers then change.
/// </summary>
public sealed class UIGameReward : Component
{
    /// <summary>Between the landing of the rewards and the end, so that the numbers are seen counting.</summary>
    const float LastLook = 1, ShadeSeconds = .2f;

    /// <summary>So many are shown larger.</summary>
    const int FewRewards = 4;

    /// <summary>Where the box stands, in world units; boxes that fly in land here.</summary>
    public static readonly Vector2 BoxPosition = new(0, -1.24f);

    public Node headerRoot = null!;
    public Label txtHeader1 = null!, txtHeader2 = null!;
    public Node boxUI = null!, shine = null!;
    public BoxTrigger box = null!;
    public RewardBoxItem prefabReward = null!, prefabRewardFashion = null!;
    public Grid grid = null!;
    public Button btnClaim = null!;
    public Node txtTap = null!;
    public float delayShowPerItem = .04f, timeWaitBoxOpen = 1.3f;

    /// <summary>
    /// Only ever added to, so SetUIData is meant to be called once for each box.
    /// </summary>
    readonly List<RewardBoxItem> listRewardBox = [];
    UIRewardBoxData data = new();

    /// <summary>
    /// Compares enum values, so the card types must stay together between these two in RewardType;
    /// AddCell tests the same range.
    /// </summary>
    bool HasCardBoostItem => listRewardBox.Exists(i => i.rewardType is >= RewardType.CardSuperMachine and <= RewardType.CardGenie);

    public void SetUIData(UIRewardBoxData data, Dictionary<string, object>? analytic)
    {
        this.data = data;
        (Node.Layer, Node.Order) = (data.sortingLayer, PopupManager.GetSortingLayer(1));
        ShowTopBar();
        // Fashion counts even with a number of 0. The index is the place in data.rewards, so a
        // skipped reward still takes up its share of the delay.
        for (int i = 0; i < data.rewards.Count; i++)
            if (data.rewards[i].number > 0 || data.rewards[i].type == RewardType.FASHION) AddCell(data.rewards[i], i);
        // Rows of equal length.
        int rows = (listRewardBox.Count - 1) / data.numRewardInRow + 1;
        // Rounds up, as the line before does for the rows. Five cells with four allowed in a row
        // give 4 / 4 + 1 = 2 rows and (5 + 2 - 1) / 2 = 3 columns, so they stand 3 and 2 instead
        // of 4 and 1.
        grid.Columns = (listRewardBox.Count + rows - 1) / rows;
        if (listRewardBox.Count <= FewRewards) grid.Node.Scale = new(1.4f);
        // Silently: the top bar keeps its old numbers until the rewards have landed.
        if (data.addReward) GameUtils.SaveListGameRewardItem(data.rewards, raiseEvent: false, analytic);
        else TopBarManager.Instance.topBarController!.ShowWithout(data.rewards);
        ShowHeader();
        txtTap.Active = false;
        btnClaim.Node.Opacity = 0;
        btnClaim.Node.FadeTo(1, ShadeSeconds);
        // One shake takes .28 seconds; it starts halfway through the wait, at .65 with the default
        // time.
        boxUI.Sequence().Append(boxUI.TurnTo(5, .07f)).Append(boxUI.TurnTo(-5, .14f)).Append(boxUI.TurnTo(0, .07f)).Repeated(2)
            .Delayed(timeWaitBoxOpen / 2);
        Node.After(timeWaitBoxOpen, box.OnOpenBox);
        // One step after the last cell has begun to appear: five rewards start at 1.3 to 1.46
        // seconds and the tap is allowed at 1.5.
        Node.After(timeWaitBoxOpen + delayShowPerItem * data.rewards.Count, AllowClaim);
    }

    void ShowTopBar()
    {
        // The first match wins, so a bar given in the data goes before the mode and the open
        // popup.
        var bar = TopBarManager.Instance;
        if (data.customizeTopBar is { } own) bar.ShowTopBarCustom(own);
        else if (GamePlayManager.currentMode == LevelModeType.Tulip && GamePlayManager.Instance?.inGame == true)
            bar.ShowTopBarGemBoost(showAddBtn: false);
        else if (PopupManager.Instance.IsActivePopup(UIConstants.UIHalloween)) bar.ShowTopBarIAPHalloween();
        else bar.ShowTopBarFull(showAddBtn: false, data.hotelId);
    }

    void AddCell(GameRewardItem reward, int index)
    {
        var cell = (reward.type == RewardType.FASHION ? prefabRewardFashion : prefabReward).Node.Copy(grid.Node);
        cell.Active = true;
        var item = cell.Get<RewardBoxItem>()!;
        item.SetData(reward, timeWaitBoxOpen + delayShowPerItem * index, index, showAnim: true);
        listRewardBox.Add(item);
        if (reward.type is >= RewardType.CardSuperMachine and <= RewardType.CardGenie)
            cell.Add(new TutorialGetPosition { objectName = "card_boost_item" });
    }

    void ShowHeader()
    {
        (txtHeader1.Text, txtHeader2.Text) = (data.headerText1, data.headerText2);
        txtHeader1.Node.Active = data.headerText1 != "";
        txtHeader2.Node.Active = data.headerText2 != "";
        headerRoot.Active = txtHeader1.Node.Active || txtHeader2.Node.Active;
    }

    void AllowClaim()
    {
        txtTap.Active = true;
        // Added only now, so that a tap on the closed box does nothing.
        btnClaim.AddListener(Claim);
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Gift);
        if (HasCardBoostItem) TutorialMapManager.Instance.CheckCustomTut("cb_tut");
    }

    void Claim()
    {
        // A second tap would start the flights and the closing again.
        btnClaim.Enabled = txtTap.Active = false;
        shine.FadeTo(0, .5f);
        boxUI.Sequence().Append(boxUI.ScaleTo(1.2f, .3f)).Append(boxUI.ScaleTo(0, .2f)).Then(FlyAll);
    }

    void FlyAll()
    {
        // Cells are taken to fly equally long, so the first one times them all; an empty box waits
        // half a second.
        float flight = listRewardBox is [var first, ..] ? first.GetTimeFly() : .5f;
        foreach (var item in listRewardBox)
        {
            // Fashion does not fly to the top bar; its cell just goes.
            if (item.rewardType == RewardType.FASHION) item.Node.Destroy();
            else item.FlyToTopbar(hideWhenMoveFinish: false);
        }
        Node.Sequence().Wait(flight).Call(AnnounceBalances).Wait(LastLook).Call(Close);
        // Begins .8 seconds after the landing and ends together with the wait before Close.
        Node.FadeTo(0, ShadeSeconds).Delayed(flight + LastLook - ShadeSeconds);
    }

    public static void AnnounceBalances()
    {
        AnnounceWallet();
        EventManager.Fire(new BoostUnlimitChangeEvent());
        EventManager.Fire(new RubyChangeEvent());
        EventManager.Fire(new StoneChangeEvent());
        EventManager.Fire(new EventHalloween.CandyChangeEvent());
    }

    /// <summary>What most rewards consist of.</summary>
    public static void AnnounceWallet()
    {
        EventManager.Fire(new GemChangeEvent());
        EventManager.Fire(new BoostChangeEvent());
        EventManager.Fire(new HeartChangeEvent());
        EventManager.Fire(new CoinChangeEvent());
        EventManager.Fire(new UnLimitHeartEvent());
    }

    void Close()
    {
        TopBarManager.Instance.UpdateTopBarConfig();
        Node.Destroy();
        // Called after the box is destroyed and the top bar updated, so it can open the next
        // screen.
        data.onClaim?.Invoke();
    }
}
