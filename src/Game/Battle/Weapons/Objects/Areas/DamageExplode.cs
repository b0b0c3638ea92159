/*
 * Deals area damage in one burst, then lingers until its time is up. SetOff configures a pooled
 * instance and calls Explode, which shows the effect and runs the circle cast. The cast reports
 * each actor through OnSuccess to OnSuccessAttack, so the damage is dealt before Explode returns.
 * Later fixed steps only wait to deactivate the object.
 */
using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>An explosion that hurts every actor within its radius once, except its caster.</summary>
public sealed class DamageExplode : Component
{
    private const int MostTargets = 10;
    private const float LifeSeconds = 3;

    private readonly AttackCircleCast2D attackCircleCast = new(MostTargets);
    /// <summary>
    /// Infinity keeps the fixed step from deactivating the object before Explode has set a real
    /// end.
    /// </summary>
    private double end = double.PositiveInfinity;

    /// <summary>
    /// Subscribed once per instance; subscribing at each use would multiply the damage of a reused
    /// explosion.
    /// </summary>
    public DamageExplode() => attackCircleCast.OnSuccess += OnSuccessAttack;

    /// <summary>Shown with the radius as its size.</summary>
    public string VFX_Explode { get; init; } = "VFX_Train_Explode";

    public required int LayerMask { get; init; }

    public ActorBase? Caster { get; private set; }

    public float SizeExplode { get; private set; }

    public float DmgExplode { get; set; }

    /// <summary>Takes an explosion from the pool and sets it off.</summary>
    public static void SetOff(string address, Vector2 position, ActorBase? caster, float radius, float damage)
    {
        DamageExplode explosion = GameObjectSpawner.Get<DamageExplode>(address);
        explosion.Position = position;
        explosion.Init(caster);
        explosion.SetSize(radius);
        explosion.SetDmg(damage);
        // Has to come last, since it uses the position, caster, size and damage at once.
        explosion.Explode();
    }

    public void Init(ActorBase? caster) => Caster = caster;

    public void SetSize(float radius) => (SizeExplode, Object.LocalScale) = (radius, new Vector2(radius));

    public void SetDmg(float damage) => DmgExplode = damage;

    public void Explode()
    {
        end = Clock.Now + LifeSeconds;
        Object.SetActive(true);
        GameObjectSpawner.Get<EffectAbstract>(VFX_Explode).Active(Position, SizeExplode);
        attackCircleCast.DealDamage(Position, Vector2.Zero, SizeExplode, LayerMask);
    }

    protected override void OnFixedUpdate(float step)
    {
        if (Clock.Now >= end)
            Object.SetActive(false);
    }

    private void OnSuccessAttack(ActorBase target)
    {
        // The caster is filtered here, after the cast has counted it, so a caster found in the
        // circle takes one of the ten places.
        if (target != Caster)
            target.GetHit(new DamageSource(Caster, target, DmgExplode, Caster) { Kind = EDamageSource.Effect }, target);
    }
}
