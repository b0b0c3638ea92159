using Game.Core;

namespace Game.Data;

/// <summary>Changes one stat of the wearer.</summary>
public sealed class StatAffix : BaseAffix
{
    public StatAffix(StatKey stat, StatModifier modifier)
    {
        StatName = stat;
        Modifier = modifier;
        DescriptionKey = $"Base_{stat}_{modifier.Type}";
    }

    public StatAffix(AttributeStatModifier modifier)
        : this(modifier.StatKey, modifier.Modifier)
    {
    }

    public StatKey StatName { get; }

    public StatModifier Modifier { get; }

    public float Value => Modifier.Value;

    /// <summary>The wearer's stats; null while the item is not worn.</summary>
    public IStatGroup? Stats { get; private set; }

    public override string GetDescription() => GetDescriptionParams(Modifier.Value);

    public string GetDescriptionParams(params object[] values) => LocalizeText.GetLocalize($"Affix/{DescriptionKey}", values);

    /// <summary>The wearer's stat follows at once.</summary>
    public void ChangeModifier(float value) => Modifier.Value = value;

    /// <summary>A stat that the wearer lacks, such as the speed of a gun's bullets, stays with the item.</summary>
    public override void OnEquip(IStatGroup stats)
    {
        if (!stats.HasStat(StatName))
            return;

        Stats = stats;
        stats.AddModifier(StatName, Modifier, this);
    }

    public override void OnUnEquip()
    {
        Stats?.RemoveModifier(StatName, Modifier);
        Stats = null;
    }

    public override void OnAddToItem(EquippableItem item) => Stats?.AddModifier(StatName, Modifier, item);

    public override void OnRemoveFromItem(EquippableItem item) => Stats?.RemoveModifier(StatName, Modifier);
}
