/*
 * Compares whole frames read back from a GameWindow on SDL's offscreen driver, and checks that the
 * C library reads UTF-8 letters once a window is open. Open creates the window, or skips the test
 * on a machine that can't provide one. LoseDriver takes away the OpenGL context and runs frames
 * until the window has a new device. Frames are given 0 seconds, so nothing moves between them and
 * their bytes can be compared.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Desktop;
using Game.App;
using SDL;
using static SDL.SDL3;

namespace Game.Tests.Window;

/// <summary>Looks at the frames of a real window that needs no display.</summary>
public sealed unsafe partial class GameWindowTests
{
    [Fact]
    public void Texts_are_whole_while_sprites_are_loaded_and_after_the_driver_was_lost()
    {
        // Must come before the window is opened, because SDL picks its driver when video starts.
        // The override priority wins over an environment variable.
        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        using Host host = Startup.Start();
        using GameWindow window = Open(host);
        Scenes.Current.Add(new Canvas
        {
            Children = [new Image("icons/gold") { Size = new Vector2(400), Anchor = Anchor.Left }, new Label { Text = static () => "Claim", Style = TextStyle.Huge }],
        });

        window.Frame(seconds: 0);
        byte[] first = window.Device.ReadFrame();
        window.Frame(seconds: 0);
        byte[] second = window.Device.ReadFrame();
        // Without this check, two blank frames would pass the comparison below.
        Assert.True(second.Distinct().Count() > 2, "Nothing was drawn.");
        Assert.True(first.SequenceEqual(second), "A frame in which sprites are loaded looks different.");

        LoseDriver(window);
        window.Frame(seconds: 0);
        Assert.True(window.Device.ReadFrame().SequenceEqual(second), "A frame after the loss of the graphics driver looks different.");
        // The swap interval belongs to the OpenGL context, so it has to be set again after a new
        // one is made.
        int interval;
        Assert.True(SDL_GL_GetSwapInterval(&interval) && interval == 1, "The window no longer waits for the display.");
    }

    /// <summary>The X library counts what an input method composes, and never ends when it meets a letter that it does not know.</summary>
    [Fact]
    public void The_C_library_knows_all_letters_of_the_players_language()
    {
        // In the order in which the C library looks them up: the first that is not empty decides.
        string[] settings = ["LC_ALL", "LC_CTYPE", "LANG"];
        string? language = settings.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value));
        Assert.SkipUnless(OperatingSystem.IsLinux() && language?.Contains("UTF", StringComparison.OrdinalIgnoreCase) == true, "The system has other letters.");

        SDL_SetHintWithPriority(SDL_HINT_VIDEO_DRIVER, "offscreen"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        using Host host = Startup.Start();
        using GameWindow window = Open(host);

        // This letter takes two bytes in UTF-8, so the answer must be 2.
        ReadOnlySpan<byte> letter = "ê"u8;
        fixed (byte* start = letter)
            Assert.Equal(letter.Length, CountBytes(start, (nuint)letter.Length));
    }

    /// <summary>Without a current context, no frame can be shown. The window gives the driver a moment to recover before it begins anew.</summary>
    private static void LoseDriver(GameWindow window)
    {
        GraphicsDevice lost = window.Device;
        SDL_GL_MakeCurrent(null, null);
        window.Frame(seconds: 0);
        // One failed frame must not be enough to replace the device.
        Assert.Same(lost, window.Device);

        // Measured with a real clock, as the frames pass 0 seconds. The limit keeps a window that
        // never recovers from blocking the test run.
        for (Stopwatch time = Stopwatch.StartNew(); window.Device == lost && time.Elapsed.TotalSeconds < 10;)
            window.Frame(seconds: 0);
        Assert.NotSame(lost, window.Device);
    }

    private static GameWindow Open(Host host)
    {
        try
        {
            return new GameWindow(host, "Test", new Vector2(640, 360), isSilent: true);
        }
        catch (NoWindowException error)
        {
            // Skip ends the test by throwing; the throw below is there because the compiler wants
            // each path to return or throw.
            Assert.Skip($"This machine {error.Message}");
            throw;
        }
    }

    /// <summary>The length of the first letter, or -1.</summary>
    [LibraryImport("libc", EntryPoint = "mblen")]
    private static partial int CountBytes(byte* text, nuint most);
}
