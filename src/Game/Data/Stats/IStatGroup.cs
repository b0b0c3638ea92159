namespace Game.Data;

/// <summary>
/// All named stats of one holder. A holder without stats has a <see cref="NullStatGroup"/>, so callers need no null checks.
/// </summary>
public interface IStatGroup
{
    IEnumerable<StatKey> StatNames { get; }

    IEnumerable<StatModifier> GetModifiers(StatKey key);

    void AddStat(StatKey key, float baseValue, float min, float max);

    void AddListener(StatKey key, Action<float> listener);

    void RemoveListener(StatKey key, Action<float> listener);

    /// <summary>Adds the stat if the group has none of that key.</summary>
    IStatGroup SetBaseValue(StatKey key, float value);

    IStatGroup SetMinValue(StatKey key, float min);

    IStatGroup SetMaxValue(StatKey key, float max);

    float GetBaseValue(StatKey key, float defaultValue = 0);

    float GetValue(StatKey key, float defaultValue = 0);

    float GetLastValue(StatKey key, float defaultValue = 0);

    float GetMinConstraint(StatKey key);

    float GetMaxConstraint(StatKey key);

    /// <summary>Adds a modifier and sets its source, also if it had another one.</summary>
    void AddModifier(StatKey key, StatModifier modifier, object? source);

    void RemoveModifier(StatKey key, StatModifier modifier);

    void RemoveModifiersFromSource(object source);

    void ClearAllModifiers();

    bool HasStat(StatKey key);

    bool HasModifier(StatKey key, StatModifier modifier);

    Stat? GetStat(StatKey key);

    IReadOnlyDictionary<StatKey, Stat> GetAllStat();

    void RemoveStat(StatKey key);

    void RemoveAllStats();

    void CalculateStats();

    /// <summary>Copies all stats and modifiers of another group. The bases of stats that exist here already are scaled.</summary>
    void Copy(IStatGroup refer, float percentage);

    /// <summary>Replaces all modifiers of these sources by those of another group. Other modifiers stay.</summary>
    void ReplaceAllStatBySource(IStatGroup refer, IEnumerable<object> sources);
}
