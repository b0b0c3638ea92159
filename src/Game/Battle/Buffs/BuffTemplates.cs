using Game.Data;

namespace Game.Battle;

/// <summary>The template of each card: the class with its rule, followed by what shows it on the hero or on shots.</summary>
public static class BuffTemplates
{
    public static void Register(Templates templates)
    {
        AddShapes(templates);
        AddElements(templates);
        AddBody(templates);
        AddLife(templates);
        templates.AddBuff(EBuff.NormalHeroPassive, () => [new PassiveBuff()]);
    }

    public static void AddBuff(this Templates templates, EBuff buff, Func<Component[]> components) =>
        templates.Add(buff.Address, () => new SceneObject { Components = components() });

    /// <summary>Builds a buff outside the scene; null if it has no template.</summary>
    public static AbstractBuff? Create(EBuff buff) =>
        Host.Current.Templates.Has(buff.Address) ? Host.Current.Templates.Create(buff.Address).Find<AbstractBuff>() : null;

    private static void AddShapes(Templates templates)
    {
        templates.AddBuff(EBuff.DoubleShoot, () => [new DoubleShotBuff()]);
        templates.AddBuff(EBuff.DoubleBarrel, () => [new DoubleBarrelBuff()]);
        templates.AddBuff(EBuff.SplitShoot, () => [new SplitShootBuff()]);
        templates.AddBuff(EBuff.BackFire, () => [new BackFireBuff()]);
        templates.AddBuff(EBuff.PiercingAmmo, () => [new PiercingAmmoBuff(), CardLooks.PiercingTip()]);
        templates.AddBuff(EBuff.BouncingAmmo, () => [new BouncingAmmoBuff(), CardLooks.RubberRing()]);
        templates.AddBuff(EBuff.Ricochet, () => [new RicochetBuff(), CardLooks.RicochetStars()]);
        templates.AddBuff(EBuff.TrackingBullet, () => [new TrackingBulletBuff(), CardLooks.HomingFins()]);
        templates.AddBuff(EBuff.BigBullet, () => [new BigBulletBuff()]);
    }

    private static void AddElements(Templates templates)
    {
        templates.AddBuff(EBuff.FlameAttack, () => [new FlameAttackBuff(), CardLooks.FlameTail()]);
        templates.AddBuff(EBuff.PoisonAttack, () => [new PoisonAttackBuff(), CardLooks.PoisonTail()]);
        templates.AddBuff(EBuff.FreezeAttack, () => [new FreezeAttackBuff(), CardLooks.FrostTail()]);
        templates.AddBuff(EBuff.BurningImprove, () => [new BurningImproveBuff { StatusType = EStatus.Flame, WaveEffect = CardEffects.FireWave }]);
        templates.AddBuff(EBuff.FrozenImprove, () => [new FrozenImproveBuff { StatusType = EStatus.Freeze, WaveEffect = CardEffects.FrostWave }]);
    }

    private static void AddBody(Templates templates)
    {
        templates.AddBuff(EBuff.AttackUp, () => [new IncreaseDamageBuff(), CardLooks.PowerGlow()]);
        templates.AddBuff(EBuff.AttackMiniUp, () => [new IncreaseDamageBuff()]);
        templates.AddBuff(EBuff.FastHand, () => [new PassiveBuff { EffectId = "VFX_DmgBuff" }, CardLooks.SpeedLines()]);
        templates.AddBuff(EBuff.CritUp, () => [new CritUpBuff(), CardLooks.EyeGlint()]);
        templates.AddBuff(EBuff.Tanker, () => [new TankerBuff(), CardLooks.BigHeart()]);
        templates.AddBuff(EBuff.SpeedUp, () => [new SpeedUpBuff(), .. CardLooks.WingedBoots()]);
        templates.AddBuff(EBuff.BetterArmor, () => [new BetterArmorBuff(), new OrbitingShields()]);
        templates.AddBuff(EBuff.TinyOne, () => [new TinyOneBuff()]);
        templates.AddBuff(EBuff.TripleJump, () => [new TripleJumpBuff()]);
        templates.AddBuff(EBuff.AngelWings, () => [new AngelWingsBuff(), .. CardLooks.Wings()]);
        templates.AddBuff(EBuff.SlowTime, () => [new SlowTimeBuff(), new SyrupCoat()]);
        templates.AddBuff(EBuff.TimeArmor, () => [new TimeArmorBuff(), new TimeRing()]);
        templates.AddBuff(EBuff.AllIn, () => [new AllInBuff()]);
    }

    private static void AddLife(Templates templates)
    {
        templates.AddBuff(EBuff.BandAid, () => [new BandAidBuff(), CardLooks.Plaster()]);
        templates.AddBuff(EBuff.LifeSteal, () => [new LifeStealBuff(), new StolenLife()]);
        templates.AddBuff(EBuff.GunHeal, () => [new GunHealBuff()]);
        templates.AddBuff(EBuff.Heal, () => [new HealHpBuff()]);
        templates.AddBuff(EBuff.AngelWhisper, () => [new AngelWhisperBuff { EffectId = "VFX_LevelUp" }, CardLooks.Halo()]);
        templates.AddBuff(EBuff.FreezeBlood, () => [new FreezeBloodBuff(), CardLooks.IceHeart(), CardLooks.IceShell()]);
    }
}
