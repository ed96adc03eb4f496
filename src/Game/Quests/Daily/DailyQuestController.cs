/// <summary>Today's quests below the final one, and the time until they start again.</summary>
public sealed class DailyQuestController : UIPopup
{
    readonly List<DailyQuestItem> listItem = [];

    public Countdown timer = null!;
    public DailyQuestItem itemFinal = null!, objQuest = null!;

    public static DailyQuestController? Instance => PopupManager.Instance.GetActivePopup(UIConstants.UIDailyQuest) as DailyQuestController;

    public override void OnShow()
    {
        base.OnShow();
        foreach (var _ in DailyQuestManager.listQuest) listItem.Add(objQuest.Node.Copy().Get<DailyQuestItem>()!);
        ShowDay();
    }

    protected override void InitEvents() => this.Listen<NewDayEvent>(_ =>
    {
        DailyQuestManager.CheckResetNewDay();
        ShowDay();
    });

    void ShowDay()
    {
        UpdateUiAll();
        timer.Show(DailyQuestManager.GetTimeRemain);
    }

    public void UpdateUiAll()
    {
        itemFinal.InitData(DailyQuestManager.questFinal, this);
        foreach (var (row, quest) in listItem.Zip(DailyQuestManager.listQuest)) row.InitData(quest, this);
    }

    /// <summary>Claimed quests move down only now, so that no row moves under the player's hand.</summary>
    protected override void SetHideCallBack()
    {
        DailyQuestManager.SortListQuest();
        base.SetHideCallBack();
    }
}
