namespace GamePlay;

/// <summary>The level's own interface: shown for a level, hidden between two.</summary>
public sealed class UiCanvasGameplay : SingletonOnce<UiCanvasGameplay>
{
    public Node topBar = null!, handUi = null!, boostGamePlay = null!, handTouch = null!;

    /// <summary>Says that machines work at once.</summary>
    public Node superMachineBoost = null!;

    public void ShowCanvas()
    {
        topBar.Active = handUi.Active = boostGamePlay.Active = true;
        handTouch.Active = GamePlayManager.currentHotel == 1 && GamePlayManager.currentMode == LevelModeType.Normal;
        UpdateBoosterUi();
    }

    public void UpdateBoosterUi() => superMachineBoost.Active = GamePlayManager.boostData.superMachines;
    public void HideCanvas() => topBar.Active = handUi.Active = boostGamePlay.Active = handTouch.Active = superMachineBoost.Active = false;
}
