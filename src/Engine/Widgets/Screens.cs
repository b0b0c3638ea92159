using System.Numerics;

namespace Engine;

/// <summary>
/// The window as screens see it: (0, 0) is its middle, y points up, and the design size always fits in. Holds all
/// canvases of a host, brings them up to date at the end of every frame, and hands them the touches.
/// </summary>
public sealed class Screens
{
    public static readonly Vector2 DesignSize = new(1920, 1080);

    private readonly Host host;
    private readonly List<Canvas> canvases = [];
    private readonly List<Press> presses = [];
    private readonly List<Collider> colliders = [];
    private Vector2 pointerAt;

    internal Screens(Host host)
    {
        this.host = host;
        host.Window.Resized += Resize;
        Resize();
        host.Add(FramePhase.Tick, "touches", _ => ReadInput());
        host.Add(FramePhase.End, "screens", _ => Refresh());
        host.Renderer.DrawnOver += Draw;
    }

    /// <summary>Those of this thread's host.</summary>
    public static Screens Current => Host.Current.Find<Screens>() ?? Host.Current.Add(new Screens(Host.Current));

    /// <summary>The window's real pixels.</summary>
    public Vector2 WindowSize { get; private set; }

    /// <summary>Real pixels for a design pixel.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The window in design pixels: one side as in the design, the other as long or longer.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>What notches and round corners cover at each side, in design pixels.</summary>
    public Edges Covered
    {
        get
        {
            Vector4 area = host.Window.SafeArea;
            return new Edges(area.X / Scale, area.Y / Scale, (WindowSize.X - area.X - area.Z) / Scale, (WindowSize.Y - area.Y - area.W) / Scale);
        }
    }

    public event Action? Resized;

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Canvas> Canvases => canvases;

    /// <summary>Gives the text for a key in the player's language. The game hands it in at start.</summary>
    public Func<string, string> Translate { get; set; } = static key => key;

    /// <summary>The field that gets what is typed.</summary>
    public TextInput? Typing { get; private set; }

    /// <summary>From design pixels to the window's pixels.</summary>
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

    /// <summary>From the window's pixels to the place on screens.</summary>
    public Vector2 FromWindow(Vector2 pixel) => (pixel - WindowSize / 2) * new Vector2(1, -1) / Scale;

    public Vector2 ToWindow(Vector2 point) => Vector2.Transform(point, View);

    /// <summary>The place in the world that lies behind a point of the screen.</summary>
    public Vector2 ToWorld(Vector2 point) => host.Camera.FromWindow(ToWindow(point));

    /// <summary>From the world to the place on screens where it is seen.</summary>
    internal Matrix3x2 FromWorld => host.Camera.View * (Matrix3x2.Invert(View, out Matrix3x2 inverse) ? inverse : Matrix3x2.Identity);

    /// <summary>The topmost widget that takes a touch at a point.</summary>
    public Widget? FindTouched(Vector2 point)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i].IsActiveInScene && canvases[i].FindTouched(point) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>What a touch meets that no screen takes: a widget that stands in the world, or a thing with a collider.</summary>
    private SceneObject? FindTouchedInWorld(Vector2 point)
    {
        Vector2 place = ToWorld(point);
        return FindWidgetInWorld(place) ?? FindThing(place);
    }

    private SceneObject? FindThing(Vector2 place)
    {
        SceneObject? best = null;
        ulong foremost = 0;
        colliders.Clear();
        Physics.OverlapPoint(place, colliders, mask: ~0);
        foreach (Collider collider in colliders)
        {
            SceneObject thing = collider.Object;
            ulong order = thing.FindBelow<Graphic>()?.SortKey ?? 0;
            if (thing.Find<IPointerListener>() == null || best != null && order < foremost)
                continue;

            (best, foremost) = (thing, order);
        }

        return best;
    }

    private Widget? FindWidgetInWorld(Vector2 place)
    {
        IReadOnlyList<Graphic> graphics = host.Renderer.Graphics;
        for (int i = graphics.Count - 1; i >= 0; i--)
        {
            if (graphics[i] is WidgetGraphic { IsEnabled: true } shown
                && Matrix3x2.Invert(shown.ToWorld, out Matrix3x2 toWidget)
                && shown.Content.FindTouched(Vector2.Transform(place, toWidget)) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Gives the keyboard to a field, or to the game.</summary>
    internal void TypeInto(TextInput? field)
    {
        if (Typing == field)
            return;

        TextInput? old = Typing;
        Typing = field;
        host.Input.IsTyping = field != null;
        old?.EndTyping();
    }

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

        Resized?.Invoke();
    }

    private void Refresh()
    {
        for (int i = 0; i < canvases.Count; i++)
        {
            if (!canvases[i].IsActiveInScene)
                continue;

            canvases[i].RefreshTree();
            canvases[i].EnsureLayout();
        }
    }

    private void ReadInput()
    {
        IReadOnlyList<InputEvent> events = host.Input.Events;
        for (int i = 0; i < events.Count; i++)
        {
            InputEvent one = events[i];
            switch (one.Kind)
            {
                case InputKind.PointerDown:
                    Begin(one.Code, FromWindow(one.At));
                    break;
                case InputKind.PointerMove:
                    pointerAt = FromWindow(one.At);
                    Find(one.Code)?.Move(pointerAt);
                    break;
                case InputKind.PointerUp:
                    End(one.Code, FromWindow(one.At));
                    break;
                case InputKind.Scroll:
                    Scroll(one.At.Y);
                    break;
                case InputKind.Text or InputKind.KeyDown:
                    Typing?.Type(one);
                    break;
            }
        }
    }

    private void Begin(int finger, Vector2 at)
    {
        End(finger, at);
        pointerAt = at;

        SceneObject? touched = FindTouched(at) ?? FindTouchedInWorld(at);
        if (touched != Typing)
            TypeInto(null);

        Press press = new(finger, at, touched);
        presses.Add(press);
        press.Begin();
    }

    private void End(int finger, Vector2 at)
    {
        if (Find(finger) is not { } press)
            return;

        if (press.At != at)
            press.Move(at);
        presses.Remove(press);
        press.End();
    }

    private Press? Find(int finger)
    {
        for (int i = 0; i < presses.Count; i++)
        {
            if (presses[i].Finger == finger)
                return presses[i];
        }

        return null;
    }

    private void Scroll(float steps)
    {
        for (SceneObject? at = FindTouched(pointerAt); at != null; at = at.Parent)
        {
            if (at.Find<IWheelListener>() is not { } listener)
                continue;

            listener.OnWheel(steps);
            return;
        }
    }
}
