namespace Game.Data;

/// <summary>The stat changes of one level of a card.</summary>
public sealed class BuffLevel(IReadOnlyList<AttributeStatModifier> modifiers)
{
    public IReadOnlyList<AttributeStatModifier> Modifiers { get; } = modifiers;

    public int Count => Modifiers.Count;

    /// <summary>Adds copies of the modifiers for all stats that the group lacks. The level itself is shared by all battles.</summary>
    public void Add(GroupModifier group)
    {
        foreach (AttributeStatModifier change in Modifiers)
            group.AddModifier(change.StatKey, change.Modifier.Clone());
    }
}
