using Game.Battle;
using Game.Data;
using Game.Guilds;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The look of the guild events. Each has a world of its own, numbered apart from the campaign's.</summary>
public static class GuildEventWorlds
{
    private const int FirstWorld = 121;

    private static readonly string[] SkyNames = ["cistern", "grove", "scrapyard"];

    public static GameModeData ModeData { get; } = new(GameMode.GuildEvent)
    {
        WorldOf = static dungeon => FirstWorld + dungeon,
        WorldColor = static world => Skies.Find(SkyNames[world - FirstWorld])!.Middle,
    };

    /// <summary>Loads the pictures of an event's world and enemies, so that none is loaded during a fight.</summary>
    public static void LoadPictures(int dungeon)
    {
        if (DataManager.Base.Guild.Dungeon.Get(dungeon) is not { } stages)
            return;

        Sprites.Load($"world{ModeData.WorldOf(dungeon)}");
        EnemyPictures.Load(stages);
    }
}
