using Game.Battle;
using Game.Data;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The look of the resource dungeons. Each has a world of its own, numbered apart from the campaign's.</summary>
public static class EventWorlds
{
    private const int FirstWorld = 101;

    private static readonly string[] SkyNames = ["treasury", "archive", "quarry"];

    /// <summary>The world depends on the event, not on its level.</summary>
    public static GameModeData ModeData { get; } = new(GameMode.DungeonEvent)
    {
        WorldOf = static _ => WorldOf(DataManager.Save.Get<DungeonEventSessionSave>().Type),
        WorldColor = static world => Skies.Find(SkyNames[world - FirstWorld])!.Middle,
    };

    /// <summary>The number under which an event's tiles, props and maps are filed.</summary>
    public static int WorldOf(EDungeonEvent type) => FirstWorld + (int)type;
}
