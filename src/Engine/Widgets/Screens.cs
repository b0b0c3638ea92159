using System.Numerics;

namespace Engine;

/// <summary>
/// Manages all canvases of a host: updates them at the end of every frame and passes input to them. In screen
/// coordinates, (0, 0) is the centre of the window and y points up. The design size always fits the window.
/// </summary>
public sealed partial class Screens
{
    public static readonly Vector2 DesignSize = new(1920, 1080);

    private readonly Host host;
    private readonly List<Canvas> canvases = [];

    internal Screens(Host host)
    {
        this.host = host;
        host.Window.Resized += Resize;
        Resize();
        host.Add(FramePhase.Tick, "touches", _ => ReadInput());
        host.Add(FramePhase.End, "screens", _ => Refresh());
        host.Renderer.DrawnOver += Draw;
    }

    /// <summary>The screens of the current host.</summary>
    public static Screens Current => Host.Current.Find<Screens>() ?? Host.Current.Add(new Screens(Host.Current));

    /// <summary>The size of the window in real pixels.</summary>
    public Vector2 WindowSize { get; private set; }

    /// <summary>Real pixels per design pixel.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The size of the window in design pixels. One side equals the design's, the other is at least as long.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The areas at each side that notches and rounded corners cover, in design pixels.</summary>
    public Edges Covered
    {
        get
        {
            Vector4 area = host.Window.SafeArea;
            return new Edges(area.X / Scale, area.Y / Scale, (WindowSize.X - area.X - area.Z) / Scale, (WindowSize.Y - area.Y - area.W) / Scale);
        }
    }

    public event Action? Resized;

    /// <summary>All canvases from back to front.</summary>
    public IReadOnlyList<Canvas> Canvases => canvases;

    /// <summary>Returns the text for a key in the player's language. Set by the game at start.</summary>
    public Func<string, string> Translate { get; set; } = static key => key;

    /// <summary>The scroll bar's picture. Set by the game at start.</summary>
    public Sprite? ScrollThumb { get; set; }

    /// <summary>The text input that receives keyboard input.</summary>
    public TextInput? Typing { get; private set; }

    /// <summary>Transforms design pixels to window pixels.</summary>
    public Matrix3x2 View => new(Scale, 0, 0, -Scale, WindowSize.X / 2, WindowSize.Y / 2);

    public void Draw(Batch batch)
    {
        using Batch.Scope space = batch.Space(View, artUnit: 1);
        for (int i = 0; i < canvases.Count; i++)
        {
            if (canvases[i].IsActiveInScene)
                canvases[i].DrawTree(batch);
        }
    }

    /// <summary>Converts window pixels to screen coordinates.</summary>
    public Vector2 FromWindow(Vector2 pixel) => (pixel - WindowSize / 2) * new Vector2(1, -1) / Scale;

    public Vector2 ToWindow(Vector2 point) => Vector2.Transform(point, View);

    /// <summary>Converts screen coordinates to a world position.</summary>
    public Vector2 ToWorld(Vector2 point) => host.Camera.FromWindow(ToWindow(point));

    /// <summary>Transforms world positions to screen coordinates.</summary>
    internal Matrix3x2 FromWorld => host.Camera.View * (Matrix3x2.Invert(View, out Matrix3x2 inverse) ? inverse : Matrix3x2.Identity);

    internal void Add(Canvas canvas)
    {
        int at = canvases.FindLastIndex(other => other.Order <= canvas.Order) + 1;
        canvases.Insert(at, canvas);
    }

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    private void Resize()
    {
        WindowSize = Vector2.Max(host.Window.Size, Vector2.One);
        bool isNarrow = WindowSize.X * DesignSize.Y < WindowSize.Y * DesignSize.X;
        Scale = isNarrow ? WindowSize.X / DesignSize.X : WindowSize.Y / DesignSize.Y;
        Size = isNarrow
            ? DesignSize with { Y = DesignSize.X * WindowSize.Y / WindowSize.X }
            : DesignSize with { X = DesignSize.Y * WindowSize.X / WindowSize.Y };
        for (int i = 0; i < canvases.Count; i++)
            canvases[i].AskForLayout();

        Listeners.Call(Resized);
    }

    private void Refresh()
    {
        if (Focused is { IsActiveInScene: false })
            Focus(null);

        for (int i = 0; i < canvases.Count; i++)
        {
            if (!canvases[i].IsActiveInScene)
                continue;

            canvases[i].RefreshTree();
            canvases[i].EnsureLayout();
        }

        if (Typing is { CanType: false })
            TypeInto(null);

        host.Input.IsTyping = Typing != null;

        UpdateHover();
    }
}
