using Game.Data;

namespace Game.Battle;

/// <summary>A ring of bullets that fly straight. As a callback of a state, it spreads from that state's actor.</summary>
public sealed class HitActionSpreadBullet : BulletRingAction, IStateEnterCallback
{
    public required ValueConfigSearch VelocityBullet { get; init; }

    public void Action(ActorBase actor) => Scatter(actor, actor.GetMidPos());

    protected override void Launch(BulletSimpleDamageObject bullet, ActorBase caster)
    {
        bullet.Movement.SetMove(bullet.Forward);
        bullet.Movement.Speed = SkillBullet.SpeedOf(caster, VelocityBullet.Clone().For(caster.Object));
    }
}
