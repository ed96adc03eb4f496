using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>
/// X11 reports a button twice, for the mouse and for the pointer that it moves, and a window manager may hold the second report back
/// until a quick click is over. SDL would make two clicks of it. Only the X server's times tell such an echo from a real click: SDL's
/// say when an event was read, which after a slow frame is the same for all.
/// </summary>
sealed unsafe class X11Echoes
{
    const int GenericEvent = 35, ButtonPress = 4, ButtonRelease = 5, LeftButton = 1;

    /// <summary>In milliseconds. A time further back is a new one: the server's clock wraps around.</summary>
    const uint LongestDelay = 10_000;

    static readonly X11Echoes seen = new();

    uint lastPress, lastRelease;

    public static void Drop()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetX11EventHook(&Keeps, 0);
    }

    public bool IsEcho(bool pressed, uint time)
    {
        ref uint last = ref pressed ? ref lastPress : ref lastRelease;
        if (last - time < LongestDelay) return true;
        last = time;
        return false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Keeps(nint userData, nint xEvent)
    {
        var cookie = (XGenericEventCookie*)xEvent;
        if (cookie->Head is not { Type: GenericEvent, Kind: ButtonPress or ButtonRelease } || cookie->Data == null) return true;
        return cookie->Data->Button != LeftButton || !seen.IsEcho(cookie->Head.Kind == ButtonPress, (uint)cookie->Data->Time);
    }

    // Xlib's structures, as far as they are read.
    [StructLayout(LayoutKind.Sequential)]
    struct XGenericEvent
    {
        public int Type;
        public nuint Serial;
        public int SendEvent;
        public nint Display;
        public int Extension, Kind;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct XGenericEventCookie
    {
        public XGenericEvent Head;
        public uint Cookie;
        public XIDeviceEvent* Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct XIDeviceEvent
    {
        public XGenericEvent Head;
        public nuint Time;
        public int Device, Source, Button;
    }
}
