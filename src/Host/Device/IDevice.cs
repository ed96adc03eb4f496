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
    void Open(string address);
}

public sealed class HeadlessDevice : IDevice
{
    public string Clipboard { get; set; } = "";
    public string Name { get; init; } = "headless";
    public string Language { get; init; } = "en";
    public string Country { get; init; } = "US";
    public List<string> Opened { get; } = [];

    public void Open(string address)
    {
        if (Address.MayOpen(address)) Opened.Add(address);
    }
}
