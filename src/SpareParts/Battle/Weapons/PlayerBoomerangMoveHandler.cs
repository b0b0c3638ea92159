/*
 * Fulfils IMove as plain storage: Move and SetDirection write the direction, GetDirection hands it
 * back, and the other methods have empty bodies.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Stores a direction only; its owner moves the object.</summary>
public sealed class PlayerBoomerangMoveHandler : Component, IMove
{
    private Vector2 direction;

    public Stat? Speed { get; set; }

    public bool IsActive { get; set; }

    public void Move() => direction = Forward;

    /// <summary>
    /// The speed argument is not stored; Speed changes only through its own setter.
    /// </summary>
    public void Move(Stat speed, Vector2 direction) => this.direction = direction;

    public Vector2 GetDirection() => direction;

    public void SetDirection(Vector2 direction) => this.direction = direction;

    public void SetMove(Vector2 move)
    {
    }

    public void TrackTarget(float levelTracking, SceneObject? target)
    {
    }

    public void SetPosition(Vector2 position)
    {
    }

    public void Stop()
    {
    }

    public void OnUpdate()
    {
    }
}
