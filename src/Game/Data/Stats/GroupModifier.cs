namespace Game.Data;

/// <summary>The stat changes of one buff level, one for each stat.</summary>
public sealed class GroupModifier
{
    private readonly OrderedDictionary<StatKey, StatModifier> modifiers = [];

    /// <summary>Adds a modifier; of several for one stat the first counts.</summary>
    public void AddModifier(StatKey key, StatModifier modifier) => modifiers.TryAdd(key, modifier);

    public bool HasStat(StatKey key) => modifiers.ContainsKey(key);

    public StatModifier GetModifier(StatKey key) => modifiers[key];

    public OrderedDictionary<StatKey, StatModifier> GetAllModifier() => modifiers;

    public void RemoveAllMod() => modifiers.Clear();
}
