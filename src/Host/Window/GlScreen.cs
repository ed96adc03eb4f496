using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lobbyhop.Host.Window;

/// <summary>Draws with OpenGL, a real one or one in software.</summary>
sealed unsafe class GlScreen : Screen
{
    const uint Rgba8 = 0x8058;

    /// <summary>How long a texture that is not drawn stays on the graphics card.</summary>
    const int TextureMilliseconds = 1000;

    readonly SDL_GLContextState* gl;
    readonly GRContext context;
    SKSurface? surface;
    int width, height;

    GlScreen(SDL_Window* window, SDL_GLContextState* gl, GRContext context) : base(window)
    {
        this.gl = gl;
        this.context = context;
    }

    /// <summary>Before the window is made.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
    }

    /// <summary>Null if OpenGL is missing or too old.</summary>
    public static GlScreen? Open(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null) return null;
        using var functions = GRGlInterface.Create(Function);
        if (functions != null && GRContext.CreateGl(functions) is { } context)
        {
            SDL_GL_SetSwapInterval(1);
            return new GlScreen(window, gl, context);
        }
        SDL_GL_DestroyContext(gl);
        return null;
    }

    // X11 answers with a stub for every name, and calling the egl ones crashes.
    static nint Function(string name) => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name);

    public override SKCanvas Begin(int width, int height)
    {
        if (surface != null && (this.width, this.height) == (width, height)) return surface.Canvas;
        surface?.Dispose();
        (this.width, this.height) = (width, height);
        using var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface.Canvas;
    }

    public override void Show()
    {
        context.Flush();
        SDL_GL_SwapWindow(Window);
        // Textures would otherwise outlive their images until the library's cache of 256 MB is full.
        context.PurgeUnusedResources(TextureMilliseconds);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
