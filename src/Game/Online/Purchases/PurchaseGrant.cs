using Game.Data;

namespace Game.Online;

/// <summary>One line of <see cref="PurchaseGrants"/>. Both functions take the context that was fixed at the click.</summary>
public sealed record PurchaseGrant(Func<string, bool> CanBuy, Func<string, IReadOnlyList<LootParams>> Grant);
