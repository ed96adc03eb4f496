/// <summary>Popups and sales that the server announces.</summary>
public sealed class EventPopupManager : SingletonPersistent<EventPopupManager>
{
    /// <summary>The buy-2-get-1 sale is running.</summary>
    public bool cacheHasEventActive { get; private set; }

    /// <summary>Asks the server what there is now.</summary>
    public void FetchEventPopupData() { }

    /// <summary>Some popups wait for a number of levels.</summary>
    public void IncreateMapCount(string sceneName) { }

    /// <summary>Another player has other popups.</summary>
    public void ResetAll() { }

    /// <summary>A step of the map's chain.</summary>
    public Action CanAutoPopup(Action? next) => () => next?.Invoke();
}
