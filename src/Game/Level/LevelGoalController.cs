/// <summary>What the next level asks for, and which boosters come along.</summary>
public sealed class LevelGoalController : UIPopup
{
    /// <param name="customLevel">The number shown, where levels count on their own; else -1.</param>
    public void Init(GamePlay.LevelData levelData, int levelId, int customLevel) { }
}
