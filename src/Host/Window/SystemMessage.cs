using SDL;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>A message for a player who has no game window.</summary>
public static unsafe class SystemMessage
{
    /// <summary>Writes to the console, and waits in the system's message box where there is a screen.</summary>
    public static void Show(string title, string text)
    {
        Console.Error.WriteLine(text);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);
    }
}
