namespace Lobbyhop.Host.Device;

/// <summary>The machine the game runs on.</summary>
public interface IDevice
{
    string Clipboard { get; set; }
    string Name { get; }

    /// <summary>The system's language and country, like "de" and "AT".</summary>
    string Language { get; }
    string Country { get; }

    /// <summary>Opens http, https and mailto addresses, nothing else.</summary>
    /// <returns>False if no program opened it.</returns>
    bool Open(string address);

    /// <summary>Shows a notification of the desktop, at once.</summary>
    /// <returns>Its handle, or null if the desktop has no notifications.</returns>
    uint? ShowNotification(string title, string text);
    void RemoveNotification(uint handle);
}
