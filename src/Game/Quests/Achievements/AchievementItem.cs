/*
 * Displays one achievement and handles its claim and go buttons. Init writes the whole cell from
 * the manager's data and can be called again with another achievement, since the click handlers
 * read currentData only when pressed. A claim goes to Grant, either directly or through the offer
 * to double it. The manager decides whether the step may be claimed and raises the change event
 * that refreshes the open list.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The cell of one achievement: its claimed steps as stars, and its current step.</summary>
public sealed class AchievementItem : Component
{
    public Button btnClaim = null!, btnGo = null!, btnGoDis = null!;
    public Node groupStep = null!, groupCompleted = null!;
    public Image bgItem = null!, imgAchiType = null!;
    public Label txtTitle = null!, txtContent = null!;
    public QuestBar progress = null!;
    public RewardItem reward = null!;
    public List<Image> listStar = [];

    public AchievementData currentData { get; private set; } = null!;

    protected override void OnCreate()
    {
        btnClaim.AddListener(OnClickBtnClaim);
        // The action is looked up at the click; a type without a destination gives null, and the
        // click does nothing.
        btnGo.AddListener(() => AchievementManager.GetActionByType(currentData.go_action_type, currentData.go_action_data)?.Invoke());
        btnGoDis.AddListener(() => AchievementManager.GetActionGoDisByType(currentData)?.Invoke());
    }

    public void Init(AchievementData data)
    {
        currentData = data;
        int step = AchievementManager.GetStep(data);
        bool complete = AchievementManager.IsComplete(data);
        bool reached = AchievementManager.CanClaim(data);

        txtTitle.SetTextI18n(data.TitleTerm, data.GetTextParams(step));
        txtContent.SetTextI18n(data.ContentTerm, data.GetTextParams(step));
        imgAchiType.Sprite = CommonResources.GetSpriteCommonAtlas(AchievementManager.GetIconName(data));
        bgItem.Picture = reached ? "card_selected" : "card";
        ShowStars(step, data.goals.Count);
        groupCompleted.Active = complete;
        groupStep.Active = !complete;
        // A complete achievement has a step equal to the number of goals, so reading rewards[step]
        // below would run past the end of the list.
        if (complete) return;

        bool canGo = AchievementManager.CheckAchiItemUnlock(data);
        progress.Show(AchievementManager.GetScore(data), AchievementManager.GetTarget(data));
        reward.SetData(data.rewards[step]);
        // Exactly one of the three buttons is visible: claim for a reached step, otherwise go or
        // its disabled twin.
        btnClaim.Node.Active = reached;
        btnGo.Node.Active = !reached && canGo;
        btnGoDis.Node.Active = !reached && !canGo;
    }

    void ShowStars(int claimed, int steps)
    {
        foreach (var (i, star) in listStar.Index())
        {
            // With 3 steps and 1 claimed, the first star is full, the next two are empty and
            // faint, and further stars are hidden.
            star.Node.Active = i < steps;
            star.Picture = i < claimed ? "star_full" : "star_empty";
            star.Node.Opacity = i < claimed ? 1 : .35f;
        }
    }

    void OnClickBtnClaim()
    {
        // Init may give this cell another achievement while the offer is open, so the callbacks
        // hold on to the one that was clicked.
        var data = currentData;
        if (TableManager.Instance.tableGlobal.enableDoubleAchievement != 1)
        {
            Grant(data, doubled: false);
            return;
        }
        PopupManager.Instance.OpenPopup<UIDoubleReward>(UIConstants.UIDoubleReward, offer => offer.InitData(
            () => Grant(data, doubled: true), () => Grant(data, doubled: false), "ClaimX2Achievement", [reward.gameRewardItem!]));
    }

    void Grant(AchievementData data, bool doubled)
    {
        // Claim runs first, even if the cell is gone by now; only the effect needs a living cell.
        // A second claim of a step not reached returns null and shows nothing.
        if (AchievementManager.Claim(data, doubled) is { } granted && Alive)
            EffectUtil.CreatOneItemReward(granted, PopupManager.Instance.uiCanvas, reward.imgIcon.Node);
    }
}
