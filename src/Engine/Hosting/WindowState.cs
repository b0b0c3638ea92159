using System.Numerics;

namespace Engine;

/// <summary>The state of the window, as the desktop program reports it.</summary>
public sealed class WindowState
{
    private Func<string>? readClipboard;
    private Action<string>? writeClipboard;

    public event Action? Resized;

    public Vector2 Size { get; private set; } = new(1920, 1080);
    public Vector4 SafeArea { get; private set; } = new(0, 0, 1920, 1080);
    public int RefreshRate { get; set; } = 60;

    /// <summary>The desired frame rate, or 0 for the display's refresh rate.</summary>
    public int TargetFrameRate { get; set; }

    /// <summary>The text that was copied last. Without a window, only the game itself sees it.</summary>
    public string Clipboard
    {
        get => readClipboard?.Invoke() ?? field;
        set
        {
            field = value;
            writeClipboard?.Invoke(value);
        }
    } = "";

    /// <summary>Connects <see cref="Clipboard"/> to that of the system.</summary>
    public void UseClipboard(Func<string> read, Action<string> write) => (readClipboard, writeClipboard) = (read, write);

    public void Resize(Vector2 size, Vector4? safeArea = null)
    {
        Vector4 area = safeArea ?? new Vector4(0, 0, size.X, size.Y);
        if (size == Size && area == SafeArea)
            return;

        Size = size;
        SafeArea = area;
        Listeners.Call(Resized);
    }
}

public sealed partial class Host
{
    public WindowState Window { get; } = new();
}
