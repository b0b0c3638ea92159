namespace Game.Data;

/// <summary>The stat changes of one level of a card.</summary>
public sealed class BuffLevel(IReadOnlyList<AttributeStatModifier> modifiers)
{
    public IReadOnlyList<AttributeStatModifier> Modifiers { get; } = modifiers;

    public int Count => Modifiers.Count;

    /// <summary>Gives the group modifiers of its own, one for each stat that it lacks: the level is shared by all battles.</summary>
    public void Add(GroupModifier group)
    {
        foreach (AttributeStatModifier change in Modifiers)
            group.AddModifier(change.StatKey, change.Modifier.Clone());
    }
}
