using System.Numerics;

namespace Game.Battle;

/// <summary>Fires a level fan from the holder's back.</summary>
public sealed class BackShootPattern : Spread_ShootPattern
{
    private const float BehindBody = 0.5f;

    /// <summary>The holder's target is in front, so these bullets do not home in on it.</summary>
    protected override SceneObject? TargetOf(Shot shot) => null;

    protected override void Place(ProjectileEmitter emitter, int index, Shot shot)
    {
        int back = -shot.Holder.GetFacingDirection();
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Pitch + Rotation + SpreadAngle * index));

        emitter.Direction = new Vector2(cos * back, sin);
        emitter.Position = shot.Holder.GetMidPos() + new Vector2(BehindBody * back, -0.15f);
        emitter.Power = 1;
    }
}
