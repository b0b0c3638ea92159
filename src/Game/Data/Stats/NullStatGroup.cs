/*
 * Stands in for a holder without stats, so that code written against IStatGroup runs without a
 * special case. It has no fields, so no call influences a later one: HasStat stays false even
 * after AddStat or SetBaseValue.
 */
namespace Game.Data;

/// <summary>The empty stat group: everything reads as 0 and every change is ignored.</summary>
public sealed class NullStatGroup : IStatGroup
{
    public IEnumerable<StatKey> StatNames => [];

    public IEnumerable<StatModifier> GetModifiers(StatKey key) => [];

    public void AddStat(StatKey key, float baseValue, float min, float max)
    {
    }

    /// <summary>
    /// The listener is not stored and so is never called.
    /// </summary>
    public void AddListener(StatKey key, Action<float> listener)
    {
    }

    public void RemoveListener(StatKey key, Action<float> listener)
    {
    }

    /// <summary>
    /// Returns the group itself, so that chained calls go on working.
    /// </summary>
    public IStatGroup SetBaseValue(StatKey key, float value) => this;

    public IStatGroup SetMinValue(StatKey key, float min) => this;

    public IStatGroup SetMaxValue(StatKey key, float max) => this;

    /// <summary>
    /// The caller's default is ignored here and in the two methods below: GetValue(key, 5) gives 0,
    /// not 5.
    /// </summary>
    public float GetBaseValue(StatKey key, float defaultValue = 0) => 0;

    public float GetValue(StatKey key, float defaultValue = 0) => 0;

    public float GetLastValue(StatKey key, float defaultValue = 0) => 0;

    public float GetMinConstraint(StatKey key) => 0;

    public float GetMaxConstraint(StatKey key) => 0;

    public void AddModifier(StatKey key, StatModifier modifier, object? source)
    {
    }

    public void RemoveModifier(StatKey key, StatModifier modifier)
    {
    }

    public void RemoveModifiersFromSource(object source)
    {
    }

    public void ClearAllModifiers()
    {
    }

    public bool HasStat(StatKey key) => false;

    public bool HasModifier(StatKey key, StatModifier modifier) => false;

    /// <summary>
    /// Null even in this group, so the result still needs a check.
    /// </summary>
    public Stat? GetStat(StatKey key) => null;

    /// <summary>
    /// Builds a new dictionary per call, so no two callers share one.
    /// </summary>
    public IReadOnlyDictionary<StatKey, Stat> GetAllStat() => new Dictionary<StatKey, Stat>();

    public void RemoveStat(StatKey key)
    {
    }

    public void RemoveAllStats()
    {
    }

    public void CalculateStats()
    {
    }

    public void Copy(IStatGroup refer, float percentage)
    {
    }

    public void ReplaceAllStatBySource(IStatGroup refer, IEnumerable<object> sources)
    {
    }
}
