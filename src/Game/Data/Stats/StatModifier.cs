using Game.Core;

namespace Game.Data;

/// <summary>One change of a stat, with the source by which it can be removed.</summary>
public sealed class StatModifier
{
    private float value;

    public StatModifier()
    {
    }

    public StatModifier(EStatMod type, float value, object? source = null)
    {
        Type = type;
        this.value = value;
        Source = source;
    }

    public EStatMod Type { get; }

    /// <summary>Setting it changes the stat that the modifier was last added to, without notifying the stat's listeners.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = value;
            RecalculateValueAction?.Invoke();
        }
    }

    public object? Source { get; set; }

    public Action? RecalculateValueAction { get; set; }

    public StatModifier Clone() => new(Type, value, Source);

    /// <summary>Writes the stored number: ten per cent reads "+ 0.1%".</summary>
    public override string ToString()
    {
        string sign = Type is EStatMod.PercentMul or EStatMod.FlatMul ? "x " : "+ ";
        string unit = Type is EStatMod.Flat or EStatMod.FlatMul ? "" : "%";
        return sign + value.ToString(Formats.Shown) + unit;
    }

    public string ToString(string format) => "+" + value.ToString(format, Formats.Shown);
}
