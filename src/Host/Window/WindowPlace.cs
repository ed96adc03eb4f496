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
        {
            plain = Inside(new SDL_Rect { x = x, y = y, w = width, h = height });
            SDL_SetWindowSize(window, plain.w, plain.h);
            SDL_SetWindowPosition(window, plain.x, plain.y);
        }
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

    /// <summary>The design size for the screen's density, or what a small screen has room for.</summary>
    void UseDefaultSize()
    {
        var display = SDL_GetDisplayForWindow(window);
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) return;
        float scale = Math.Min(SDL_GetDisplayContentScale(display), .9f * Math.Min(room.w / View.Width, room.h / View.Height));
        SDL_SetWindowSize(window, (int)(View.Width * scale), (int)(View.Height * scale));
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
    }

    /// <summary>A monitor may be gone since the last run: the window and its title bar must be on one that exists.</summary>
    SDL_Rect Inside(SDL_Rect place)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&place), &room)) return place;
        int title;
        SDL_GetWindowBordersSize(window, &title, null, null, null);
        room.y += title;
        room.h -= title;
        place.w = Math.Min(place.w, room.w);
        place.h = Math.Min(place.h, room.h);
        place.x = Math.Clamp(place.x, room.x, room.x + room.w - place.w);
        place.y = Math.Clamp(place.y, room.y, room.y + room.h - place.h);
        return place;
    }
}
