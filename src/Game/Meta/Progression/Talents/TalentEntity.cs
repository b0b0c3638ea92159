using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>One talent: a modifier that grows with each level.</summary>
public sealed class TalentEntity : IWeightable, IWeightSecondTable
{
    /// <summary>Also the talent's place in the book.</summary>
    public int Id { get; init; }

    public ERarity Quality { get; init; }

    [Column("StatName")]
    [Needs(ContentKind.Text, "Talent/{0}")]
    [Needs(ContentKind.Sprite, "Talent/{0}")]
    public StatKey StatKey { get; init; }

    public EStatMod ModifyType { get; init; }

    /// <summary>The gain of one level.</summary>
    [Within(0.0001)]
    public float ModifyValue { get; init; }

    [Within(1)]
    public int MaxLevel { get; init; }

    /// <summary>The chance on a board that was just paid for.</summary>
    public float Weight { get; init; }

    /// <summary>The number pattern of the shown value.</summary>
    public string Format { get; init; } = "";

    /// <summary>The chance in a reroll.</summary>
    [Column("WeightSecond")]
    public float Weight2 { get; init; }

    public AttributeStatModifier GetAttribute(int level) => new(StatKey, new StatModifier(ModifyType, ModifyValue * level, EStatSource.Talent));

    /// <summary>The value at a level as the player reads it, such as "+1.2%".</summary>
    public string GetValueText(int level) => GetAttribute(level).Modifier.ToString(Format);
}
