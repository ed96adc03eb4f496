/*
 * Shows the current hotel's stars on the map as a counter, a bar and the boxes of one stage. Init
 * reads the saved stage and stars into fields that the drawing, the animations and the bubble
 * check then share, so they show the state of the last Init. StarGiftManager's map step drives the
 * rest: it calls PlayAnimAddStar for a new star, marks the box it claims, and calls
 * CheckInitNextStage once the reward is taken. Meanwhile a repeating check offers the bubble that
 * counts the missing stars.
 */
using Decorate;
using GamePlay;
using Lobbyhop.Host.Drawing;

/// <summary>The hotel's stars on the map, and the boxes that they open.</summary>
public sealed class UIStarGiftBox : SingletonOnce<UIStarGiftBox>
{
    const float CheckInterval = 3, BoxHeight = -20, BubbleShown = 2;
    static readonly Vector2 belowBox = new(-.2f, -1.3f);

    public UIStarGiftLevelAnim uiStarGiftLevelAnim = null!;
    public UIStarGiftAnim uiStarGiftAnim = null!;
    public UIRewardBubble uiRewardBubble = null!;

    public Node currentStarRoot = null!, doneStarRoot = null!;
    public Label txtCurrentStars = null!;
    public Image imgProgress = null!;

    /// <summary>The bar, from whose left end the small boxes stand.</summary>
    public Node progressItemRect = null!, progressItemRoot = null!;
    public UIStartGiftItem boxSmall = null!, boxBig = null!;
    public float startPosX;

    readonly List<UIStartGiftItem> listStarGiftItem = [];
    List<StarGiftData> data = [];
    int currentHotel = -1, currentStage, currentStars, maxStarStageBefore, maxStarInStage = 1;
    bool isMaxStage;
    StarGiftData? currentStageItem;
    Routine? checkBubble;
    UIStartGiftItem? explained;

    static int AddedStars => TableManager.Instance.tableGlobal.starGiftAdd;

    protected override void OnRegister()
    {
        // While the feature is locked the widget stays hidden and does not listen for map changes
        // either.
        Node.Active = StarGiftManager.IsUnLock();
        if (!Node.Active) return;
        UpdateMapChange(GamePlayManager.currentHotel);
        this.ListenUntilDestroyed<OnMapChangeEvent>(OnMapChange);
    }

    void OnMapChange(OnMapChangeEvent e) => UpdateMapChange(GamePlayManager.currentHotel);

    public void UpdateMapChange(int hotel_id)
    {
        HideLevelAnim();
        // The same hotel is not read again; only the level bubble goes. The field starts at -1 so
        // that the first hotel gets through, and it is set before Init, which looks up the records
        // by it.
        if (hotel_id == currentHotel) return;
        currentHotel = hotel_id;
        if (StarGiftManager.BoxesOf(hotel_id) is { Count: > 0 } boxes) Init(boxes);
    }

    List<StarGiftData> RowsOf(int stage) => data.FindAll(row => row.stage == stage);

    public void Init(List<StarGiftData> listData)
    {
        HideLevelAnim();
        uiStarGiftAnim.Node.Active = false;
        data = listData;
        currentStage = StarGiftManager.GetStage(currentHotel);
        currentStars = DataManager.Get().GetDataHotel(currentHotel).StarGift;

        var rows = RowsOf(currentStage);
        // Claiming the last box of the last stage saves a stage number that has no rows. The last
        // stage then stays on show, as done.
        isMaxStage = rows.Count == 0;
        if (isMaxStage) rows = RowsOf(data[^1].stage);
        // Stars count from the hotel's first level, but the bar covers one stage. If the stage
        // before ended at 15 and this one has boxes at 20, 25 and 30, the bar starts at 15 and
        // spans 15.
        maxStarStageBefore = RowsOf(rows[0].stage - 1) is [.., var last] ? last.require_star : 0;
        maxStarInStage = rows[^1].require_star - maxStarStageBefore;
        // Takes the first row out of reach, so rows must be in rising order. Null when all are
        // reached, and then no bubble comes.
        currentStageItem = rows.Find(row => currentStars < row.require_star);

        MakeBoxes(rows);
        // A star not yet shown is left out, so that PlayAnimSlider can count it in; the done look
        // waits for it too.
        ShowStars(StarGiftManager.needPlayAnim ? currentStars - AddedStars : currentStars, isMaxStage && !StarGiftManager.needPlayAnim);
        // Init runs again for each new stage or hotel, and the old check must not go on beside the
        // new one.
        checkBubble?.End();
        checkBubble = this.InvokeRepeatingSafe(CheckShowLevelBubbleAnim, 0, CheckInterval);
    }

