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
        AddConditions(templates);
        AddOffence(templates);
        WeaponCards.Register(templates);
        HeroPassives.Register(templates);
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
        templates.AddBuff(EBuff.PoisonImprove, () =>
        [
            new BurningImproveBuff
            {
                StatusType = EStatus.Poison,
                WaveEffect = CardEffects.PoisonWave,
                Total = new("Buff_PoisonImprove_Total", 2),
                Duration = new("Buff_PoisonImprove_Duration", 10),
                Tickrate = new("Buff_PoisonImprove_Tickrate", 1),
                DamageMultiply = new("Buff_PoisonImprove_DamageMultiply", 0.08f),
            },
        ]);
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
        templates.AddBuff(EBuff.TripleJump, () => [new TripleJumpBuff(), CardCues.LastJump()]);
        templates.AddBuff(EBuff.AngelWings, () => [new AngelWingsBuff(), .. CardLooks.Wings()]);
        templates.AddBuff(EBuff.SlowTime, () => [new SlowTimeBuff(), new SyrupCoat()]);
        templates.AddBuff(EBuff.TimeArmor, () => [new TimeArmorBuff(), new TimeRing()]);
        templates.AddBuff(EBuff.AllIn, () => [new AllInBuff(), CardLooks.Die()]);
        templates.AddBuff(EBuff.DodgeMaster, () => [new PassiveBuff(), CardCues.Dodge()]);
        templates.AddBuff(EBuff.SpringShoes, () => [new PassiveBuff(), CardCues.Spring(), .. CardLooks.Springs()]);
        templates.AddBuff(EBuff.WallClimb, () => [new PassiveBuff(), CardAuras.WallClimb()]);
        templates.AddBuff(EBuff.Treasure, () => [new PassiveBuff(), CardCues.Gold(), CardLooks.Purse()]);
    }

    private static void AddLife(Templates templates)
    {
        templates.AddBuff(EBuff.BandAid, () => [new BandAidBuff(), CardLooks.Plaster()]);
        templates.AddBuff(EBuff.LifeSteal, () => [new LifeStealBuff(), new StolenLife()]);
        templates.AddBuff(EBuff.GunHeal, () => [new GunHealBuff()]);
        templates.AddBuff(EBuff.Heal, () => [new HealHpBuff()]);
        templates.AddBuff(EBuff.AngelWhisper, () => [new AngelWhisperBuff { EffectId = "VFX_LevelUp" }, CardLooks.Halo()]);
        templates.AddBuff(EBuff.FreezeBlood, () => [new FreezeBloodBuff(), CardLooks.IceHeart(), CardLooks.IceShell()]);
        templates.AddBuff(EBuff.BubbleShield, () => [new BubbleShieldBuff(), new BubbleShieldObject()]);
        templates.AddBuff(EBuff.FieldMedic, () => [new PassiveBuff(), CardCues.Medic(), CardLooks.MedicCap()]);
    }

    private static void AddConditions(Templates templates)
    {
        templates.AddBuff(EBuff.Berserk, () => [new BerserkBuff(), CardAuras.Berserk()]);
        templates.AddBuff(EBuff.Stress, () => [new StressBuff(), CardAuras.Stress()]);
        templates.AddBuff(EBuff.MentalPower, () => [new MentalPowerBuff(), CardAuras.MentalPower()]);
        templates.AddBuff(EBuff.HeroicSpirit, () => [new HeroicSpiritBuff(), CardLooks.Banner()]);
        templates.AddBuff(EBuff.TimeCrit, () => [new TimeCritBuff(), CardAuras.TimeCrit()]);
        templates.AddBuff(EBuff.TimeSkip, () => [new TimeSkipBuff()]);
        templates.AddBuff(EBuff.Statue, () => [new StatueBuff(), CardAuras.Statue()]);
    }

    private static void AddOffence(Templates templates)
    {
        templates.AddBuff(EBuff.GunUp, () => [new PassiveBuff(), CardLooks.Scope(), CardLooks.TunedShots()]);
        templates.AddBuff(EBuff.Steady, () => [new PassiveBuff(), CardCues.HeavyCritical()]);
        templates.AddBuff(EBuff.HeadShot, () => [new PassiveBuff(), CardCues.HeadShot()]);
        templates.AddBuff(EBuff.Assassin, () => [new AssassinBuff(), CardCues.Backstab()]);
        templates.AddBuff(EBuff.FocusFire, () => [new FocusFireBuff(), new FocusMark()]);
        templates.AddBuff(EBuff.GrowUp, () => [new GrowUpBuff(), CardLooks.Sprout()]);
        templates.AddBuff(EBuff.DeathBlast, () => [new DeathBlastBuff()]);
        templates.AddBuff(EBuff.Porcupine, () => [new PorcupineBuff(), CardLooks.Quills()]);
        templates.AddBuff(EBuff.ExplosionAttack, () => [new ExplosionAttackBuff()]);
    }
}
