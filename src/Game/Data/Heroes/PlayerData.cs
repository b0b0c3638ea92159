namespace Game.Data;

/// <summary>The player as the running game knows him: a sheet for each hero, the stats of the present one, his level.</summary>
public sealed class PlayerData
{
    private readonly Dictionary<EHero, HeroStatData> heroDatas;

    public PlayerData(PlayerStat stats, EHero currentHero, IEquipmentHandler? equipmentHandler, ExpHandler expHandler)
    {
        Stats = stats;
        HeroCurrent = currentHero;
        EquipmentHandler = equipmentHandler;
        ExpHandler = expHandler;
        heroDatas = DataManager.Save.User.HeroSaves.Values.OrderBy(save => save.Type).ToDictionary(save => save.Type, save => new HeroStatData(save));
        RefreshStatHeroes();
    }

    /// <summary>What the present hero can do with all that he wears.</summary>
    public PlayerStat Stats { get; }

    public EHero HeroCurrent { get; set; }

    public IEquipmentHandler? EquipmentHandler { get; set; }

    public ExpHandler ExpHandler { get; }

    public IReadOnlyDictionary<EHero, HeroStatData> HeroDatas => heroDatas;

    /// <summary>A hero has a new level or star, or a layer has grown: all sheets and the present stats take it over at once.</summary>
    public void RefreshStatHeroes()
    {
        foreach (HeroStatData hero in heroDatas.Values)
        {
            hero.Apply();
            foreach (IHeroLayer layer in DataManager.Features.HeroLayers)
                layer.Apply(hero.HeroStat);
        }

        AttributeStatModifier[] shared = [.. heroDatas.Values.SelectMany(hero => hero.ForAllHeroes)];
        foreach (HeroStatData hero in heroDatas.Values)
            hero.ApplyStatModifierAllHero(shared);

        Init(HeroCurrent);
        Stats.GetStat(StatKey.Dmg)?.InvokeListeners();
        Stats.GetStat(StatKey.Hp)?.InvokeListeners();
    }

    /// <summary>Takes over the hero that the user section names: the lent one during a trial, otherwise the picked one.</summary>
    public void FollowUser()
    {
        HeroCurrent = DataManager.Save.User.HeroCurrent;
        RefreshStatHeroes();
    }

    /// <summary>The present stats take over a hero's layers; what is worn stays.</summary>
    public void Init(EHero hero) => Stats.ReplaceAllStatBySource(heroDatas[hero].HeroStat, EStatSource.SourceHero);

    /// <summary>Adds one layer to the player and to every hero.</summary>
    public void AddModifier(AttributeStatModifier modifier, string source = EStatSource.HeroModifierAll)
    {
        Stats.AddModifier(modifier.StatKey, modifier.Modifier.Clone(), source);
        foreach (HeroStatData hero in heroDatas.Values)
            hero.HeroStat.AddModifier(modifier.StatKey, modifier.Modifier.Clone(), source);
    }
}
