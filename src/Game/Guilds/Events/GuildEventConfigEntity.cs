using Game.Data;

namespace Game.Guilds;

/// <summary>One guild event.</summary>
public sealed class GuildEventConfigEntity
{
    [Needs(ContentKind.Text, "Guild/Title_GuildEvent_{0}")]
    [Needs(ContentKind.Text, "Guild/Title_GuildEvent_Desc_{0}")]
    [Needs(ContentKind.Sprite, "guild-events/view.{0}")]
    public int Id { get; init; }

    /// <summary>The elements of the heroes that deal extra damage to the event's boss. The event's card suggests the first.</summary>
    [Column("Counter")]
    public List<EHeroElement> HeroCounter { get; init; } = [];

    /// <summary>The number of plays with a borrowed hero per day.</summary>
    [Within(1)]
    public int Attempt { get; init; }

    [RefersTo<GuildEventDungeonTable>]
    public int DungeonId { get; init; }

    public bool IsCounter(EHero hero) => DataManager.Base.Hero.Get(hero) is { } row && HeroCounter.Contains(row.Element);
}
