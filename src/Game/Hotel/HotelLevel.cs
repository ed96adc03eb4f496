namespace GamePlay;

/// <summary>What counts as reached while a level is played: an endless run has everything.</summary>
static class HotelLevel
{
    public static bool HasReached(int level) =>
        GamePlayManager.currentLevel >= level || GamePlayManager.currentMode == LevelModeType.Endless;
}
