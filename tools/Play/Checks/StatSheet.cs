using Game.Battle;
using Game.Data;

namespace Play;

/// <summary>The values of all stats of a hero, without what is gathered while playing.</summary>
public sealed class StatSheet(IStatGroup stats)
{
    private const float Tolerance = 0.0001f;

    private readonly Dictionary<StatKey, float> values = stats.GetAllStat().ToDictionary(static stat => stat.Key, static stat => Lasting(stat.Value));

    /// <summary>One line for each stat in which the other sheet differs.</summary>
    public IEnumerable<string> Differences(StatSheet other) => values
        .Where(stat => MathF.Abs(stat.Value - other.values[stat.Key]) > Tolerance * MathF.Max(MathF.Abs(stat.Value), 1))
        .Select(stat => $"{stat.Key} {stat.Value} against {other.values[stat.Key]}");

    private static float Lasting(Stat stat)
    {
        Stat lasting = new(stat.BaseValue, stat.ConstraintMin, stat.ConstraintMax);

        foreach (StatModifier modifier in stat.AttributeModifiers.Where(static modifier => !IsGathered(modifier)))
            lasting.AddModifier(modifier.Clone());

        return lasting.Value;
    }

    private static bool IsGathered(StatModifier modifier) =>
        modifier.Source is GrowUpBuff or HeroicSpiritBuff or StatueBuff or BunkerPassive;
}
