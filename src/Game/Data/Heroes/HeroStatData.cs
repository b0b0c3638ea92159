namespace Game.Data;

/// <summary>The stat sheet of one of the player's heroes, as menus show it.</summary>
public sealed class HeroStatData
{
    private readonly HeroEntity row;
    private readonly HeroSave save;

    public HeroStatData(HeroSave save)
    {
        this.save = save;
        row = DataManager.Base.Hero.GetHero(save.Type);
        Apply();
    }

    public EHero HeroType => save.Type;

    public IStatGroup HeroStat { get; } = PlayerStat.Default;

    /// <summary>The milestones of this hero that strengthen every hero.</summary>
    internal IReadOnlyList<AttributeStatModifier> ModifierForAllHeroes { get; private set; } = [];

    /// <summary>Applies the current level and stars. A lent hero has those of the player's best one.</summary>
    internal void Apply()
    {
        UserSave user = DataManager.Save.User;
        HeroSave progress = user.TryHeroCurrent == HeroType ? user.GetHeroCurrent() : save;
        HeroLayers.ApplyLevelAndStar(HeroStat, row, progress.Level, progress.Star);
        ModifierForAllHeroes = [.. HeroLayers.Milestones(row, save.Level, forAll: true)];
    }

    /// <summary>Replaces what all heroes share. The modifiers are copied: each belongs to one stat.</summary>
    internal void ApplyStatModifierAllHero(IEnumerable<AttributeStatModifier> modifiers)
    {
        HeroStat.RemoveModifiersFromSource(EStatSource.HeroModifierAll);
        HeroLayers.AddAll(HeroStat, modifiers.Select(modifier => modifier.Clone()), EStatSource.HeroModifierAll);
        HeroStat.CalculateStats();
    }
}
