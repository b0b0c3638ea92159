using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Battle;

/// <summary>The analytics data of one battle, sent when it ends.</summary>
public sealed class BattleSession
{
    [JsonPropertyName("dungeon")]
    public int Dungeon { get; set; }

    [JsonPropertyName("stage")]
    public int Stage { get; set; }

    [JsonPropertyName("mode")]
    public string Mode { get; set; } = "";

    /// <summary>The cards in the order in which they were picked.</summary>
    [JsonPropertyName("skill_id")]
    public List<string> SkillId { get; } = [];

    [JsonPropertyName("reroll")]
    public string? Reroll { get; set; }

    public static string NameOf(GameMode mode, EDungeonEvent dungeonEvent) => (mode, dungeonEvent) switch
    {
        (GameMode.Normal, _) => "campaign",
        (GameMode.Tower, _) => "tower",
        (GameMode.GuildEvent, _) => "guild",
        (GameMode.DungeonEvent, EDungeonEvent.Gold) => "gold_event",
        (GameMode.DungeonEvent, EDungeonEvent.Scroll) => "scroll_event",
        (GameMode.DungeonEvent, EDungeonEvent.Stone) => "stone_event",
        _ => "Normal",
    };

    public override string ToString() => JsonSerializer.Serialize(this);
}
