namespace Lobbyhop.Host.Device;

/// <summary>A machine that only remembers what it was asked for.</summary>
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
