/// <summary>Popups and sales that the server announces.</summary>
public sealed class EventPopupManager : SingletonPersistent<EventPopupManager>
{
    /// <summary>The buy-2-get-1 sale is running.</summary>
    public bool cacheHasEventActive { get; private set; }
}
