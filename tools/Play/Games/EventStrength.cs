using Game.Data;

namespace Play;

/// <summary>A player who has just beaten the campaign's enemies of the level at which an event level ends.</summary>
/// <param name="Level">The event level, counted from 1.</param>
/// <param name="Apply">Turns a fresh save into that player's.</param>
public sealed record EventStrength(int Level, Action<Host> Apply)
{
    /// <summary>The three bosses of the first world, then the ends of three later worlds.</summary>
    public static IReadOnlyList<EventStrength> Samples { get; } =
        [InFirstWorld(1, hero: 5, gun: 4), InFirstWorld(2, hero: 10, gun: 10), InFirstWorld(3, hero: 19, gun: 10), AfterWorld(3), AfterWorld(6), AfterWorld(10)];

    /// <summary>World n ends at enemy level 20 n + 10.</summary>
    private static EventStrength AfterWorld(int world) => new(2 * world + 1, host => PreparedSave.Apply(host, world));

    public static EventStrength InFirstWorld(int level, int hero, int gun) => new(level, host =>
    {
        HeadlessGame.SetHeroLevel(hero);
        EquipmentSave worn = DataManager.Save.Inventory.Saves.Single(static item => item.IsEquipped);
        while (worn.Level < gun)
            worn.LevelUp();
        host.Get<PlayerContext>().InitializePlayerData();
    });
}
