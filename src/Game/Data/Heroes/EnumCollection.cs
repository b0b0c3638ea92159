namespace Game.Data;

/// <summary>Enumerations without the members that stand for nothing.</summary>
public static class EnumCollection
{
    public static readonly IReadOnlyList<EHero> AllHeroes = [.. Enum.GetValues<EHero>().Where(hero => hero != EHero.None).Order()];
}
