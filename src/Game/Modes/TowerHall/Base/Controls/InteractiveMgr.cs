using System.Numerics;
using Game.Core;

namespace Game.Modes;

/// <summary>Picks up, carries and drops the interactable objects of the base with the primary pointer.</summary>
public sealed class InteractiveMgr(EventMgr events) : MonoSingleton<InteractiveMgr>
{
    /// <summary>The physics layer of everything that can be picked up.</summary>
    public const int LayerInteractive = LayerId.Pickup;

    /// <summary>A figure from the tray is held by its middle.</summary>
    private static readonly Vector2 TrayGrip = new(0, 0.5f);

    private readonly List<Collider> found = [];
    private Vector2 offset;

    public IInteractable? Current { get; private set; }

    /// <summary>The mouse or the first finger, from the frame of its press to that of its release.</summary>
    internal static Pointer? Primary
    {
        get
        {
            IReadOnlyList<Pointer> pointers = Input.Pointers;
            for (int i = 0; i < pointers.Count; i++)
            {
                if (pointers[i] is { Id: 0 } pointer && (pointer.IsDown || pointer.WasReleased))
                    return pointer;
            }

            return null;
        }
    }

    /// <summary>Whether a widget takes the touches at a pixel of the window.</summary>
    public static bool IsOverScreen(Vector2 pixel) => Screens.Current.FindTouched(Screens.Current.FromWindow(pixel)) != null;

    public void SetInteractable(IInteractable picked, Vector2 grip)
    {
        (Current, offset) = (picked, grip);
        events.FireNow(this, new MoveBuildingEventArgs(isMoving: true));
        picked.OnSelectedHandler();
    }

    /// <summary>Ends the drag without a drop, when the carried object is removed.</summary>
    public void Release()
    {
        if (Current == null)
            return;

        Current = null;
        events.FireNow(this, new MoveBuildingEventArgs(isMoving: false));
    }

    protected override void OnEnabled() => this.Listen<SelectMinionAllyEventArgs>(e => SetInteractable(e.Ally, TrayGrip));

    protected override void OnUpdate(float delta)
    {
        Pointer? pointer = Primary;
        if (Current == null && pointer is { WasPressed: true } && !IsOverScreen(pointer.At))
            Pick(Camera.Main.FromWindow(pointer.At));
        if (Current is not { } carried)
            return;

        if (pointer == null)
        {
            Release();
            carried.OnCancelledHandler();
            return;
        }

        carried.OnDraggedHandler(Camera.Main.FromWindow(pointer.At) - offset);
        if (pointer.IsDown)
            return;

        Release();
        carried.OnDeselectedHandler();
    }

    /// <summary>Picks the lowest of several overlapping objects, because it is drawn in front.</summary>
    private void Pick(Vector2 point)
    {
        found.Clear();
        Physics.OverlapPoint(point, found, 1 << LayerInteractive);
        if (found.Count > 0 && found.MinBy(static collider => collider.Position.Y) is { } hit && hit.Object.FindAbove<IInteractable>() is { } picked)
            SetInteractable(picked, point - hit.Position);
    }
}
