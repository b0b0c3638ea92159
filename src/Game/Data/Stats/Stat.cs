/*
 * Computes a number from a base, a list of modifiers and two bounds, and keeps the result in
 * Value. Changes to the base, the bounds or the modifier list end in RecalculateValue, which
 * applies the modifiers and then clamps. A modifier reaches the same method through its
 * RecalculateValueAction when its own number is set. Notification is a separate step: adding or
 * removing a single modifier calls the listeners, while changes of the base or the bounds and the
 * bulk removals leave that to InvokeListeners.
 */
namespace Game.Data;

/// <summary>A number with bounds and modifiers. The value is computed on each change, so reading it is cheap.</summary>
public sealed class Stat : IPoolState
{
    /// <summary>
    /// A smaller change leaves LastValue alone, so a recalculation with the same result does not
    /// overwrite it with the current value.
    /// </summary>
    private const float Noticeable = 0.0001f;

    private readonly List<StatModifier> modifiers = [];
    private Action<float>? listeners;
    private Action? recalculate;
    private float baseValue;

    public Stat()
    {
    }

    /// <summary>Until the first change, the value is the base itself, even below the lower bound.</summary>
    public Stat(float baseValue)
    {
        BaseValue = baseValue;
        // The setter above has already clamped to the default bounds, 0 and float.MaxValue. This
        // restores the raw base, so -5 reads as -5 and not as 0 until the next recalculation.
        Value = baseValue;
    }

    public Stat(float baseValue, float min, float max = float.PositiveInfinity)
        : this(baseValue)
    {
        // The lower bound goes first, while the upper one is still float.MaxValue. With min 5 and
        // max 3, the 5 is kept and the 3 is ignored.
        SetConstraintMin(min);
        SetConstraintMax(max);
    }

    public float BaseValue
    {
        get => baseValue;
        set
        {
            baseValue = value;
            RecalculateValue();
        }
    }

    public float ConstraintMin { get; private set; }

    public float ConstraintMax { get; private set; } = float.MaxValue;

    public float Value { get; set; }

    /// <summary>The value before the last change.</summary>
    public float LastValue { get; set; }

    public IReadOnlyList<StatModifier> AttributeModifiers => modifiers;

    /// <summary>Has no effect if the bounds would cross.</summary>
    public void SetConstraintMin(float min)
    {
        if (min > ConstraintMax)
            return;

        ConstraintMin = min;
        RecalculateValue();
    }

    /// <summary>Has no effect if the bounds would cross.</summary>
    public void SetConstraintMax(float max)
    {
        if (max < ConstraintMin)
            return;

        ConstraintMax = max;
        RecalculateValue();
    }

    /// <summary>The listener is called with the current value at once, and after each modifier that is added or removed.</summary>
    public void AddListener(Action<float> listener)
    {
        if (listeners?.GetInvocationList().Contains(listener) == true)
            return;

        listeners += listener;
        listener(Value);
    }

    public void RemoveListener(Action<float> listener) => listeners -= listener;

    public void InvokeListeners() => listeners?.Invoke(Value);

    public StatModifier GetModifier(int index) => modifiers[index];

    public void AddModifier(StatModifier modifier)
    {
        modifier.RecalculateValueAction = recalculate ??= RecalculateValue;
        modifiers.Add(modifier);
        RecalculateValue();
        InvokeListeners();
    }

    public void RemoveModifier(StatModifier modifier)
    {
        // Finds the modifier by reference, so a Clone does not match. If the same object was added
        // twice, one entry stays.
        if (!modifiers.Remove(modifier))
            return;

        RecalculateValue();
        InvokeListeners();
    }

    public bool HasModifier(StatModifier modifier) => modifiers.Contains(modifier);

    public void RemoveAllModifiersFromSource(object source)
    {
        // Moves the kept modifiers to the front in their order, then cuts the tail. Removing A
        // from the sources A, B, A, C moves B to 0 and C to 1, and the last two entries go.
        // Modifiers without a source are kept.
        int kept = 0;
        for (int i = 0; i < modifiers.Count; i++)
            if (modifiers[i].Source?.Equals(source) != true)
                modifiers[kept++] = modifiers[i];

        if (kept == modifiers.Count)
            return;

        modifiers.RemoveRange(kept, modifiers.Count - kept);
        RecalculateValue();
    }

    public void ClearModifiers()
    {
        modifiers.Clear();
        RecalculateValue();
    }

    public void RecalculateValue()
    {
        float value = CalculateFinalValuePOE(baseValue);
        value = value < ConstraintMin ? ConstraintMin : value > ConstraintMax ? ConstraintMax : value;
        if (MathF.Abs(value - Value) > Noticeable)
            LastValue = Value;
        Value = value;
    }

    Action IPoolState.CaptureState()
    {
        StatModifier[] first = [.. modifiers];
        var state = (baseValue, ConstraintMin, ConstraintMax, Value, LastValue, listeners);
        return () =>
        {
            // The captured array is only read, so the action can run repeatedly. It restores which
            // modifiers are in the list, not the numbers inside them. The field baseValue is
            // written instead of the property, so no recalculation touches the restored values.
            modifiers.Clear();
            modifiers.AddRange(first);
            (baseValue, ConstraintMin, ConstraintMax, Value, LastValue, listeners) = state;
        };
    }

    /// <summary>Applies the modifiers to a base, without the bounds.</summary>
    public float CalculateFinalValuePOE(float baseValue)
    {
        // Modifiers of one type are summed, except Percent, whose values are multiplied. Base 100
        // with Flat 20, PercentAdd 0.5 and PercentMul 0.2 and -0.1 gives 120 * 1.5 * 1.2 * 0.9 =
        // 194.4; a Percent of 0.5 then halves it to 97.2.
        float flat = baseValue, percentAdd = 0, more = 0, less = 0, factor = 0, percent = 1;
        for (int i = 0; i < modifiers.Count; i++)
        {
            float value = modifiers[i].Value;
            switch (modifiers[i].Type)
            {
                case EStatMod.Flat:
                    flat += value;
                    break;
                case EStatMod.PercentAdd:
                    percentAdd += value;
                    break;
                case EStatMod.PercentMul when value >= 0:
                    more += value;
                    break;
                case EStatMod.PercentMul:
                    less += value;
                    break;
                case EStatMod.FlatMul:
                    factor += value;
                    break;
                case EStatMod.Percent:
                    percent *= value;
                    break;
            }
        }

        float result = percent * ((1 + less) * ((1 + more) * (flat * (1 + percentAdd))));
        // A sum of 0 also means that there is no FlatMul, so it must not multiply. Values of 2 and
        // 3 multiply by 5, not by 6.
        return factor > 0 ? factor * result : result;
    }
}
