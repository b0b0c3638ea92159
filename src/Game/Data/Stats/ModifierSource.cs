namespace Game.Data;

/// <summary>A single number that buffs and passives may change, such as the damage of a skill.</summary>
public sealed class ModifierSource(Stat stat) : IPoolState
{
    public ModifierSource(float value)
        : this(new Stat()) => Stat.BaseValue = value;

    public Stat Stat { get; } = stat;

    /// <summary>Gets the value with its modifiers, sets the base.</summary>
    public float Value
    {
        get => Stat.Value;
        set => Stat.BaseValue = value;
    }

    public void AddModifier(StatModifier modifier) => Stat.AddModifier(modifier);

    public void RemoveModifier(StatModifier modifier) => Stat.RemoveModifier(modifier);

    public bool HasModifier(StatModifier modifier) => Stat.HasModifier(modifier);

    Action IPoolState.CaptureState() => ((IPoolState)Stat).CaptureState();
}
