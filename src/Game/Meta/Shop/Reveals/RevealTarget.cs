using Game.Data;

namespace Game.Meta;

/// <summary>A find, and the pictures that fly past before a strip stops on it.</summary>
public sealed record RevealTarget(LootParams Loot, IReadOnlyList<Sprite> Strip);
