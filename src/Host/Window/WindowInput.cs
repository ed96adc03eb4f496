/*
 * Passes SDL's mouse, key and text events to the stage's pointers and keyboard. Mouse positions go
 * from window units to pixels by the pixel density, then to view units by Letterbox, which has to
 * be kept up to date by whoever draws the window. In the other direction, the keyboard's
 * TextWanted event starts and stops SDL's text input, from construction until Dispose.
 */
using System.Numerics;
using SDL;
using Lobbyhop.Host.Input;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>Translates the window's mouse and keyboard events for the stage. Touches arrive as mouse events.</summary>
sealed unsafe class WindowInput : IDisposable
{
    readonly Stage stage;
    readonly SDL_Window* window;

    public WindowInput(Stage stage, SDL_Window* window)
    {
        this.stage = stage;
        this.window = window;
        // The game draws the text that is being composed, the system only the list to choose from.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        X11Echoes.Drop();
        stage.Keyboard.TextWanted += SetTextInput;
    }

    /// <summary>Where the view lies in the window.</summary>
    public Letterbox Letterbox { get; set; }

    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                stage.Pointers.Move(ToView(e.motion.x, e.motion.y));
                break;
            // Other buttons match no case and are dropped.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                stage.Pointers.Down(ToView(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                stage.Pointers.Up(ToView(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                stage.Pointers.Wheel(ToView(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // Reports the key, not its text: a typed letter also arrives as a text input
                // event, which carries the characters.
                stage.Keyboard.Pressed(KeyOf(e.key.key), ModifiersOf(e.key.mod));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                stage.Keyboard.Typed(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                stage.Keyboard.Composing(e.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>
    /// At a density of 2, x 640 in a window 1280 units wide is pixel 1280 of 2560, the middle, and
    /// so 0 in the view.
    /// </summary>
    Vector2 ToView(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(window);
        return Letterbox.ToView(x * density, y * density);
    }

    void SetTextInput(bool wanted)
    {
        if (!wanted)
        {
            SDL_StopTextInput(window);
            return;
        }
        // The area is set before text input starts, so that the candidate list has its place from
        // the beginning. If the focus is no component, the area stays as it was.
        if (stage.Keyboard.Focus is Component field) PlaceInputMethod(field.Node);
        SDL_StartTextInput(window);
    }

    /// <summary>Places the input method's candidate list beside the field.</summary>
    void PlaceInputMethod(Node field)
    {
        var box = field.Box;
        var camera = stage.DrawList.CameraOf(field);
        float density = SDL_GetWindowPixelDensity(window);
        // The top left corner of the field, and below it the bottom right one. The view's y points
        // up and the window's down, so this order gives a positive height. Dividing by the density
        // undoes what ToView does: pixel 300 at a density of 2 is unit 150.
        var corner = Letterbox.ToWindow(camera.ToView(field.ToWorld(new(box.X, box.Top)))) / density;
        var end = Letterbox.ToWindow(camera.ToView(field.ToWorld(new(box.Right, box.Y)))) / density;
        var area = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)(end.X - corner.X), h = (int)(end.Y - corner.Y) };
        SDL_SetTextInputArea(window, &area, 0);
    }

    /// <summary>
    /// Keys without an entry are still reported, as Key.Other.
    /// </summary>
    static Key KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        _ => Key.Other,
    };

    static KeyModifiers ModifiersOf(SDL_Keymod mod)
    {
        // Shortcuts are made with the command key there.
        var control = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        // Each mask covers the left and the right key, so either one is enough.
        return ((mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((mod & control) != 0 ? KeyModifiers.Control : 0)
            | ((mod & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
    }

    public void Dispose() => stage.Keyboard.TextWanted -= SetTextInput;
}
