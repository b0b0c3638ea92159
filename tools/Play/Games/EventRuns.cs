using Game.Data;
using Game.Modes;

namespace Play;

/// <summary>Plays levels of the resource dungeons.</summary>
public static class EventRuns
{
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
    public static RunReport Try(EDungeonEvent type, EventStrength strength, BotProfile profile, ulong seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = seed });
        game.GoHome();
        strength.Apply(game.Host);
        Start(game, type, strength.Level);
        return game.Play(new Bot(profile, seed));
    }
}
