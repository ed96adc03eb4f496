/*
 * Singleton whose show, hide and booster calls have empty bodies.
 */
namespace GamePlay;

/// <summary>The level's own interface.</summary>
public sealed class UiCanvasGameplay : SingletonOnce<UiCanvasGameplay>
{
    public void ShowCanvas() { }
    public void HideCanvas() { }
    public void UpdateBoosterUi() { }
}
