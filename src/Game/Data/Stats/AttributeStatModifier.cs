using System.Globalization;
using Game.Core;

namespace Game.Data;

/// <summary>A modifier and the stat that it changes, as tables write it: "Hp;PercentAdd;0.1", or "Dmg;25" for a plain sum.</summary>
public sealed class AttributeStatModifier
{
    public AttributeStatModifier(StatKey key, StatModifier modifier)
    {
        StatKey = key;
        Modifier = modifier;
    }

    /// <summary>An unknown stat reads as health and an unknown kind as flat; both are reported to the caller.</summary>
    /// <exception cref="FormatException">There is no number.</exception>
    public AttributeStatModifier(string content, float mul, Action<string>? report = null)
    {
        string[] fields = content.Split(';');
        EStatMod kind = EStatMod.Flat;
        if (!EnumText.TryParse(fields[0], out StatKey key))
            report?.Invoke($"\"{fields[0]}\" is no stat; {key} is used");
        if (fields.Length == 3 && !EnumText.TryParse(fields[1], out kind))
            report?.Invoke($"\"{fields[1]}\" is no kind of modifier; {kind} is used");

        string number = fields.Length == 3 ? fields[2] : fields.ElementAtOrDefault(1) ?? "";
        if (!float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out float value))
            throw new FormatException($"\"{content}\" has no number");

        StatKey = key;
        Modifier = new StatModifier(kind, value * mul);
    }

    public StatKey StatKey { get; }

    public StatModifier Modifier { get; }

    public AttributeStatModifier Clone() => new(StatKey, Modifier.Clone());

    /// <summary>The sentence that describes the change to the player.</summary>
    public override string ToString() => LocalizeText.GetLocalize($"Affix/Base_{StatKey}_{Modifier.Type}", Modifier.Value);
}
