namespace Game.Data;

/// <summary>The hero for whom cards are drawn, with all that decides which of them are of use.</summary>
/// <param name="Gun">The id of the gun; empty if it is unknown.</param>
public sealed record CardUser(EHero Hero, string Gun = "", GameMode Mode = GameMode.Normal)
{
    public IReadOnlyList<ECardNeed> Lacks { get; init; } = [];

    /// <summary>A hero of whom nothing else is known.</summary>
    public static implicit operator CardUser(EHero hero) => new(hero);

    /// <param name="isHealed">Whether the hero has a source of <see cref="ECardNeed.Healing"/>.</param>
    public static CardUser Of(EHero hero, IEquipmentHandler? worn, IStatGroup stats, GameMode mode, bool isHealed) =>
        new(hero, worn?.GetEquipment(EEquipment.MainWeapon)?.Id ?? "", mode)
        {
            Lacks =
            [
                .. worn?.HasEquipmentType(EEquipment.Drone) == true ? [] : new[] { ECardNeed.Drone },
                .. isHealed ? [] : new[] { ECardNeed.Healing },
                .. stats.GetValue(StatKey.CritDmg) < PlayerStat.MostCritDmg ? [] : new[] { ECardNeed.CritDmg },
            ],
        };
}
