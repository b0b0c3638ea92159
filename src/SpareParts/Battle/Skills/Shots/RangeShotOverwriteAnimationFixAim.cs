namespace Game.Battle;

/// <summary>Sends every bullet to the left, whatever angle a subclass asks for.</summary>
public class RangeShotOverwriteAnimationFixAim : RangeShotOverwriteAnimation
{
    protected override BulletSimpleDamageObject ReleaseBullet(ShotPoint pos, float angle) => base.ReleaseBullet(pos, Left);
}
