using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>Sets a window title in any language.</summary>
static unsafe partial class WindowTitle
{
    const int LC_CTYPE = 0;

    /// <summary>
    /// X11 converts a title through the C locale, which .NET leaves at ASCII, and drops one with a letter like "ß". The locale is
    /// switched for such a title only, because tools that find a window by name cannot read one that was set in UTF-8.
    /// </summary>
    public static void Set(SDL_Window* window, string title)
    {
        bool needsUtf8 = !Ascii.IsValid(title) && OperatingSystem.IsLinux() && SDL_GetCurrentVideoDriver() == "x11";
        if (needsUtf8) setlocale(LC_CTYPE, "C.UTF-8");
        SDL_SetWindowTitle(window, title);
        if (needsUtf8) setlocale(LC_CTYPE, "C");
    }

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint setlocale(int category, string locale);
}
