/*
 * Describes a field by its prize, its weight and whether it is the special one. Id is also its
 * place on the disc, counted counter-clockwise from the top.
 */
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>One field of the wheel.</summary>
public sealed class LuckyWheelEntity : IWeightable
{
    public int Id { get; init; }

    public LootParams Reward { get; init; } = new();

    public float Ratio { get; init; }

    [Within(0, 1)]
    public int Special { get; init; }

    public bool IsSpecial => Special == 1;

    public float Weight => Ratio;
}
