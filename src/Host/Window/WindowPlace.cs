using SDL;
using Lobbyhop.Host.Storage;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>Puts the window where the player left it on this machine.</summary>
sealed unsafe class WindowPlace(SDL_Window* window, PreferenceValues preferences)
{
    const string Key = "window";
    const string Full = "full", Maximised = "maximised", Plain = "plain";
    const SDL_WindowFlags NotPlain =
        SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    SDL_Rect plain;

    public void Restore()
    {
        string[] saved = preferences.GetString(Key).Split(',');
        var numbers = saved.Skip(1).Select(n => int.TryParse(n, out int number) ? number : 0).ToArray();
        if (numbers is [int x, int y, > 0 and int width, > 0 and int height])
            MoveTo(new SDL_Rect { x = x, y = y, w = width, h = height });
        else UseDefaultSize();
        if (saved[0] == Maximised) SDL_MaximizeWindow(window);
        if (saved[0] == Full) SDL_SetWindowFullscreen(window, true);
    }

    /// <summary>After every change of place and size.</summary>
    public void Remember()
    {
        var flags = SDL_GetWindowFlags(window);
        if ((flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) return;
        if ((flags & NotPlain) == 0)
        {
            SDL_Rect now;
            SDL_GetWindowPosition(window, &now.x, &now.y);
            SDL_GetWindowSize(window, &now.w, &now.h);
            plain = now;
        }
        string state = (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0 ? Full
            : (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? Maximised : Plain;
        preferences.SetString(Key, $"{state},{plain.x},{plain.y},{plain.w},{plain.h}");
    }

    /// <summary>The design size for the screen's density.</summary>
    void UseDefaultSize() => Center(SDL_GetDisplayContentScale(SDL_GetDisplayForWindow(window)));

    /// <param name="scale">Of the design size; less where a small screen has no room for it.</param>
    void Center(float scale)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)) return;
        scale = Math.Min(scale, .9f * Math.Min(room.w / View.Width, room.h / View.Height));
        SDL_SetWindowSize(window, (int)(View.Width * scale), (int)(View.Height * scale));
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
    }

    /// <summary>A monitor may be gone since the last run: the window and its title bar must be on one that exists.</summary>
    void MoveTo(SDL_Rect place)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&place), &room)) return;
        int title;
        SDL_GetWindowBordersSize(window, &title, null, null, null);
        place.w = Math.Min(place.w, room.w);
        place.h = Math.Min(place.h, room.h - title);
        place.x = Math.Clamp(place.x, room.x, room.x + room.w - place.w);
        place.y = Math.Clamp(place.y, room.y + title, room.y + room.h - place.h);
        plain = place;
        // Under Wayland every window is remembered at the very top. X11, which does not know the height of the title bar yet, would put
        // the bar above the screen there.
        if (place.y == room.y && SDL_GetCurrentVideoDriver() == "x11")
        {
            Center(place.w / View.Width);
            return;
        }
        SDL_SetWindowSize(window, place.w, place.h);
        SDL_SetWindowPosition(window, place.x, place.y);
    }
}
