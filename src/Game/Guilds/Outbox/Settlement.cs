using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>How a command of the outbox has ended.</summary>
/// <param name="Loot">What the player got, for a pop-up to show: from the store or credited here. A refund is not listed.</param>
public sealed record Settlement(DurableCommand Command, Answer Answer, List<LootParams> Loot);
