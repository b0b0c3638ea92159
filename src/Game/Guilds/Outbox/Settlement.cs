using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>How a command of the outbox has ended.</summary>
/// <param name="Loot">What the player got, for a pop-up to show: from the store or credited here. A refund is not listed.</param>
/// <param name="Refund">What the player has got back for a refused command.</param>
/// <param name="IsLate">Its caller no longer waits for the answer, so nobody else tells the player about a refusal.</param>
public sealed record Settlement(DurableCommand Command, Answer Answer, List<LootParams> Loot, ResourceData? Refund = null, bool IsLate = false);
