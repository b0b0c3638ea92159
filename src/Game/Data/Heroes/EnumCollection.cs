namespace Game.Data;

/// <summary>Lists of enumeration members without <c>None</c>.</summary>
public static class EnumCollection
{
    public static readonly IReadOnlyList<EHero> AllHeroes = [.. Enum.GetValues<EHero>().Where(hero => hero != EHero.None).Order()];
}
