/*
 * Shows the goal of the level as a banner that comes and goes by itself. OnStart fills it from the
 * current level, OnShowAnimation drops it in, and 2.5 s after landing OnHideAnimation sends its
 * icons to the top bar. UiTopbarGameplay must exist by then, and its own icons appear when the
 * flight is over. Once the banner is gone, SetHideCallBack reports the start of the level.
 */
using Lobbyhop.Host.Drawing;

namespace GamePlay;

/// <summary>Drops in when a level starts, says what to reach, and hands its icons to the bar at the top.</summary>
public sealed class UIGoal : UIPopup
{
    const float Above = 600, Shown = 2.5f, Flight = .5f;

    public Image iconGoal = null!;
    public Label txtGoal = null!;
    public Node groupTrash = null!, groupMissKey = null!, groupMissOrder = null!;
    public Node iconChar = null!;
    public Image iconTrash = null!, iconMissKey = null!, iconMissOrder = null!;

    protected override void OnStart()
    {
        base.OnStart();
        InitUI();
    }

    public void InitUI()
    {
        var level = GamePlayManager.Instance!.currentLevelData;
        iconGoal.Picture = UiTopbarGameplay.GoalIcon(level);
        string key = APIManager.GetTextGoalLevel(level);
        // Endless levels have texts of their own under "Endless/" and no number to fill in; the
        // others get the goal put into their text.
        txtGoal.Text = GamePlayManager.IsEndless
            ? I18nExtension.GetTextI18n("Endless/" + key)
            : string.Format(I18nExtension.GetTextI18n(key), APIManager.GetLevelGoal(level));
        groupMissKey.Active = APIManager.IsLevelMissKey(level);
        groupTrash.Active = APIManager.IsLevelTrash(level);
        groupMissOrder.Active = APIManager.IsLevelMissOrder(level);
    }

    protected override void OnShowAnimation()
    {
        // Remembers the character's place before moving it 400 to the left, from where it slides
        // in once the banner has landed.
        float side = iconChar.Position.X;
        iconChar.Active = false;
        iconChar.SetLocalX(side - 400);
        root!.Position = new(0, Above);
        root.MoveTo(Vector2.Zero, .8f).Eased(Ease.InOutBack).Then(() =>
        {
            iconChar.Active = true;
            iconChar.MoveTo(new(side, iconChar.Position.Y), .35f).Eased(Ease.OutBack);
            SetShowCallBack();
            Node.After(Shown, OnHideAnimation);
        });
    }

    public override void OnHideAnimation()
    {
        var bar = UiTopbarGameplay.Instance!;
        Fly(iconGoal, bar.GetPosIconGoal());
        // InitUI left a group active only if the level has that rule, so just those icons fly.
        if (groupMissKey.Active) Fly(iconMissKey, bar.GetPosIconMissKey());
        if (groupTrash.Active) Fly(iconTrash, bar.GetPosIconTrash());
        if (groupMissOrder.Active) Fly(iconMissOrder, bar.GetPosIconMissOrder());
        AudioManager.Instance.PlayAudio(AudioConstant.Close_Popup);
        // Waits out the 0.5 s flight, so that the bar's icons appear as the flying ones arrive and
        // only then does the banner rise.
        Node.After(Flight, () =>
        {
            bar.ShowAllIcon();
            root!.MoveTo(new(0, Above), .3f).Eased(Ease.InBack).Then(SetHideCallBack);
        });
    }

    static void Fly(Image icon, Vector2 target)
    {
        var flying = new Node("flying", icon.Node) { SizeDelta = icon.Node.Size };
        flying.Add(new Image { Picture = icon.Picture, KeepShape = true });
        // Only the picture is switched off, not its node, because the flying copy hangs below that
        // node.
        icon.Enabled = false;
        flying.MoveWorldTo(target, Flight).Then(flying.Destroy);
    }

    protected override void SetHideCallBack()
    {
        base.SetHideCallBack();
        // A mode without a case here, such as Tulip, reports no start.
        switch (GamePlayManager.currentMode)
        {
            case LevelModeType.Normal:
                GameAnalytics.TrackEventGamePlayOld("StartGamePlay");
                GameAnalytics.SetLastLevelPlayed();
                break;
            case LevelModeType.Endless: GameAnalytics.TrackEventGamePlayOld("StartGamePlayEndless"); break;
            case LevelModeType.WorldTour: GameAnalytics.TrackEventGamePlayOld("StartGamePlayWT"); break;
        }
    }
}
