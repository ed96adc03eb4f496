/// <summary>Ties the game's clocks to its life: twice a second lives come back.</summary>
public sealed class GameManager : SingletonPersistent<GameManager>
{
    const float Tick = .5f;

    bool newestMap = true;

    /// <summary>The map opens the newest hotel that can be played.</summary>
    public static bool needOpenNewestMap { get => Instance.newestMap; set => Instance.newestMap = value; }

    public void Init()
    {
        HeartManager.Init();
        this.InvokeRepeatingSafe(UpdateInterval, 0, Tick);
    }

    static void UpdateInterval() => HeartManager.Update();
    public static void ResetOpenNewestMap() => needOpenNewestMap = false;
}
