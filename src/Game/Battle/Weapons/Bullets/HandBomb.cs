using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>A bullet that is thrown and falls.</summary>
public class HandBomb : BulletBase
{
    /// <summary>Keeps the picture pointed along the velocity.</summary>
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
