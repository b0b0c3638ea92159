using Game.Data;
using Game.Modes;

namespace Play;

/// <summary>Plays levels of the resource dungeons.</summary>
public static class EventRuns
{
    /// <summary>
    /// The event levels that end at the enemy level of a boss of the first world, with the levels of hero and gun at which a
    /// new player first beats that boss.
    /// </summary>
    public static IReadOnlyList<(int Level, int Hero, int Gun)> Strengths { get; } = [(1, 5, 4), (2, 10, 10), (3, 19, 10)];

    /// <summary>Starts a level, counted from 1, from the home screen without spending a play.</summary>
    public static void Start(HeadlessGame game, EDungeonEvent type, int level)
    {
        game.GoHome();
        DungeonEventService dungeons = game.Host.Get<DungeonEventService>();
        dungeons.SaveOf(type).CurrentDungeon = level - 1;
        dungeons.PlayTest(type);
        game.Host.RunUntil(static () => HeadlessGame.Battle != null);
    }

    /// <summary>One try of a fresh player with the given strength.</summary>
    public static RunReport Try(EDungeonEvent type, (int Level, int Hero, int Gun) strength, BotProfile profile, ulong seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = seed });
        game.GoHome();
        HeadlessGame.SetHeroLevel(strength.Hero);
        EquipmentSave gun = DataManager.Save.Inventory.Saves.Single(static item => item.IsEquiped);
        while (gun.Level < strength.Gun)
            gun.LevelUp();
        DataManager.Save.General.SetFirstPickBuff();
        game.Host.Get<PlayerContext>().Initialize();

        Start(game, type, strength.Level);
        return game.Play(new Bot(profile, seed));
    }
}
