/*
 * Draws one quest of the chapter popup and handles its buttons. Init stores the quest and fills in
 * its text and reward, then ShowState derives the buttons, the bar and the card from the score and
 * claim state in ChapterManager. A claim goes through ChapterManager.ClaimQuest, which raises the
 * change event, and the popup answers by refreshing its list.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The row of one quest in the chapter popup.</summary>
public sealed class ChapterItem : Component
{
    public Button btnGo = null!, btnGoDis = null!, btnClaim = null!, btnClaimDis = null!;
    public Node btnCompleted = null!, imgStarMark = null!, tipTextPos = null!;
    public Image imgCard = null!;
    public Label txtContent = null!;
    public QuestBar progress = null!;
    public RewardItem reward = null!;

    public QuestItem currentConfig { get; private set; } = null!;

    protected override void OnCreate()
    {
        btnGo.AddListener(OnClickBtnGo);
        btnClaim.AddListener(OnClickBtnClaim);
        btnGoDis.AddListener(() => Tip("Chapter/txt_go_dis"));
        btnClaimDis.AddListener(() => Tip("Chapter/txt_claim_dis"));
    }

    /// <param name="marked">A tutorial may point at this row's claim button.</param>
    public void Init(QuestItem questConfig, bool marked)
    {
        currentConfig = questConfig;
        txtContent.SetTextI18n(ChapterUtils.GetQuestTerm(questConfig), ChapterUtils.GetTextParams(questConfig.config_count));
        // Shows the first reward, the same one that ClaimQuest grants, so reward_quest must hold
        // at least one.
        reward.SetData(questConfig.reward_quest[0]);
        imgStarMark.Active = questConfig.config_count.add_when_open == 1;
        // The name is cleared on unmarked rows too, because GetOrAdd may return a component that
        // an earlier Init has named.
        btnClaim.Node.GetOrAdd<TutorialGetPosition>().objectName = marked ? "btn_claim" : "";
        btnClaimDis.Node.GetOrAdd<TutorialGetPosition>().objectName = marked ? "btn_claim_dis" : "";
        ShowState();
    }

    void ShowState()
    {
        // Exactly one of done, reached and open is true, and current splits the last two, so one
        // of five buttons shows. An unclaimed quest of a later chapter with score 12 and goal 10
        // is reached but not current: btnClaimDis shows, and the bar gets 10 of 10.
        bool done = ChapterManager.IsDone(currentConfig);
        bool reached = !done && ChapterManager.CheckQuestIdCanClaim(currentConfig.quest_id);
        bool open = !done && !reached;
        bool current = currentConfig.chapter_id == ChapterManager.GetCurrentChapterId();
        int goal = currentConfig.config_count.goal;

        // A done quest passes the goal itself, since its record may hold less when the whole
        // chapter counts as claimed.
        progress.Show(done ? goal : Math.Min(ChapterManager.GetScore(currentConfig), goal), goal);
        btnCompleted.Active = done;
        btnClaim.Node.Active = reached && current;
        btnClaimDis.Node.Active = reached && !current;
        btnGo.Node.Active = open && current;
        btnGoDis.Node.Active = open && !current;
        imgCard.Picture = reached && current ? "card_selected" : "card";
        txtContent.Style = done ? "heading" : "body";
    }

    /// <summary>On the canvas, so that the list does not clip it.</summary>
    void Tip(string term) => TipText.Create2(null, tipTextPos.WorldPosition, TipDirection.Up, term);

    void OnClickBtnGo()
    {
        // Kept in a local, so that the event reports the tapped quest whatever the action does to
        // this row.
        var quest = currentConfig;
        ButtonGoQuest.GetActionByType(quest.go_action, quest.go_action_data)?.Invoke();
        GameAnalytics.TrackEvent("ClickBtnGoQuest", new() { ["chapterId"] = quest.chapter_id, ["questId"] = quest.quest_id });
    }

    public void OnClickBtnClaim()
    {
        var quest = currentConfig;
        // Taken before the claim, because ClaimQuest raises the change event, which refreshes the
        // list.
        var from = reward.imgIcon.Node;
        if (!ChapterManager.ClaimQuest(quest)) return;
        AudioManager.Instance.PlayAudio(AudioConstant.Open_Gift);
        // ClaimQuest saves the reward with raiseEvent false, so the effect is handed
        // RaiseCurrencyEvent to announce it.
        EffectUtil.CreatOneItemReward(quest.reward_quest[0], PopupManager.Instance.uiCanvas, from, CurrencyManager.RaiseCurrencyEvent);
    }
}
