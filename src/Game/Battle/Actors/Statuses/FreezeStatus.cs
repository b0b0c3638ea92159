using Game.Data;

namespace Game.Battle;

/// <summary>Changes the stats of its target for a while.</summary>
public abstract class StatStatus : BaseStatus
{
    /// <summary>Applies copies of the modifiers to the target. Stats that the target lacks are skipped.</summary>
    public void AddFreezeStat(IEnumerable<AttributeStatModifier> modifiers)
    {
        foreach (AttributeStatModifier modifier in modifiers)
            if (Target?.Stats.HasStat(modifier.StatKey) == true)
                Target.Stats.AddModifier(modifier.StatKey, modifier.Modifier.Clone(), this);
    }

    protected override void Release() => Target?.Stats.EndModifiersOf(this);
}

/// <summary>Slows its target down.</summary>
public sealed class FreezeStatus : StatStatus;

/// <summary>Distracts its target: the same stat changes with another effect.</summary>
public sealed class SeduceStatus : StatStatus;
