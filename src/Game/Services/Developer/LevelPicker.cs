using GamePlay;
using Lobbyhop.Host.Interface;

/// <summary>Lets a tester start any level of the hotel from the map; without a number, an endless run.</summary>
public sealed class LevelPicker : Component, IMapButton
{
    public TextField inputPickedLevel = null!;
    public Button btnPlayPicked = null!;

    protected override void OnCreate() => btnPlayPicked.AddListener(OnClickBtnPlay2);

    public void Refresh() => Node.Active = CheatManager.IsEnableCheat();

    void OnClickBtnPlay2()
    {
        if (inputPickedLevel.Text == "")
        {
            PopupManager.Instance.OpenPopup(UIConstants.UILevelGoalEndless);
            return;
        }
        if (!int.TryParse(inputPickedLevel.Text, out int level) || level < 1) return;
        var data = GamePlayDataManager.Instance.GetLevelData(level);
        PopupManager.Instance.OpenPopup<LevelGoalController>(UIConstants.UILevelGoal, popup => popup.Init(data, level, -1));
    }
}
