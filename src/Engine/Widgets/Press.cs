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

    private readonly List<Receiver> receivers = [];
    private readonly List<Receiver> draggers = [];
    private readonly SceneObject? target;
    private readonly int targetUse;
    private Receiver? dragger;
    private bool isOver;

    internal Press(int finger, Vector2 at, SceneObject? target)
    {
        Finger = finger;
        Start = At = at;
        this.target = target;
        if (target == null)
            return;

        targetUse = target.Uses;
        if (target is Widget { TouchMode: TouchMode.Blocked })
            return;

        List<IPointerListener> listeners = [];
        target.FindAll(listeners);
        foreach (IPointerListener listener in listeners)
            receivers.Add(new Receiver(listener));

        for (SceneObject? above = target; above != null; above = above.Parent)
        {
            if (above.Find<IDragListener>() is { } taker)
                draggers.Add(new Receiver(taker));
        }
    }

    public int Finger { get; }

    /// <summary>The modifier keys held at the beginning.</summary>
    public Modifiers Modifiers { get; init; }

    /// <summary>In design pixels relative to the centre of the window, y up.</summary>
    public Vector2 Start { get; }

    public Vector2 At { get; private set; }

    /// <summary>The movement since the last event.</summary>
    public Vector2 Step { get; private set; }

    public Vector2 Offset => At - Start;

    /// <summary>Whether no widget has received the press, so that it may control the game.</summary>
    public bool IsFree => target == null;

    private bool HasLostTarget => target != null && (!target.IsActiveInScene || target.Uses != targetUse);

    /// <summary>Whether the release will click an object or one below it.</summary>
    internal bool IsOn(SceneObject thing) => target != null && !isOver && !HasLostTarget && (target == thing || target.IsBelow(thing));

    /// <summary>Sends all further events of this pointer to one listener, even outside its widget.</summary>
    public void Capture(IDragListener taker)
    {
        EndPress();
        dragger = new Receiver(taker);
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

        if (dragger is { } taker)
        {
            Guard(taker, static (listener, press) => ((IDragListener)listener).OnDrag(press));
            return;
        }

        if (HasLostTarget)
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
        if (dragger is { } taker)
        {
            Guard(taker, static (listener, press) => ((IDragListener)listener).OnDragEnd(press));
            return;
        }

        if (isOver || HasLostTarget)
            return;

        Notify(static (listener, press) => listener.OnPointerUp(press));
        Notify(static (listener, press) => listener.OnPointerClick(press));
        EndPress();
    }

    /// <summary>Ends the press without a click or a drop, because the window or the system has interrupted it.</summary>
    internal void Cancel()
    {
        if (dragger is { } taker)
            Guard(taker, static (listener, press) => ((IDragListener)listener).OnDragCancelled(press));

        EndPress();
    }

    private void OfferDrag()
    {
        for (int i = 0; i < draggers.Count && dragger == null; i++)
        {
            if (draggers[i].IsListening && Wants((IDragListener)draggers[i].Listener))
                Capture((IDragListener)draggers[i].Listener);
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
        for (int i = 0; i < receivers.Count; i++)
            Guard(receivers[i], call);
    }

    private void Guard(Receiver receiver, Action<IPointerListener, Press> call)
    {
        if (!receiver.IsListening)
            return;

        try
        {
            call(receiver.Listener, this);
        }
        catch (Exception error)
        {
            Logger.LogError(receiver.Listener.GetType().Name, error);
        }
    }

    /// <summary>A listener that is told about the press until it is disabled, also if it is enabled again.</summary>
    private readonly struct Receiver(IPointerListener listener)
    {
        private readonly int use = (listener as Behaviour)?.Uses ?? 0;

        public IPointerListener Listener => listener;

        public bool IsListening => listener is not Behaviour behaviour || behaviour.IsEnabled && behaviour.Uses == use;
    }
}
