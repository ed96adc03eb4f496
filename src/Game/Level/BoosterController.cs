/// <summary>Three boosters to take into a level.</summary>
public sealed class BoosterController : Component
{
    /// <summary>Marks the booster that helps most with the level's goal.</summary>
    public void CheckRecomentBoost(GamePlay.LevelData levelData) { }

    /// <summary>After several losses a hand points at the marked booster.</summary>
    public void CheckShowHandRecoment() { }

    public void HideHintText() { }
}
