/*
 * Runs the overlay of the decoration scene. ActiveArrow shows the arrow and fills its ring with a
 * tween, which ends in ShowItemNow; that method aims the camera at the item, slides the left
 * buttons out and opens the chooser. HideArrow cancels a hold, and both of those methods call it
 * first to start from a clean state. The item shown last is remembered, so that the two save
 * events can play sparkles over it.
 */
using Lobbyhop.Host.Drawing;
using Lobbyhop.Host.Interface;

namespace Decorate;

/// <summary>What lies over the decoration area: the way back, the tasks, the arrow of a hold and the chooser.</summary>
public sealed class UIDecorateController : SingletonOnce<UIDecorateController>
{
    const float HoldSeconds = .5f, ArrowHeight = 150;

    Tween? tweenFillArrow;
    /// <summary>
    /// Null until ShowItemNow has found an item; until then a save only refreshes the notice icon.
    /// </summary>
    Node? chosen;

    public Node arrow = null!, iconNoti = null!;
    public Image imgBgArrowProcess = null!;
    public UIChooseItem uiChooseItem = null!;
    public Button btnBack = null!, btnMenu = null!;
    public SlidingPanel uiLeft = null!;
    public Particles sparkles = null!;

    /// <summary>While the chooser is open, items and side buttons take no touches.</summary>
    public bool preventTouch => uiChooseItem.IsOpen;

    protected override void OnRegister()
    {
        btnBack.AddListener(OnClickBtnBack);
        btnMenu.AddListener(OnClickBtnMenu);
        this.ListenUntilDestroyed<DecorateSaveItem>(_ => Celebrate());
        this.ListenUntilDestroyed<DecorateSaveItemFirstTime>(_ => Celebrate());
        CheckShowIconNoti();
    }

    void CheckShowIconNoti() => iconNoti.Active = DecorateManager.CheckCanDecoAnyItem();

    void Celebrate()
    {
        CheckShowIconNoti();
        if (chosen == null) return;
        sparkles.Node.WorldPosition = Stage.DrawList.SeenAt(chosen);
        sparkles.Play();
    }

    /// <summary>The chooser opens when the arrow's ring is full.</summary>
    /// <param name="pointerAt">In the view.</param>
    public void ActiveArrow(Vector2 pointerAt, TouchArea target)
    {
        HideArrow();
        arrow.Active = true;
        arrow.At = pointerAt + new Vector2(0, ArrowHeight);
        arrow.KeepInView();
        // The chooser hangs on the end of this tween, so HideArrow has to kill it when a hold is
        // given up.
        tweenFillArrow = Node.Count(0f, 1f, HoldSeconds, filled => imgBgArrowProcess.Fill = filled).Then(() => ShowItemNow(target));
    }

    public void HideArrow()
    {
        tweenFillArrow?.Kill();
        arrow.Active = false;
        imgBgArrowProcess.Fill = 0;
    }

    public void ShowItemNow(TouchArea target)
    {
        HideArrow();
        // For an id without item data only the arrow goes; camera, chooser and the last chosen
        // item stay as they were.
        if (DecorateDataManager.Instance.GetItemInfor(target.resourceFile.id) is not { } item) return;
        chosen = target.Node;
        DecorateCameraController.Instance!.AddCameraTarget(target.Node);
        uiLeft.SlideOut();
        uiChooseItem.Show(item, onClosed: uiLeft.SlideIn);
    }

    public void OnClickBtnBack()
    {
        // UIRequireCard leaves through this method too, so an open chooser holds back that way out
        // as well.
        if (preventTouch) return;
        TopBarManager.Instance.HideTopBar();
        TopBarManager.Instance.ClearTopBarConfig();
        AudioManager.Instance.SetPreviousHotelPlayMapToDefault();
        GameSceneManager.Instance.LoadScene(SCENE_NAME.MAP);
    }

    void OnClickBtnMenu()
    {
        if (!preventTouch) PopupManager.Instance.OpenPopup(UIConstants.UITaskDecorate);
    }
}