    void MakeBoxes(List<StarGiftData> rows)
    {
        foreach (var box in listStarGiftItem) box.Node.Destroy();
        listStarGiftItem.Clear();
        // One index stands for all claimed boxes, so gift ids must rise in the order of claiming.
        int claimed = StarGiftManager.GetClaimIndex(currentHotel);
        foreach (var row in rows[..^1])
        {
            var box = boxSmall.Node.Copy(progressItemRoot).Get<UIStartGiftItem>()!;
            box.Node.Active = true;
            // With a bar from 15 to 30, the box at 20 stands a third of the width from startPosX.
            box.Node.SetLocalX(startPosX + progressItemRect.Width / maxStarInStage * (row.require_star - maxStarStageBefore));
            box.Node.SetLocalY(BoxHeight);
            box.Init(row, claimed >= row.gift_id, this);
            listStarGiftItem.Add(box);
        }
        // The stage's last box is one fixed item that is filled anew, not copied, so it is never
        // in listStarGiftItem.
        boxBig.Init(rows[^1], claimed >= rows[^1].gift_id, this);
    }

    void ShowStars(int stars, bool done)
    {
        (currentStarRoot.Active, doneStarRoot.Active) = (!done, done);
        txtCurrentStars.Text = $"{stars}";
        imgProgress.Fill = FillOf(stars);
    }

    /// <summary>
    /// The cast comes before the division, which would otherwise give whole numbers only: 18 stars
    /// in a stage from 15 to 30 fill 3 / 15 = 0.2.
    /// </summary>
    float FillOf(int stars) => (float)(stars - maxStarStageBefore) / maxStarInStage;

    /// <summary>A won star flies from the Play button into the bar, which grows by it.</summary>
    public void PlayAnimAddStar(Action? onFinish) => uiStarGiftAnim.Fly(UIMap.Instance!.btnPlay2.Node.WorldPosition, currentStarRoot.WorldPosition, () =>
    {
        Node.Sequence().Append(currentStarRoot.ScaleTo(1.3f, .3f)).Append(currentStarRoot.ScaleTo(1, .3f));
        PlayAnimSlider(onFinish);
    });

    /// <summary>
    /// Expects the counter and bar as Init left them, one win behind. The map step lifts its touch
    /// block in onFinish, so the chain has to reach its end.
    /// </summary>
    public void PlayAnimSlider(Action? onFinish)
    {
        UIUtils.OnPlayCountAnimation(currentStars - AddedStars, currentStars, 1, txtCurrentStars);
        Node.Count(imgProgress.Fill, FillOf(currentStars), 1, fill => imgProgress.Fill = fill).Then(() =>
        {
            if (isMaxStage) ShowStars(currentStars, done: true);
            Node.After(.2f, () => onFinish?.Invoke());
        });
    }

    /// <summary>After the last box of a stage the next stage is shown.</summary>
    public void CheckInitNextStage()
    {
        // The claim has already saved the new stage while the bar still showed the old one; the
        // difference triggers the redraw.
        if (StarGiftManager.GetStage(currentHotel) != currentStage) Init(data);
    }

    /// <summary>
    /// Knows only the stage on show, and gives null for a gift of another stage.
    /// </summary>
    public UIStartGiftItem? GetStarGiftItemByGiftId(int giftId) =>
        listStarGiftItem.Append(boxBig).FirstOrDefault(box => box.data.gift_id == giftId);

    /// <summary>Shows what is in a box, or takes that away.</summary>
    public void ShowRewardBubble2(UIStartGiftItem box)
    {
        if (explained == box)
        {
            HideRewardBubble();
            return;
        }
        explained = box;
        uiRewardBubble.Init(box.data.reward);
        // Forgets the box when the bubble goes by itself; otherwise the next tap on it would count
        // as closing.
        uiRewardBubble.SetAutoHide(BubbleShown, () => explained = null);
        uiRewardBubble.SetPos(box.Node.WorldPosition + belowBox);
    }

    public void HideRewardBubble()
    {
        explained = null;
        uiRewardBubble.Hide();
    }

    public void HideLevelAnim() => uiStarGiftLevelAnim.Hide();
    public void StopBubbleAnim() => checkBubble?.End();

    /// <summary>From time to time: so many stars are missing for the next box.</summary>
    public void CheckShowLevelBubbleAnim()
    {
        if (NextLevelGivesCards())
        {
            HideLevelAnim();
            return;
        }
        // callSetActive is already true while the bubble waits to appear, so checks in that time
        // do not start a second one.
        if (isMaxStage || StarGiftManager.needPlayAnim || uiStarGiftLevelAnim.callSetActive || uiStarGiftAnim.Node.Active) return;
        if (currentStageItem is not { } next) return;
        // At least 1, since the row was chosen as out of reach of these same stars. With 13 stars
        // and a box at 15 it is 2, which takes the text with a number.
        int missing = next.require_star - currentStars;
        uiStarGiftLevelAnim.Show();
        uiStarGiftLevelAnim.SetData(
            missing == 1 ? I18nExtension.GetTextI18n("star_giftbox_content") : I18nExtension.GetTextI18n("star_giftbox_content2",
                "NUM", missing),
            GetStarGiftItemByGiftId(next.gift_id)!.imgGiftBox.Picture);
    }

    /// <summary>Then the cards have the word.</summary>
    public static bool NextLevelGivesCards() => !DecorateManager.cacheDecorateFull
        && GamePlayDataManager.Instance.PeekLevelData(LevelManager.GetNextLevelPlay(GamePlayManager.currentHotel)).card_deco > 0;
}
