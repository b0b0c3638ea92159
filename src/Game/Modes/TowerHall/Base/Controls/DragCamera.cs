using System.Numerics;
using Game.Data;

namespace Game.Modes;

/// <summary>Moves the view by dragging or with the keys, and lets it glide to its target.</summary>
public sealed class DragCamera : ICameraMovement
{
    /// <summary>In units a second.</summary>
    private const float KeySpeed = 16;

    private readonly Stat speed = new(2);
    private int dragDirection = -1;
    private (Vector2 Pixel, Vector2 Camera)? dragStart;
    private Vector2? target;

    public ECameraMove Type => ECameraMove.Drag;

    /// <summary>Changes the rate at which the view follows.</summary>
    public void AddModifier(StatModifier modifier) => speed.AddModifier(modifier);

    /// <summary>Returns to the basic rate.</summary>
    public void ClearModifier() => speed.ClearModifiers();

    /// <summary>Chooses whether a drag pulls the map along, which is the default, or moves the view the way the pointer goes. A running glide ends.</summary>
    public void ChangeDirection(bool isReversed)
    {
        target = null;
        dragDirection = isReversed ? -1 : 1;
    }

    public void GlideTo(Vector2 place) => target = place;

    public Vector2 Move(Vector2 position, Bounds limits, float delta)
    {
        FollowPointer(position);
        if (KeyDirection() is var direction && direction != Vector2.Zero)
            target = (target ?? position) + direction * KeySpeed * delta;

        Vector2 goal = Vector2.Clamp(target ?? position, limits.Min, limits.Max);
        target = Vector2.DistanceSquared(position, goal) < 1e-10f ? null : goal;
        return Vector2.Clamp(Vector2.Lerp(position, goal, Math.Clamp(delta * speed.Value, 0, 1)), limits.Min, limits.Max);
    }

    public void Stop() => (dragStart, target) = (null, null);

    /// <summary>The keys are ignored while a panel covers the scene.</summary>
    private static Vector2 KeyDirection() => TowerHallModeManager.Instance is { IsFree: false, SetupPanel: null }
        ? Vector2.Zero
        : new Vector2(Held(Key.D, Key.Right) - Held(Key.A, Key.Left), Held(Key.W, Key.Up) - Held(Key.S, Key.Down));

    private static int Held(Key letter, Key arrow) => Input.IsHeld(letter) || Input.IsHeld(arrow) ? 1 : 0;

    private void FollowPointer(Vector2 position)
    {
        if (InteractiveMgr.Primary is not { } pointer)
        {
            dragStart = null;
            return;
        }

        if (pointer.WasPressed)
            dragStart = InteractiveMgr.IsOverScreen(pointer.At) ? null : (pointer.At, position);
        if (dragStart is { } start)
            target = start.Camera + (Camera.Main.FromWindow(pointer.At) - Camera.Main.FromWindow(start.Pixel)) * dragDirection;
    }
}
