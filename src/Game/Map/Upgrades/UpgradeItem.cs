/*
 * Draws one item in the list: picture, lock or completion mark, recommendation and level points.
 * The controller calls Init once on each fresh copy, which makes the points and draws the first
 * state; UpdateUi redraws from the saved progress after that. A press marks the row and tells the
 * controller, which deselects the others.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

/// <summary>One thing of the hotel in the list of upgrades, with a point for each level above the first.</summary>
public sealed class UpgradeItem : Component
{
    const float SlideSeconds = .5f, BlinkSeconds = 1;

    readonly List<UpgradePoint> upgradePoints = [];
    UpgradeController controller = null!;
    Tween? blinking;

    public Image imgSelect = null!, imgUnselect = null!, imgItem = null!;
    public Node recommend = null!, lockRoot = null!, fullRoot = null!;
    public Label txtName = null!;
    public Button btnSelect = null!;

    /// <summary>Slides out when it is selected.</summary>
    public Node rectRoot = null!;
    public float posXSelect = 20.5f, postXDeselect;
    public UpgradePoint upgradePoint = null!;

    public UpgradeProgress Progress { get; private set; } = null!;
    /// <summary>
    /// The node itself holds the answer, so it is right only after UpdateRecommend has run.
    /// </summary>
    public bool IsRecommended => recommend.Active;

    protected override void OnStart() => btnSelect.AddListener(OnSelect);

    public void Init(UpgradeProgress progress, UpgradeController parent)
    {
        (Progress, controller) = (progress, parent);
        txtName.Text = UpgradeUtils.GetItemNameI18N(progress.HotelId, progress.ItemId);
        // Rows are sorted by level, so the first is the lowest. An item with levels 1 to 5 gets
        // four points.
        foreach (var row in progress.Rows.Where(r => r.level > progress.Rows[0].level))
        {
            var point = upgradePoint.Node.Copy();
            point.Active = true;
            upgradePoints.Add(point.Get<UpgradePoint>()!);
        }
        UpdateUi();
    }

    public void UpdateRecommend(bool recommended) => recommend.Active = recommended;

    public void UpdateUi()
    {
        var state = Progress.GetUpgradeStateEnum();
        lockRoot.Active = state == Upgrade_State.Lock;
        fullRoot.Active = state == Upgrade_State.Full;
        imgItem.Picture = GamePlay.ResourceManager.Instance.GetSpriteGameplay(Progress.Current.img);
        imgItem.Node.Opacity = lockRoot.Active ? .5f : 1;
        // At level 3 of an item that starts at 1 this is 2, so the points at 0 and 1 are lit.
        int reached = Progress.Current.level - Progress.Rows[0].level;
        for (int i = 0; i < upgradePoints.Count; i++) upgradePoints[i].SetDot(i < reached);
        // During a delivery the last lit point is the level on its way. The check for zero keeps
        // the index from becoming -1.
        Blink(state == Upgrade_State.Count_Down && reached > 0 ? upgradePoints[reached - 1].imgDot : null);
    }

    /// <summary>The point of the level that is on its way.</summary>
    void Blink(Image? dot)
    {
        // A running blink goes on, so a refresh during the countdown does not restart it.
        if (blinking is { Alive: true } && dot != null) return;
        blinking?.Kill();
        // A killed fade may leave its point half transparent.
        foreach (var point in upgradePoints) point.imgDot.Node.Opacity = 1;
        blinking = dot?.Node.FadeTo(0, BlinkSeconds).Repeated(-1, backAndForth: true);
    }

    public void OnSelect()
    {
        Select(true);
        controller.OnSelectItem(this);
    }

    /// <summary>
    /// Does not tell the controller, which is the one calling it.
    /// </summary>
    public void OnDeSelect() => Select(false);

    void Select(bool selected)
    {
        (imgSelect.Node.Active, imgUnselect.Node.Active) = (selected, !selected);
        // Only the horizontal place changes; the row keeps its height in the list.
        rectRoot.MoveAtTo(new(selected ? posXSelect : postXDeselect, rectRoot.At.Y), SlideSeconds);
    }
}
