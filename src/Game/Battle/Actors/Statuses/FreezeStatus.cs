using Game.Data;

namespace Game.Battle;

/// <summary>Changes the stats of its target for a while.</summary>
public abstract class StatStatus : BaseStatus
{
    /// <summary>They are copied: the same list may serve many. Stats that its target lacks do not matter.</summary>
    public void AddFreezeStat(IEnumerable<AttributeStatModifier> modifiers)
    {
        foreach (AttributeStatModifier modifier in modifiers)
            if (Target?.Stats.HasStat(modifier.StatKey) == true)
                Target.Stats.AddModifier(modifier.StatKey, modifier.Modifier.Clone(), this);
    }

    protected override void Release()
    {
        if (Target?.Stats is not { } stats)
            return;

        stats.RemoveModifiersFromSource(this);
        foreach (StatKey key in stats.StatNames)
            stats.GetStat(key)?.InvokeListeners();
    }
}

/// <summary>Cold and slow.</summary>
public sealed class FreezeStatus : StatStatus;

/// <summary>Has eyes for somebody else.</summary>
public sealed class SeduceStatus : StatStatus;
