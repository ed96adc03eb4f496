/*
 * Draws one cell of a stage's path as passed, current or locked, by comparing its level with a
 * current level that the caller's situation decides. LevelPath copies the cell and calls one of
 * the three Init methods, each of which goes through Show first and then adds its own animation.
 * Those animations rely on the state that Show has set.
 */
using Lobbyhop.Host.Drawing;

namespace EventTulip;

/// <summary>One level on the path of a stage, with the link to the next.</summary>
public sealed class LevelItem : Component
{
    const float BeforeMove = .5f, MoveSeconds = .5f, BeforeUnlock = .7f, BeforePop = .8f, Blink = .5f;
    static readonly Vector2 previousCell = new(-100, 0);

    public Node levelPass = null!, levelCurrent = null!, levelLock = null!, grayBg = null!, itemStage = null!;
    public Image yellowBg = null!;
    public Label txtLevel = null!;

    static int Won => APIManager.GetCurrentLevel();

    /// <summary>
    /// The level after the last one won is current: with 4 won, level 5 is the one just lost.
    /// </summary>
    public void InitDataLose(int index, StageData stage) => Show(index, stage, Won + 1);

    /// <summary>The level at stake blinks.</summary>
    public void InitDataConfirm(int index, StageData stage)
    {
        Show(index, stage, Won + 1);
        if (!levelCurrent.Active) return;
        // Shown along with the marker, so the lock is what remains each time the marker has faded
        // out.
        levelLock.Active = true;
        levelCurrent.FadeTo(0, Blink).Repeated(backAndForth: true);
    }

    /// <summary>After a win: the marker moves on to the level just won.</summary>
    public void InitData(int index, StageData stage)
    {
        Show(index, stage, Won);
        // The link belongs to the cell before the marker: after winning level 5, the cell of level
        // 4 fills. The first level of a stage has no such cell.
        if (stage.level_from + index == Won - 1) FillLink();
        if (!levelCurrent.Active) return;
        // The first cell has no neighbour on its left to slide from, so its marker pops up in
        // place.
        if (index == 0) PopMarker();
        else SlideMarker();
    }

    void Show(int index, StageData stage, int current)
    {
        // Index 0 is the stage's first level: from level 6, index 2 is level 8.
        int level = stage.level_from + index;
        txtLevel.Text = $"{level}";
        txtLevel.Style = level < current ? "price green" : level == current ? "price yellow" : "price grey";
        levelPass.Active = level < current;
        levelCurrent.Active = level == current;
        levelLock.Active = level > current;
        // The stage's last level has no next one to link to.
        grayBg.Active = level < stage.level_to;
        yellowBg.Node.Active = grayBg.Active && level < current;
    }

    void FillLink()
    {
        // Show leaves the link visible, so it must be emptied before the delay or it would look
        // full until the move starts.
        yellowBg.Fill = 0;
        Node.Count(0f, 1f, MoveSeconds, fill => yellowBg.Fill = fill).Delayed(BeforeMove);
    }

    void PopMarker() => Node.Sequence().Wait(BeforePop).Call(() => itemStage.Active = true)
        .Append(itemStage.ScaleTo(1.1f, .4f)).Append(itemStage.ScaleTo(1, .3f));

    void SlideMarker()
    {
        // The cell looks locked until the marker has nearly arrived: the slide runs from .5 to 1
        // second, the lock goes at .7.
        ShowLocked(true);
        Node.After(BeforeUnlock, () => ShowLocked(false));
        var place = itemStage.At;
        itemStage.Active = true;
        // Starts 100 to the left and slides back to the place read above, which must be read
        // before this shift.
        itemStage.At += previousCell;
        itemStage.MoveAtTo(place, MoveSeconds).Delayed(BeforeMove);
    }

    void ShowLocked(bool locked)
    {
        levelLock.Active = locked;
        levelCurrent.Active = !locked;
    }
}
