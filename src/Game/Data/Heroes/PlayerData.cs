namespace Game.Data;

/// <summary>The player in the running game: a stat sheet for each hero, the stats of the current one, and the account level.</summary>
public sealed class PlayerData
{
    private readonly Dictionary<EHero, HeroStatData> heroDatas;
    private readonly List<AttributeStatModifier> modifierApplyToAllHero = [];

    public PlayerData(PlayerStat stats, EHero currentHero, IEquipmentHandler? equipmentHandler, ExpHandler expHandler)
    {
        Stats = stats;
        HeroCurrent = currentHero;
        EquipmentHandler = equipmentHandler;
        ExpHandler = expHandler;
        heroDatas = DataManager.Save.User.HeroSaves.Values.OrderBy(save => save.Type).ToDictionary(save => save.Type, save => new HeroStatData(save));
        RefreshStatHeroes();
    }

    /// <summary>The stats of the current hero, equipment included.</summary>
    public PlayerStat Stats { get; }

    public EHero HeroCurrent { get; set; }

    public IEquipmentHandler? EquipmentHandler { get; set; }

    public ExpHandler ExpHandler { get; }

    public IReadOnlyDictionary<EHero, HeroStatData> HeroDatas => heroDatas;

    /// <summary>Updates all sheets and the current stats. Call it when a hero has a new level or star, or a layer has changed.</summary>
    public void RefreshStatHeroes()
    {
        foreach (HeroStatData hero in heroDatas.Values)
        {
            RemoveStatModifierAllHero(hero.ModifierForAllHeroes);
            hero.Apply();
            foreach (IHeroLayer layer in DataManager.Features.HeroLayers)
                layer.Apply(hero.HeroStat);
            AddModifierForAllHero(hero.ModifierForAllHeroes);
        }

        ApplyStatModifierAffectToAllHeroes();
        Init(HeroCurrent);
        Stats.GetStat(StatKey.Dmg)?.InvokeListeners();
        Stats.GetStat(StatKey.Hp)?.InvokeListeners();
    }

    /// <summary>Switches to the hero that the user section names: the lent one during a trial, otherwise the picked one.</summary>
    public void SwitchToSavedHero()
    {
        HeroCurrent = DataManager.Save.User.HeroCurrent;
        RefreshStatHeroes();
    }

    /// <summary>Replaces the hero's part of the current stats; the equipment's part stays.</summary>
    public void Init(EHero hero) => Stats.ReplaceAllStatBySource(heroDatas[hero].HeroStat, EStatSource.SourceHero);

    /// <summary>Adds modifiers to the list that all heroes share.</summary>
    public void AddModifierForAllHero(IEnumerable<AttributeStatModifier> modifiers) => modifierApplyToAllHero.AddRange(modifiers);

    public void RemoveStatModifierAllHero(IEnumerable<AttributeStatModifier> modifiers)
    {
        foreach (AttributeStatModifier modifier in modifiers)
            modifierApplyToAllHero.Remove(modifier);
    }

    /// <summary>Gives every sheet the shared modifiers as they are now.</summary>
    public void ApplyStatModifierAffectToAllHeroes()
    {
        foreach (HeroStatData hero in heroDatas.Values)
            hero.ApplyStatModifierAllHero(modifierApplyToAllHero);
    }

    /// <summary>Adds a modifier to the current stats and to every hero.</summary>
    public void AddModifier(AttributeStatModifier mod, string source = EStatSource.HeroModifierAll)
    {
        Stats.AddModifier(mod.StatKey, mod.Modifier.Clone(), source);
        foreach (HeroStatData hero in heroDatas.Values)
            hero.HeroStat.AddModifier(mod.StatKey, mod.Modifier.Clone(), source);
    }
}
