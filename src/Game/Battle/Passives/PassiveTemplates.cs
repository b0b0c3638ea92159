namespace Game.Battle;

/// <summary>All passives of items, such as "Equipment/FireGunPassive".</summary>
public static class PassiveTemplates
{
    public static void Register(Templates templates)
    {
        Add<RifleGunPassive>();
        Add<FireGunPassive>();
        Add<IcyGunPassive>();
        Add<KunaiPassive>();
        Add<GatlingGunPassive>();
        Add<RailGunPassive>();
        Add<ElectricBallistaPassive>();
        Add<BoomerangPassive>();
        Add<BunkerPassive>();
        Add<EquipmentStealLifePassive>();

        Add<BazookaDronePassive>();
        Add<GatlingDronePassive>();
        Add<TimeDronePassive>();
        Add<HealDronePassive>();
        Add<SpeedDronePassive>();

        Add<AssassinArmorPassive>();
        Add<AssassinHelmetPassive>();
        Add<AssassinBootPassive>();
        Add<AssassinNecklacePassive>();
        Add<BoneArmorPassive>(() => new OrbitingBones());
        Add<BoneHelmetPassive>();
        Add<BoneBootPassive>();
        Add<HunterArmorPassive>();
        Add<HunterHelmetPassive>();
        Add<HunterBootPassive>();
        Add<HunterNecklacePassive>();
        Add<PirateArmorPassive>(() => new ShieldWheel());
        Add<PirateHelmetPassive>();
        Add<PirateBootPassive>();
        Add<PirateNecklacePassive>();
        Add<SamuraiArmorPassive>();
        Add<SamuraiHelmetPassive>();
        Add<SamuraiBootPassive>();
        Add<SamuraiNecklacePassive>();
        SetEffects.Register(templates);

        void Add<T>(Func<Graphic>? look = null) where T : BaseEquipmentPassive, new() =>
            templates.Add($"Equipment/{typeof(T).Name}", () => new SceneObject { Components = look == null ? [new T()] : [new T(), look()] });
    }
}
