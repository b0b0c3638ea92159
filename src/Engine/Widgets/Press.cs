using System.Numerics;

namespace Engine;

/// <summary>A pointer from press to release.</summary>
public sealed class Press
{
    /// <summary>How far a finger may move, in design pixels, before the press becomes a drag.</summary>
    public const float DragThreshold = 12;

    /// <summary>How far a finger may leave its target, which is often smaller while it is pressed.</summary>
    private const float TouchMargin = 24;

    /// <summary>How far a finger may move when it has pressed an object in the world.</summary>
    private const float WorldTouchMargin = 60;

    private readonly List<IPointerListener> listeners = [];
    private readonly SceneObject? target;
    private IDragListener? dragger;
    private bool isOver;

    internal Press(int finger, Vector2 at, SceneObject? target)
    {
        Finger = finger;
        Start = At = at;
        this.target = target;
        if (target is not Widget { TouchMode: TouchMode.Blocked })
            target?.FindAll(listeners);
    }

    public int Finger { get; }

    /// <summary>In design pixels relative to the centre of the window, y up.</summary>
    public Vector2 Start { get; }

    public Vector2 At { get; private set; }

    /// <summary>The movement since the last event.</summary>
    public Vector2 Step { get; private set; }

    public Vector2 Offset => At - Start;

    /// <summary>The pointer's position in the world, as shown by the main camera.</summary>
    public Vector2 WorldAt => Screens.Current.ToWorld(At);

    public bool IsDragging => dragger != null;

    /// <summary>Whether no widget has received the press, so that it may control the game.</summary>
    public bool IsFree => target == null;

    /// <summary>Sends all further events of this pointer to one listener, even outside its widget.</summary>
    public void Capture(IDragListener taker)
    {
        EndPress();
        dragger = taker;
    }

    /// <summary>Ends the press without a click.</summary>
    public void EndPress()
    {
        if (isOver)
            return;

        isOver = true;
        Notify(static (listener, press) => listener.OnPointerExit(press));
    }

    internal void Begin()
    {
        Notify(static (listener, press) => listener.OnPointerEnter(press));
        Notify(static (listener, press) => listener.OnPointerDown(press));
    }

    internal void Move(Vector2 at)
    {
        Step = at - At;
        At = at;

        if (dragger != null)
        {
            if (IsListening(dragger))
                Guard(dragger, static (listener, press) => ((IDragListener)listener).OnDrag(press));
            return;
        }

        if (target is { IsActiveInScene: false })
            EndPress();
        if (Offset.LengthSquared() > DragThreshold * DragThreshold)
            OfferDrag();
        if (isOver)
            return;

        Notify(static (listener, press) => listener.OnPointerMove(press));
        if (!IsOnTarget())
            EndPress();
    }

    internal void End()
    {
        if (dragger != null)
        {
            Guard(dragger, static (listener, press) => ((IDragListener)listener).OnDragEnd(press));
            return;
        }

        if (isOver || target is { IsActiveInScene: false })
            return;

        Notify(static (listener, press) => listener.OnPointerUp(press));
        Notify(static (listener, press) => listener.OnPointerClick(press));
        EndPress();
    }

    private void OfferDrag()
    {
        if (target is Widget { TouchMode: TouchMode.Blocked })
            return;

        for (SceneObject? at = target; at != null && dragger == null; at = at.Parent)
        {
            if (at.Find<IDragListener>() is { } taker && IsListening(taker) && Wants(taker))
                Capture(taker);
        }
    }

    private bool Wants(IDragListener taker)
    {
        try
        {
            return taker.OnDragBegin(this);
        }
        catch (Exception error)
        {
            Logger.LogError(taker.GetType().Name, error);
            return false;
        }
    }

    private bool IsOnTarget() => target is Widget widget ? widget.IsUnder(At, TouchMargin) : Offset.Length() < WorldTouchMargin;

    private void Notify(Action<IPointerListener, Press> call)
    {
        for (int i = 0; i < listeners.Count; i++)
        {
            if (IsListening(listeners[i]))
                Guard(listeners[i], call);
        }
    }

    private void Guard(IPointerListener listener, Action<IPointerListener, Press> call)
    {
        try
        {
            call(listener, this);
        }
        catch (Exception error)
        {
            Logger.LogError(listener.GetType().Name, error);
        }
    }

    private static bool IsListening(IPointerListener listener) => listener is not Behaviour behaviour || behaviour.IsAlive && behaviour.IsEnabled;
}
