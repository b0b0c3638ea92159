namespace Game.Data;

/// <summary>The heroes to whom choices never offer a card, because it would do nothing or harm. One matching entry is enough.</summary>
public sealed class HeroExceptionBuffEntity
{
    public EBuff Buff { get; init; }

    /// <summary>Heroes whose own passive does the same.</summary>
    public List<EHero> Hero { get; init; } = [];

    [RefersTo<EquipmentTable>]
    public List<string> Gun { get; init; } = [];

    public List<GameMode> Mode { get; init; } = [];

    /// <summary>What the card builds on.</summary>
    public List<ECardNeed> Needs { get; init; } = [];

    public bool Excludes(CardUser hero) =>
        Hero.Contains(hero.Hero) || Gun.Contains(hero.Gun) || Mode.Contains(hero.Mode) || Needs.Exists(hero.Lacks.Contains);
}
