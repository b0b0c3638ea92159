using Game.Data;

namespace Game.Guilds;

/// <summary>An item of the guild shop, which can be bought any number of times.</summary>
public sealed class GuildActivityShopEntity
{
    public int Id { get; init; }

    public LootParams Item { get; init; } = new();

    public ResourceData Cost { get; init; } = new();

    /// <summary>The shelf: "VIP" or "NORMAL".</summary>
    public string Tag { get; init; } = "";
}
