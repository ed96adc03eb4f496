/*
 * Shows a quest's text, progress and the one button that fits its state. The controller calls
 * InitData for a new row and again after each claim or new day, so a row may change its quest.
 * Scores and claims are read from DailyQuestManager each time, not kept here. A claim goes back
 * through the controller, which redraws the rows.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>The row of one daily quest, or of the final one.</summary>
public sealed class DailyQuestItem : Component
{
    DailyQuestController controller = null!;

    public Button btnGo = null!, btnClaim = null!, btnGift = null!;
    public Node btnInComplete = null!, btnComplete = null!;
    public Image imgCard = null!, imgType = null!;
    public Label txtContent = null!;
    public QuestBar progress = null!;

    /// <summary>The final quest's row: it keeps its own look and leads nowhere.</summary>
    public bool isItemComplete;

    public DailyQuestModel currentModel { get; private set; } = null!;

    public static void Describe(DailyQuestModel quest, Label text, Image icon)
    {
        text.SetTextI18n($"DailyQuest/content_{quest.id}", "GOAL", quest.goal);
        // The final quest's icon is left as it is.
        if (quest.id != DailyQuestManager.IdQuestFinal) icon.Sprite = CommonResources.GetSpriteCommonAtlas($"quest_icon_{quest.id}");
    }

    protected override void OnCreate()
    {
        // The handlers read currentModel at the click, so they need adding only once although
        // InitData may change the quest.
        btnGo.AddListener(() => DailyQuestManager.GetActionById(currentModel.id)?.Invoke());
        btnClaim.AddListener(OnClickBtnClaim);
        btnGift.AddListener(() => controller.Get<EventRewardBubble>()!.Toggle(btnGift.Node.WorldPosition, currentModel.rewards));
    }

    public void InitData(DailyQuestModel quest, DailyQuestController popup)
    {
        currentModel = quest;
        controller = popup;
        Node.Active = true;
        bool claimed = DailyQuestManager.IsClaimed(quest);
        bool reached = DailyQuestManager.CanClaim(quest);
        // Just one of the three states holds, as CanClaim is false once claimed. With a goal of 5,
        // a score of 3 is open and 5 is reached, until the claim.
        bool open = !claimed && !reached;

        Describe(quest, txtContent, imgType);
        progress.Show(DailyQuestManager.GetScore(quest), quest.goal);
        btnGo.Node.Active = open && !isItemComplete;
        btnInComplete.Active = open && isItemComplete;
        btnClaim.Node.Active = reached;
        btnComplete.Active = claimed;
        btnGift.Node.Active = !claimed;
        // Card and text style below are for ordinary rows only.
        if (isItemComplete) return;
        imgCard.Picture = reached ? "card_selected" : "card";
        txtContent.Style = claimed ? "heading" : "body";
    }

    void OnClickBtnClaim()
    {
        DailyQuestManager.Claim(currentModel);
        // All rows, because claiming an ordinary quest also raises the final one's score. The
        // order stays until the popup hides.
        controller.UpdateUiAll();
    }
}
