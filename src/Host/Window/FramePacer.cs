using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>Limits the frame rate where there is no vsync, as with a software OpenGL.</summary>
sealed class FramePacer
{
    ulong due;

    /// <param name="rate">Frames a second that the display shows.</param>
    public void Rest(float rate)
    {
        // A little faster than the display, so that this never fights with a display that does wait.
        ulong frame = (ulong)(.95e9 / (rate > 0 ? rate : 60)), now = SDL_GetTicksNS();
        if (now < due) SDL_DelayPrecise(due - now);
        due = Math.Max(now, due) + frame;
    }
}
