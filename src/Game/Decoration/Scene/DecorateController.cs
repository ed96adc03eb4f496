using GamePlay;

namespace Decorate;

/// <summary>The decoration scene: it sets the area up behind the loading popup, with the camera on the next item.</summary>
public sealed class DecorateController : SingletonOnce<DecorateController>
{
    /// <summary>Lets the area's pictures be drawn before the loading popup goes.</summary>
    const float ReadySeconds = .3f;

    public Node root = null!;

    public static string AreaLayout => $"Decorate/decobundle{DecorateManager.currentId}";

    protected override void OnStart()
    {
        // First, so that an area that fails to load still leaves the player the way back.
        Node.After(ReadySeconds, Reveal);
        AudioManager.Instance.PlayMusicDeco();

        var area = Stage.Layouts.Make(AreaLayout, root);
        var camera = DecorateCameraController.Instance!;
        var half = area.Size / 2;
        camera.SetBound(half.Y, -half.Y, half.X, -half.X);
        camera.UpdateScreenSize(area.Get<DecorateMapItem>()!.default_scale);
        if (DecorateDataManager.Instance.GetItemFocusWhenStart() is { } next)
            EventManager.Fire(new DecorateFocusLoadSceneItem(next.item_id));
    }

    static void Reveal()
    {
        GameSceneManager.Instance.HideLoadingUi();
        TopBarManager.Instance.ShowTopBarDeco();
        CheckShowConvertPopup();
        var tutorials = TutorialMapManager.Instance;
        bool hasTasks = DecorateDataManager.Instance.GetItemFocusWhenStart() != null;
        if (hasTasks && tutorials.IsTutorialTrigger(TUTORIAL_LOCATION.DECO, -1, GamePlayManager.currentHotel)) tutorials.StartTutorial();
    }

    public static void CheckShowConvertPopup()
    {
        if (DecorateManager.CheckNeedShowConvertPopup()) PopupManager.Instance.OpenPopup(UIConstants.UIDecorateConvert);
    }
}
