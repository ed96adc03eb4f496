/*
 * Answers the game's requests to the computer through SDL: locale, clipboard, opening addresses
 * and notifications. The constructor reads the locale once, so Language and Country stay fixed for
 * the life of the object. Open and ShowNotification report failure by a log line and a false or
 * null result. The handle that ShowNotification returns is the one RemoveNotification takes.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lobbyhop.Host.Device;

/// <summary>The player's computer.</summary>
public sealed unsafe partial class DesktopDevice : IDevice
{
    /// <param name="program">The name that the system shows, for instance beside the volume of its sound.</param>
    public DesktopDevice(string program)
    {
        SDL_SetAppMetadata(program, null, null);
        using var locales = SDL_GetPreferredLocales();
        // Language and country are each taken from the first entry that has one: "en" without a
        // country, then "de" with "AT", gives "en" and "AT". A null list skips the loop and leaves
        // both to the defaults below.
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
        // The check runs first, so a refused address never reaches the system.
        if (Address.MayOpen(address) && SDL_OpenURL(address)) return true;
        // The query of a mailto address holds the player's ids.
        Log.Info($"{address.Split('?')[0]} did not open: {SDL_GetError()}");
        return false;
    }

    public uint? ShowNotification(string title, string text)
    {
        uint handle = SDL_ShowNotification(title, text, image: null, actions: null, actionCount: 0);
        if (handle != 0) return handle;
        Log.Info($"A notification was not shown: {SDL_GetError()}");
        return null;
    }

    public void RemoveNotification(uint handle) => SDL_RemoveNotification(handle);

    /// <summary>
    /// Copies the native text, so the result outlives the locale list; a null pointer becomes an
    /// empty string.
    /// </summary>
    static string Text(byte* text) => Marshal.PtrToStringUTF8((nint)text) ?? "";

    // The native library has these two, but its C# binding does not yet.
    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    [UnmanagedCallConv(CallConvs = [typeof(CallConvCdecl)])]
    private static partial uint SDL_ShowNotification(string title, string message, SDL_Surface* image, void* actions, int actionCount);

    [LibraryImport("SDL3")]
    [UnmanagedCallConv(CallConvs = [typeof(CallConvCdecl)])]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool SDL_RemoveNotification(uint notification);
}
