/*
 * Ticks damage around a fixed spot for a limited time. SetUp loads the configured values into
 * modifiers, lets listeners of OnBoomerangShoot alter them, then fixes the damage and end time and
 * activates the object. From then on each fixed step compares Clock with lastPass and end, to run
 * HitAround or to finish with an effect and deactivate.
 */
using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>The shadow of a saw: it stays where the saw hit, and hits all targets around it several times per second.</summary>
public sealed class ShadowBoomerangImpactHandler : Component, IDamageDealer
{
    public const string Address = "Bullet/ShadowSaw";

    /// <summary>Indices of the list that <c>OnBoomerangShoot</c> sends.</summary>
    public const int Radius = 0, ImpactPerSecond = 1, Duration = 2, DmgMultiply = 3;

    private const int MostAtOnce = 5;

    private readonly ValueConfigSearch[] baseValues =
    [
        new("[Boomerang]Shadow_Radius"), new("[Boomerang]Shadow_ImpactPerSecond"), new("[Boomerang]Shadow_Duration"), new("[Boomerang]Shadow_DmgMul"),
    ];

    /// <summary>
    /// Shares its order with baseValues and the index constants, because SetUp pairs the two lists
    /// by position.
    /// </summary>
    private readonly List<ModifierSource> modifiers = [new(0f), new(0f), new(0f), new(0f)];
    private readonly List<Collider> colliders = [];
    private ActorBase? caster;
    private float damage;
    private double lastPass;
    private double end;

    public SceneObject GetTransform() => Object;

    public Vector2 GetDamagePosition() => Position;

    public void SetUp(BulletBase bullet)
    {
        caster = bullet.Caster!;
        for (int i = 0; i < modifiers.Count; i++)
        {
            // Without this, modifiers from an earlier SetUp would still act on the new base
            // values.
            modifiers[i].Stat.ClearModifiers();
            modifiers[i].Value = baseValues[i].FloatValue;
        }

        // Must precede the reads below: damage and duration are taken once, while radius and rate
        // are read again in later steps.
        Messenger.Broadcast(EventKey.OnBoomerangShoot, caster, modifiers);
        damage = bullet.DmgStat.Value * modifiers[DmgMultiply].Value;
        (lastPass, end) = (Clock.Now, Clock.Now + modifiers[Duration].Value);
        Object.Teleport(bullet.Position);
        Object.SetActive(true);
    }

    protected override void OnFixedUpdate(float step)
    {
        // A rate of 4 gives a pass every 0.25 seconds, the first one 0.25 seconds after SetUp. A
        // rate of 0 divides to infinity, so no pass comes.
        if (Clock.Now - lastPass >= 1 / modifiers[ImpactPerSecond].Value)
            HitAround();
        if (Clock.Now < end)
            return;

        GameObjectSpawner.Get<EffectAbstract>(GameObjectSpawner.DisableEffect).Active(Position);
        Object.SetActive(false);
    }

    private void HitAround()
    {
        lastPass = Clock.Now;
        Physics.OverlapCircle(Position, modifiers[Radius].Value, colliders, caster?.AttackHandler?.TargetMask ?? 0);
        // Only accepted targets count towards the limit, so walls and dead actors do not use up
        // places.
        for (int i = 0, hits = 0; i < colliders.Count && hits < MostAtOnce; i++)
        {
            if (colliders[i].Object.FindAbove<ITarget>() is not { } target || !Touch.CanHurt(caster, target))
                continue;

            hits++;
            target.GetHit(new DamageSource(caster, target as ActorBase, damage, this) { PosHit = Position }, this);
        }
    }
}
