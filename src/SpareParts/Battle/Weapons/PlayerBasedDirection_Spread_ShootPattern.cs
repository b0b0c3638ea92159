/*
 * Overrides where a spread pattern places its emitters: the holder decides position and side,
 * while the trigger's facing gives only the power.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>Fires horizontally, opposite to the direction that the holder faces.</summary>
public sealed class PlayerBasedDirection_Spread_ShootPattern : Spread_ShootPattern
{
    protected override SceneObject? TargetOf(Shot shot) => shot.Target;

    protected override void Place(ProjectileEmitter emitter, int index, Shot shot)
    {
        // An X of exactly 0 fails the test, so it fires right.
        emitter.Direction = shot.Holder.GetLookDirection().X > 0 ? -Vector2.UnitX : Vector2.UnitX;
        emitter.Position = shot.Holder.GetMidPos();
        emitter.Power = shot.Facing.Length();
    }
}
