/// <summary>Today's quests below the final one, and the time until they start again.</summary>
public sealed class DailyQuestController : UIPopup
{
    /// <summary>The countdown ends up to this long before midnight.</summary>
    const float MidnightSeconds = 2;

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

    void ShowDay()
    {
        UpdateUiAll();
        timer.Show(DailyQuestManager.GetTimeRemain, onOver: () => Node.After(MidnightSeconds, () =>
        {
            DailyQuestManager.CheckResetNewDay();
            ShowDay();
        }));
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
