using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Turns an actor's body into a weapon: it hurts and pushes the targets that touch it.</summary>
public class CollideAttackTrigger : Component, ITriggerListener
{
    public const string Address = "CollideAttackTrigger";

    private ActorBase? caster;
    private ActorBase? target;
    private float pushForce;
    private float delay;
    private double lastHit;

    public static SceneObject Create() => new()
    {
        Layer = LayerId.EnemyProjectile,
        Components = [new CollideAttackTrigger(), new BoxCollider { IsTrigger = true }],
    };

    /// <param name="offScale">Added to the size of the caster's own box.</param>
    /// <param name="delay">Seconds between two hits on a target that stays in contact.</param>
    public void SetUp(ActorBase caster, Vector2 offScale, float pushForce, float delay)
    {
        Object.SetParent(caster.GetTransform());
        if (caster.Find<BoxCollider>() is { } body)
        {
            BoxCollider box = Get<BoxCollider>();
            (box.Size, box.Offset) = (body.Size + offScale, body.Offset);
        }

        Arm(caster, pushForce, delay);
    }

    public void OnTriggerBegin(Collider other)
    {
        if (other.Object.FindAbove<ITarget>() is not ActorBase { IsDead: false } actor
            || caster?.AttackHandler is not { } attack
            || (attack.TargetType & actor.GetCharacterType()) == 0)
            return;

        target = actor;
        Attack(actor);
    }

    public void OnTriggerStay(Collider other)
    {
        if (target is { IsDead: false } && Clock.Now - lastHit > delay)
            Attack(target);
    }

    public void OnTriggerEnd(Collider other)
    {
        if (other.Object.FindAbove<ITarget>() == target)
            target = null;
    }

    protected void Arm(ActorBase caster, float pushForce, float delay)
    {
        (this.caster, this.pushForce, this.delay) = (caster, pushForce, delay);
        Object.SetActive(true);
    }

    protected override void OnDisabled() => target = null;

    /// <summary>An enemy that has not started yet is harmless, so a target has time to leave the place where it arrives.</summary>
    protected virtual void Attack(ActorBase target)
    {
        if (caster is not { IsActivated: true, IsDead: false } || caster.Tagger.HasTag(ETag.Immune))
            return;

        lastHit = Clock.Now;
        target.GetHit(new DamageSource(caster, target, caster.GetStatValue(StatKey.Dmg), null) { Kind = EDamageSource.Weapon }, null);
        float side = target.GetMidPos().X > caster.GetMidPos().X ? 1 : -1;
        target.MoveHandler?.AddForce(new Vector2(side, 0.5f) * pushForce);
    }
}
