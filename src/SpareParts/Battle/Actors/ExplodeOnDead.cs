/*
 * On death, gathers the colliders around the actor's middle that its attack mask allows, hits the
 * accepted targets with its Dmg stat, then shows the effect. An actor without an attack handler
 * does nothing.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Hurts the targets around the actor when it dies. Without anything in range there is no explosion.</summary>
public sealed class ExplodeOnDead : CharacterBehaviour
{
    private const int MostTargets = 10;

    private readonly List<Collider> colliders = [];

    public string EffectId { get; init; } = "VFX_Rocket_Explosion";

    public required ValueConfigSearch ExplodeRadius { get; init; }

    public override void OnDead(ActorBase actor)
    {
        Vector2 middle = actor.GetMidPos();
        if (actor.AttackHandler is not { } attack || Physics.OverlapCircle(middle, ExplodeRadius.For(actor.Object), colliders, attack.TargetMask) == 0)
            return;

        // The limit counts colliders before the checks below, so skipped ones use up places too:
        // of 12 found, the last two are not looked at.
        foreach (Collider collider in colliders.Take(MostTargets))
        {
            if (collider.Object.FindAbove<ITarget>() is not { } target || target == actor || (attack.TargetType & target.GetCharacterType()) == 0)
                continue;

            DamageSource hit = new(actor, target as ActorBase, actor.GetStatValue(StatKey.Dmg), actor) { PosHit = middle, Kind = EDamageSource.Effect };
            target.GetHit(hit, actor);
        }

        colliders.Clear();
        GameObjectSpawner.Get<EffectAbstract>(EffectId).Active(actor.Position);
    }
}
