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

        void Add<T>() where T : BaseEquipmentPassive, new() =>
            templates.Add($"Equipment/{typeof(T).Name}", () => new SceneObject { Components = [new T()] });
    }
}
