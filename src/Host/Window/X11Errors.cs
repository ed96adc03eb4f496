using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>
/// Ignores X11 errors about a window that the window manager has just destroyed, for instance while leaving full screen. By default
/// they end the program.
/// </summary>
static unsafe partial class X11Errors
{
    public static void Survive()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") XSetErrorHandler(&GoOn);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int GoOn(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
}
