using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>From Epic on, leaves a shadow of the saw where an enemy stopped it.</summary>
public sealed class BoomerangPassive : WeaponPassive
{
    private readonly ValueConfigSearch epicSubjutsuBoomerangDmgTickrate = new("[Boomerang]Shadow_Epic_ImpactPerSecond");
    private readonly ValueConfigSearch epicSubjutsuBoomerangDuration = new("[Boomerang]Shadow_Epic_Duration");
    private readonly ValueConfigSearch epicSubjutsuBoomerangDmgMul = new("[Boomerang]Shadow_Epic_DmgMul");
    private readonly ValueConfigSearch legendarySubjutsuBoomerangDuration = new("[Boomerang]Shadow_Legendary_Duration");

    protected override void OnEnabled()
    {
        Listen(EventKey.OnBulletImpact, LeaveShadow);
        Listen(EventKey.OnBoomerangShoot, Strengthen);
    }

    private void LeaveShadow(BulletBase bullet, ITarget? target)
    {
        if (IsEpic && bullet.Caster == Caster && target != null && Touch.CanHurt(Caster, target))
            GameObjectSpawner.Get<ShadowBoomerangImpactHandler>(ShadowBoomerangImpactHandler.Address, EPool.Projectile).SetUp(bullet);
    }

    private void Strengthen(ActorBase thrower, List<ModifierSource> shadow)
    {
        if (!IsEpic || thrower != Caster)
            return;

        Raise(ShadowBoomerangImpactHandler.ImpactPerSecond, epicSubjutsuBoomerangDmgTickrate);
        Raise(ShadowBoomerangImpactHandler.Duration, epicSubjutsuBoomerangDuration);
        Raise(ShadowBoomerangImpactHandler.DmgMultiply, epicSubjutsuBoomerangDmgMul);
        if (IsLegendary)
            Raise(ShadowBoomerangImpactHandler.Duration, legendarySubjutsuBoomerangDuration);

        void Raise(int index, ValueConfigSearch by) => shadow[index].Stat.AddModifier(new StatModifier(EStatMod.Flat, by.FloatValue));
    }
}
