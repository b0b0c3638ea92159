using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Is thrown, and falls.</summary>
public class HandBomb : BulletBase
{
    /// <summary>Turns its nose to where it flies.</summary>
    public bool DirectionFollowVelocity { get; init; }

    private Body Body => field ??= Get<Body>();

    public override void SetUp(WeaponBase? weaponBase, Vector2 triggerPos, Vector2 direction, float offset, SceneObject? target, float delay)
    {
        base.SetUp(weaponBase, triggerPos, direction, offset, target, delay);
        Object.LocalRotation = 0;
    }

    protected override void OnFixedUpdate(float step)
    {
        base.OnFixedUpdate(step);
        if (DirectionFollowVelocity)
            Object.Forward = Body.Velocity;
    }
}

/// <summary>Flies like a thrown thing.</summary>
public sealed class Rocket : HandBomb;
