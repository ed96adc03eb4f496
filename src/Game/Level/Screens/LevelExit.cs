namespace GamePlay;

/// <summary>The ways out of a level, for the popups that end it.</summary>
static class LevelExit
{
    /// <summary>Back to the map; the level is put away when it is there.</summary>
    public static void ToMap() => GameSceneManager.Instance.LoadScene(SCENE_NAME.MAP, loadSceneDoneCallBack: () =>
    {
        var level = GamePlayManager.Instance!;
        level.UnPause();
        level.RefreshLevel();
    });

    /// <summary>Out of a hotel that has no map: to the player's newest one.</summary>
    public static void FromEventHotel()
    {
        GameManager.needOpenNewestMap = true;
        ToMap();
    }

    /// <summary>The current level from its beginning, without leaving the hotel. Picked boosters are spent on the event.</summary>
    public static void Restart()
    {
        var level = GamePlayManager.Instance!;
        level.UnPause();
        level.RefreshLevel();
        level.SetUpLevel();
        level.StartLevel();
        EventManager.Fire(new GamePauseContinueEvent());
        AudioManager.Instance.PlayAudio(AudioConstant.Bg_Gameplay);
    }
}
