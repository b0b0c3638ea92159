/*
 * Takes a snapshot of a player's strength and progress and prints it as one line of text. Of reads
 * the global save in DataManager as well as services of the given host, so both must belong to the
 * same player. The values are gathered once and do not follow later play, and ToString uses only
 * these.
 */
using Game.Data;
using Game.Meta;
using Game.Modes;

namespace Play;

/// <summary>What a player has reached and owns at one moment.</summary>
/// <param name="Health">Of the hero with all worn items.</param>
/// <param name="Heroes">How many are unlocked.</param>
/// <param name="Layers">What tree, talents and technology add.</param>
public sealed record Holdings(double Health, double Damage, int HeroLevel, int Stars, int Heroes, IReadOnlyList<WornItem> Gear, LayerBonus Layers, int TowerFloor, int MineDepth)
{
    public static Holdings Of(Host host)
    {
        PlayerStat stats = host.Get<PlayerContext>().PlayerData.Stats;
        UserSave user = DataManager.Save.User;
        HeroSave hero = user.HeroSaves[user.Hero];
        // The arguments are positional and several share a type, so their order must match the
        // record's parameters. Gear is sorted by slot, which keeps the text comparable between
        // snapshots.
        return new Holdings(
            stats.GetValue(StatKey.Hp),
            stats.GetValue(StatKey.Dmg),
            hero.Level,
            hero.Star,
            user.GetHeroesUnlocked().Count(),
            [.. host.Get<LoadoutService>().Worn.Equipments.OrderBy(static item => item.EquipmentType).Select(static item => new WornItem(item.EquipmentType, item.EquipmentRarity, item.ItemLevel))],
            LayerBonus.Of(host),
            host.Get<TowerService>().PassedCount,
            host.Get<DigService>().Depth);
    }

    /// <summary>
    /// Health and damage are rounded to whole numbers. Bonuses are fractions shown as signed
    /// percentages: 0.25 becomes +25%.
    /// </summary>
    public override string ToString() =>
        MarkdownTable.Text($"{Health:0} health, {Damage:0} damage, account {Layers.AccountLevel}, hero {HeroLevel}, stars {Stars}, heroes {Heroes}, {string.Join(", ", Gear)}, ")
        + MarkdownTable.Text($"tree, talents and technology {Layers.Hp:+0%}/{Layers.Dmg:+0%}, floor {TowerFloor}, {MineDepth} m");
}

public sealed record WornItem(EEquipment Slot, ERarity Rarity, int Level)
{
    /// <summary>
    /// Replaces the record's default text, because Holdings joins its gear through this method.
    /// </summary>
    public override string ToString() => $"{Slot} {Rarity} {Level}";
}
