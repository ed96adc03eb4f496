/// <summary>What the map must know of events that happened elsewhere.</summary>
public sealed class GameEventManager : SingletonPersistent<GameEventManager>
{
    /// <summary>The hotels are no longer those that this machine last saw: the newest one may have to be fetched.</summary>
    public bool chooseServerData { get; private set; }

    public void SetChooseData() => chooseServerData = true;
    public void ResetVari() => chooseServerData = false;
}
