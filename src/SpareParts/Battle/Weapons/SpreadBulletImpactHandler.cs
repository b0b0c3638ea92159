using Game.Data;

namespace Game.Battle;

/// <summary>A ring of bullets with bodies, which are pushed outwards and then fall.</summary>
public sealed class SpreadBulletImpactHandler : BulletRingAction
{
    public required ValueConfigSearch ExplodeForce { get; init; }

    protected override void Launch(BulletSimpleDamageObject bullet, ActorBase caster) =>
        bullet.Movement.Move(new Stat(0), bullet.Forward * ExplodeForce.Clone().For(caster.Object));
}
