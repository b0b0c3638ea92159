/*
 * Keeps stats by key and passes calls on to them, so that callers need not check whether a stat
 * exists. For a missing key, reads return a default and most changes do nothing, but SetBaseValue
 * creates the stat. Copy and ReplaceAllStatBySource take over bases and modifiers from another
 * group; both use TakeBase first, so that the stats exist before modifiers are added to them.
 */
namespace Game.Data;

/// <summary>The stats of an actor, a hero or the player, in the order in which they were added.</summary>
public class StatGroup : IStatGroup
{
    private readonly OrderedDictionary<StatKey, Stat> attrDict = [];

    public IEnumerable<StatKey> StatNames => attrDict.Keys;

    public IEnumerable<StatModifier> GetModifiers(StatKey key) => GetStat(key)?.AttributeModifiers ?? [];

    /// <summary>
    /// A duplicate is logged, and the existing stat keeps its base, bounds and modifiers.
    /// </summary>
    public void AddStat(StatKey key, float baseValue, float min, float max)
    {
        if (CreateStat(key, baseValue, min, max) == null)
            Logger.LogError($"Duplicated attribute {key}");
    }

    /// <summary>Returns null if the group has the stat already.</summary>
    public Stat? CreateStat(StatKey key, float baseValue, float min, float max)
    {
        if (HasStat(key))
            return null;

        // The base is clamped to the default bounds first, and each accepted bound recalculates.
        // Base -5 with min -10 reads 0 here and -5 after the next line.
        Stat stat = new() { BaseValue = baseValue };
        stat.SetConstraintMin(min);
        stat.SetConstraintMax(max);
        attrDict.Add(key, stat);
        return stat;
    }

    public void AddListener(StatKey key, Action<float> listener) => GetStat(key)?.AddListener(listener);

    public void RemoveListener(StatKey key, Action<float> listener) => GetStat(key)?.RemoveListener(listener);

    public IStatGroup SetBaseValue(StatKey key, float value)
    {
        // A stat created here has the default bounds, 0 and float.MaxValue. In a chain of calls
        // this one must precede SetMinValue and SetMaxValue, which skip a missing stat.
        if (GetStat(key) is { } stat)
            stat.BaseValue = value;
        else
            attrDict.Add(key, new Stat(value));
        return this;
    }

    public IStatGroup SetMinValue(StatKey key, float min)
    {
        GetStat(key)?.SetConstraintMin(min);
        return this;
    }

    public IStatGroup SetMaxValue(StatKey key, float max)
    {
        GetStat(key)?.SetConstraintMax(max);
        return this;
    }

    public float GetBaseValue(StatKey key, float defaultValue = 0) => GetStat(key)?.BaseValue ?? defaultValue;

    public float GetValue(StatKey key, float defaultValue = 0) => GetStat(key)?.Value ?? defaultValue;

    public float GetLastValue(StatKey key, float defaultValue = 0) => GetStat(key)?.LastValue ?? defaultValue;

    public float GetMinConstraint(StatKey key) => GetStat(key)?.ConstraintMin ?? 0;

    public float GetMaxConstraint(StatKey key) => GetStat(key)?.ConstraintMax ?? float.MaxValue;

    public void AddModifier(StatKey key, StatModifier modifier, object? source)
    {
        if (GetStat(key) is not { } stat)
        {
            Logger.Log($" Attribute key does not exist: {key}");
            return;
        }

        // Replaces any earlier source. It is set before the modifier is added, because adding
        // calls the listeners.
        modifier.Source = source;
        stat.AddModifier(modifier);
    }

    public void RemoveModifier(StatKey key, StatModifier modifier) => GetStat(key)?.RemoveModifier(modifier);

    public void RemoveModifiersFromSource(object source)
    {
        foreach (Stat stat in attrDict.Values)
            stat.RemoveAllModifiersFromSource(source);
    }

    public void ClearAllModifiers()
    {
        foreach (Stat stat in attrDict.Values)
            stat.ClearModifiers();
    }

    public bool HasStat(StatKey key) => attrDict.ContainsKey(key);

    public bool HasModifier(StatKey key, StatModifier modifier) => GetStat(key)?.HasModifier(modifier) ?? false;

    public Stat? GetStat(StatKey key) => attrDict.TryGetValue(key, out Stat? stat) ? stat : null;

    public IReadOnlyDictionary<StatKey, Stat> GetAllStat() => attrDict;

    public void RemoveStat(StatKey key) => attrDict.Remove(key);

    public void RemoveAllStats() => attrDict.Clear();

    public void CalculateStats()
    {
        foreach (Stat stat in attrDict.Values)
            stat.RecalculateValue();
    }

    /// <summary>
    /// Adds to the modifiers that are already here, so a second copy counts them twice. The group
    /// must not be its own refer: adding to a list while it is enumerated throws.
    /// </summary>
    public void Copy(IStatGroup refer, float percentage)
    {
        foreach (StatKey key in refer.StatNames)
        {
            TakeBase(refer, key, percentage);
            foreach (StatModifier modifier in refer.GetModifiers(key))
                AddModifier(key, modifier, modifier.Source);
        }
    }

    public void ReplaceAllStatBySource(IStatGroup refer, IEnumerable<object> sources)
    {
        // Creates missing stats for the whole of refer, which the lookup by key further down
        // relies on.
        foreach (StatKey key in refer.StatNames)
            TakeBase(refer, key, 1);

        foreach (object source in sources)
        {
            // Clears the source from all stats of this group, including those that refer lacks, so
            // that modifiers added below do not pile up on old ones.
            RemoveModifiersFromSource(source);
            foreach (StatKey key in refer.StatNames)
            {
                foreach (StatModifier modifier in refer.GetModifiers(key))
                    if (source.Equals(modifier.Source))
                        AddModifier(key, modifier, source);
                // Neither the new base nor the removal has called the listeners. This call also
                // reaches stats that only lost modifiers or gained none.
                attrDict[key].InvokeListeners();
            }
        }
    }

    /// <summary>
    /// The percentage scales the base of a stat that exists here: 200 at 0.5 sets 100. A missing
    /// stat is created with the base and bounds of refer.
    /// </summary>
    private void TakeBase(IStatGroup refer, StatKey key, float percentage)
    {
        float baseValue = refer.GetBaseValue(key);
        if (HasStat(key))
            SetBaseValue(key, baseValue * percentage);
        else
            AddStat(key, baseValue, refer.GetMinConstraint(key), refer.GetMaxConstraint(key));
    }
}
