using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves a skill object in a straight line to a fixed point of its parent, and leaves it there.</summary>
public sealed class AutoMoveToLocalPosition : Component, IMove
{
    private const float SnapDistance = 0.2f;

    public Vector2 LocalPositionTarget { get; set; }

    public Stat? Speed { get; set; }

    public bool IsActive { get; set; }

    public void Move() => IsActive = true;

    /// <summary>It knows only its own target, so this ends the move.</summary>
    public void Move(Stat speed, Vector2 direction) => IsActive = false;

    public Vector2 GetDirection() => Forward;

    public void SetMove(Vector2 move) { }

    public void TrackTarget(float levelTracking, SceneObject? target) { }

    public void SetDirection(Vector2 direction) { }

    public void SetPosition(Vector2 position) { }

    public void Stop() { }

    public void OnUpdate() { }

    protected override void OnFixedUpdate(float step)
    {
        if (!IsActive)
            return;

        Vector2 offset = LocalPositionTarget - Object.LocalPosition;
        IsActive = offset.Length() >= SnapDistance;
        Object.LocalPosition = IsActive
            ? Object.LocalPosition + offset.Unit() * MathF.Min((Speed?.Value ?? 0) * GameTime.Delta, offset.Length())
            : LocalPositionTarget;
    }

    protected override void OnDisabled() => IsActive = false;
}
