using Game.Data;

namespace Game.Meta;

/// <summary>The result of one press, which is paid and credited already.</summary>
/// <param name="Fields">Where each turn ends, in order.</param>
/// <param name="Loot">What was credited for all of them.</param>
public sealed record WheelSpin(IReadOnlyList<LuckyWheelEntity> Fields, List<LootParams> Loot);
