using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window of the operating system, with an OpenGL context.</summary>
internal sealed unsafe partial class SystemWindow : IDisposable
{
    private const SDL_WindowFlags Undrawn = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    /// <summary>The C library's <c>LC_CTYPE</c>, the part of a locale that defines its letters.</summary>
    private const int Letters = 0;

    private readonly SDL_Window* window;
    private SDL_GLContextState* context;
    private Bounds? typingArea;

    /// <exception cref="NoWindowException">There is no display, or no suitable graphics driver.</exception>
    public SystemWindow(string title, Vector2? size, bool isFullScreen)
    {
        // Fingers and the mouse are reported apart, and a click that activates the window counts.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);

        // Text fields show what an input method composes. Without this, SDL does not tell them.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);

        // A process begins with the letters of ASCII alone. X11 then hangs as soon as an input method composes others.
        if (OperatingSystem.IsLinux())
            SetLocale(Letters, "");

        // With it, SDL reports a short click twice where the window manager passes clicks on.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);

        // Without a session, the library of Wayland would only print errors.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") == null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);

        SDL_SetAppMetadata(title, (string?)null, title.ToLowerInvariant());

        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoWindowException("needs a display to open its window. Start it on a desktop, or under a virtual screen: xvfb-run ./play");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        Vector2 wanted = size ?? ChooseSize();
        window = SDL_CreateWindow(
            title,
            (int)wanted.X,
            (int)wanted.Y,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
                | (isFullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0));
        context = window == null ? null : SDL_GL_CreateContext(window);

        if (context == null)
        {
            string reason = SDL_GetError() ?? "";
            SDL_Quit();
            throw new NoWindowException($"needs a graphics driver with OpenGL 3.3. ({reason})");
        }

        SDL_SetWindowMinimumSize(window, 640, 360);
        SetIcon();
        SDL_GL_SetSwapInterval(1);
        Functions = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
    }

    /// <summary>The functions of the graphics driver.</summary>
    public GL Functions { get; }

    /// <summary>The size in real pixels.</summary>
    public Vector2 Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return Vector2.Max(new Vector2(width, height), Vector2.One);
        }
    }

    /// <summary>The system reports positions in points, which are larger than pixels on some screens.</summary>
    public float PixelsPerPoint => SDL_GetWindowPixelDensity(window) is > 0 and var density ? density : 1;

    /// <summary>The refresh rate of the display that shows the window, or 0 if it reports none, like a virtual screen.</summary>
    public int RefreshRate
    {
        get
        {
            SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode == null ? 0 : (int)MathF.Round(mode->refresh_rate);
        }
    }

    public bool HasFocus => Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) && !IsMinimised;

    public bool IsMinimised => Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    /// <summary>
    /// Whether nobody sees the window, because it is minimised or fully covered. X11 reports covered windows only on desktops
    /// without a compositor, which are too rare to ask for it.
    /// </summary>
    public bool IsUnseen => Has(Undrawn);

    public void Minimise() => SDL_MinimizeWindow(window);

    /// <summary>Fills the display on which the window is, or returns to the window.</summary>
    /// <returns>Whether it fills the display from now on.</returns>
    public bool ToggleFullScreen()
    {
        bool isFullScreen = !Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        SDL_SetWindowFullscreen(window, isFullScreen);
        return isFullScreen;
    }

    /// <summary>Shows what has been drawn, if the driver is able to.</summary>
    public bool Show() => SDL_GL_SwapWindow(window);

    /// <summary>Begins anew after the driver has lost everything.</summary>
    public void RenewContext()
    {
        SDL_GL_DestroyContext(context);
        context = SDL_GL_CreateContext(window);

        if (context == null)
            throw new NoWindowException($"has lost its graphics driver. ({SDL_GetError()})");

        // Each context has its own.
        SDL_GL_SetSwapInterval(1);
    }

    /// <summary>Lets the system compose text, with its suggestions beside the given area; null ends it.</summary>
    /// <param name="caret">The area of the caret in pixels of the window.</param>
    public void Type(Bounds? caret)
    {
        // Input methods are programs of their own, which need not hear the same in every frame.
        if (caret == typingArea)
            return;

        typingArea = caret;

        if (caret is not { } area)
        {
            SDL_StopTextInput(window);
            return;
        }

        float scale = PixelsPerPoint;
        SDL_Rect place = new()
        {
            x = (int)(area.Left / scale),
            y = (int)(area.Min.Y / scale),
            w = (int)(area.Size.X / scale),
            h = (int)(area.Size.Y / scale),
        };
        SDL_SetTextInputArea(window, &place, 0);

        if (!SDL_TextInputActive(window))
            SDL_StartTextInput(window);
    }

    public void Dispose()
    {
        Functions.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    private void SetIcon()
    {
        SDL_Surface* icon = SDL_LoadPNG(ContentFolder.File("icon.png"));

        if (icon != null)
            SDL_SetWindowIcon(window, icon);

        SDL_DestroySurface(icon);
    }

    private bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    /// <summary>As large as the display's scale asks for, and small enough to show the title bar and the whole picture.</summary>
    private static Vector2 ChooseSize()
    {
        const float largest = 0.9f;
        Vector2 size = new(1280, 720);
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        float scale = Math.Max(SDL_GetDisplayContentScale(display), 1);
        SDL_Rect free;

        if (SDL_GetDisplayUsableBounds(display, &free))
            scale = Math.Min(scale, largest * Math.Min(free.w / size.X, free.h / size.Y));

        return size * scale;
    }

    [LibraryImport("libc", EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetLocale(int category, string locale);
}
