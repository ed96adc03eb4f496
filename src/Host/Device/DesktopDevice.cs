using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lobbyhop.Host.Device;

/// <summary>The player's computer.</summary>
public sealed unsafe class DesktopDevice : IDevice
{
    /// <param name="program">The name that the system shows, for instance beside the volume of its sound.</param>
    public DesktopDevice(string program)
    {
        SDL_SetAppMetadata(program, null, null);
        using var locales = SDL_GetPreferredLocales();
        for (int i = 0; i < (locales?.Count ?? 0); i++)
        {
            if (Language == "") Language = Text(locales![i].language);
            if (Country == "") Country = Text(locales![i].country);
        }
        if (Language == "") Language = "en";
        if (Country == "") Country = "US";
    }

    public string Name => Environment.MachineName;
    public string Language { get; } = "";
    public string Country { get; } = "";

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool Open(string address)
    {
        if (Address.MayOpen(address) && SDL_OpenURL(address)) return true;
        // The query of a mailto address holds the player's ids.
        Log.Info($"{address.Split('?')[0]} did not open: {SDL_GetError()}");
        return false;
    }

    static string Text(byte* text) => Marshal.PtrToStringUTF8((nint)text) ?? "";
}
