namespace Game.Data;

/// <summary>The sources of a hero's own modifiers. Equipment and battle effects use other sources.</summary>
public static class EStatSource
{
    public const string Hero = nameof(Hero);
    public const string HeroLevelModifier = nameof(HeroLevelModifier);
    public const string HeroModifierAll = nameof(HeroModifierAll);
    public const string SkillTree = nameof(SkillTree);
    public const string Talent = nameof(Talent);
    public const string TechSkillTalent = nameof(TechSkillTalent);

    public static IReadOnlyList<string> SourceHero { get; } =
        [Hero, HeroLevelModifier, HeroModifierAll, SkillTree, Talent, TechSkillTalent];
}
