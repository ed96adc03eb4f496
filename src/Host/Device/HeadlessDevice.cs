namespace Lobbyhop.Host.Device;

/// <summary>A device that only records the calls it gets.</summary>
public sealed class HeadlessDevice : IDevice
{
    uint lastHandle;

    public string Clipboard { get; set; } = "";
    public string Name { get; init; } = "headless";
    public string Language { get; init; } = "en";
    public string Country { get; init; } = "US";
    public List<string> Opened { get; } = [];

    /// <summary>False: there is neither a browser nor a mail program.</summary>
    public bool CanOpen { get; set; } = true;

    /// <summary>False: the desktop has no notifications.</summary>
    public bool CanNotify { get; set; } = true;
    public SortedDictionary<uint, (string Title, string Text)> Notifications { get; } = [];

    public bool Open(string address)
    {
        if (!CanOpen || !Address.MayOpen(address)) return false;
        Opened.Add(address);
        return true;
    }

    public uint? ShowNotification(string title, string text)
    {
        if (!CanNotify) return null;
        Notifications[++lastHandle] = (title, text);
        return lastHandle;
    }

    public void RemoveNotification(uint handle) => Notifications.Remove(handle);
}
