using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Reflects its bullet off walls while the bullet has bounces left.</summary>
public sealed class BounceHandler : Component, ITriggerListener
{
    private const float Probe = 2;

    private int lastBounce = -1;

    /// <summary>The layers that the bullet bounces off.</summary>
    public int Mask { get; init; } = Layers.Ground;

    private BulletBase Bullet => field ??= Get<BulletBase>();

    public void OnTriggerBegin(Collider other)
    {
        // A wall is made of several colliders; those touched in one step make one bounce.
        int step = Host.Current.Time.Steps;
        if (Bullet.CurrentBounce >= Bullet.MaxBounce || (1 << other.Object.Layer & Mask) == 0 || lastBounce == step)
            return;

        lastBounce = step;
        Vector2 direction = Bullet.MoveHandler.GetDirection();
        if (direction == Vector2.Zero)
            return;

        // Past a corner the probe finds nothing, so the wall's nearest side is used.
        Vector2 aside = Position - other.NearestTo(Position);
        Vector2 normal = Physics.Ray(Position, Vector2.Normalize(direction) * Probe, Mask)?.Normal
            ?? (aside == Vector2.Zero ? -Vector2.Normalize(direction) : Vector2.Normalize(aside));
        if (Vector2.Dot(direction, normal) < 0)
            Bullet.MoveHandler.SetDirection(Vector2.Reflect(direction, normal));
    }
}
