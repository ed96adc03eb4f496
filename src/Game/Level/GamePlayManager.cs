namespace GamePlay;

/// <summary>
/// Runs one level at a time: shows the hotel, lets guests come, counts what happens and decides how it ends. Between
/// levels the same objects wait hidden.
/// </summary>
public sealed partial class GamePlayManager : SingletonOnce<GamePlayManager>
{
    string jsonCurrentLevel = "";
    int countCusGoOut;
    Tween? tweenSpawnCus, tweenSpawnSpecialCus;

    /// <summary>Where the hotel hangs.</summary>
    public Node rootGamePlay = null!;

    /// <summary>The level being played; play may change it freely.</summary>
    public LevelData currentLevelData { get; private set; } = new();
    public Node? objGamePlay { get; private set; }

    /// <summary>Started and not yet put away.</summary>
    public bool inGame { get; private set; }
    public bool isPaused { get; private set; }

    void Load(LevelData level)
    {
        jsonCurrentLevel = JsonUtils.SerializeObject(level);
        RestoreLevel();
    }

    /// <summary>As it was loaded, with all its orders.</summary>
    void RestoreLevel() => currentLevelData = JsonUtils.DeserializeObject<LevelData>(jsonCurrentLevel)!;

    public void PauseGame(bool isShowUI)
    {
        if (hasGameResult || !inGame || isPaused) return;
        isPaused = true;
        PauseTimers();
        if (isShowUI) PopupManager.Instance.OpenPopup(UIConstants.UIGamePause);
    }

    void PauseTimers()
    {
        onGamePause.Fire();
        tweenSpawnCus?.Pause();
        tweenSpawnSpecialCus?.Pause();
    }

    public void UnPause()
    {
        if (!isPaused) return;
        isPaused = false;
        onUnPause.Fire();
        tweenSpawnCus?.Resume();
        tweenSpawnSpecialCus?.Resume();
    }
}
