/*
 * Lays out achievements in rows of numItemInRow cells and refreshes them when the manager reports
 * a change. OnShow takes the manager's current list; a later sort gives the manager a new list
 * instead of reordering this one, so cells do not jump while the player looks at them. Hiding the
 * popup sorts again, which prepares the order for the next opening.
 */
using Lobbyhop.Host.Interface;

/// <summary>All achievements in a grid. They keep their places while it is open.</summary>
public sealed class AchievementController : UIPopup
{
    List<AchievementData> listAchievementData = [];

    public ListView scrollView = null!;
    public int numItemInRow = 2;

    public static AchievementController? Instance =>
        PopupManager.Instance.GetActivePopup(UIConstants.UIAchievement) as AchievementController;

    public override void OnShow()
    {
        base.OnShow();
        ShowOnTopBar(static bar => bar.ShowTopBarCoinGem(showAddBtn: false));
        listAchievementData = AchievementManager.database;
        // Rounds up so that a partly filled row is included: 5 achievements at 2 in a row give (5
        // + 1) / 2 = 3 rows.
        scrollView.Fill((listAchievementData.Count + numItemInRow - 1) / numItemInRow, MakeRow);
    }

    protected override void InitEvents()
    {
        // One delegate serves for adding and removing. Without the removal, the manager's static
        // event would go on calling a destroyed popup.
        Action refresh = scrollView.Refresh;
        AchievementManager.onAchievementDataChangeEvent += refresh;
        WhenDestroyed(() => AchievementManager.onAchievementDataChangeEvent -= refresh);
    }

    Node MakeRow(int index)
    {
        var row = scrollView.Row("achi_arrow");
        foreach (var (column, cell) in row.GetAllBelow<AchievementItem>().Index())
        {
            // Past the end this gives null, and the cell is hidden: with 5 achievements, row 2,
            // column 1 asks for index 5.
            var data = listAchievementData.ElementAtOrDefault(index * numItemInRow + column);
            cell.Node.Active = data != null;
            if (data != null) cell.Init(data);
        }
        return row;
    }

    protected override void SetHideCallBack()
    {
        AchievementManager.SortListAchievement();
        base.SetHideCallBack();
    }
}
