using System.Globalization;

namespace Game.Data;

/// <summary>The fields of a loot text. The first names the kind, its parameters count from 1.</summary>
internal readonly struct LootFields(string text, LootReader reader)
{
    public LootReader Reader => reader;

    public bool Has(int index) => text.AsSpan().Count(';') >= index;

    public ReadOnlySpan<char> Text(int index)
    {
        int start = 0;
        for (int i = 0; i < index; i++)
        {
            int end = text.IndexOf(';', start);
            if (end < 0)
                throw new FormatException($"\"{text}\" has no field {index}");
            start = end + 1;
        }

        int next = text.IndexOf(';', start);
        return next < 0 ? text.AsSpan(start) : text.AsSpan(start, next - start);
    }

    /// <summary>An unknown name reads as the member of value 0.</summary>
    public T Member<T>(int index)
        where T : struct, Enum
    {
        if (!EnumText.TryParse(Text(index), out T member))
            reader.Report($"\"{Text(index)}\" in \"{text}\" is no {typeof(T).Name}; {member} is used");
        return member;
    }

    public double Number(int index) =>
        double.TryParse(Text(index), NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number)
            ? number
            : throw new FormatException($"\"{Text(index)}\" in \"{text}\" is no number");

    public long Integer(int index) => long.TryParse(Text(index), CultureInfo.InvariantCulture, out long number)
        ? number
        : throw new FormatException($"\"{Text(index)}\" in \"{text}\" is no whole number");

    /// <summary>0 if the field is not a number.</summary>
    public float NumberOrZero(int index)
    {
        if (float.TryParse(Text(index), CultureInfo.InvariantCulture, out float number) && float.IsFinite(number))
            return number;

        reader.Report($"\"{Text(index)}\" in \"{text}\" is no number; 0 is used");
        return 0;
    }

    /// <summary>0 if the field is not a whole number.</summary>
    public int IntegerOrZero(int index)
    {
        if (!int.TryParse(Text(index), CultureInfo.InvariantCulture, out int number))
            reader.Report($"\"{Text(index)}\" in \"{text}\" is no whole number; 0 is used");
        return number;
    }

    /// <summary>An amount; if there is a next field, a random one between the two, both included.</summary>
    public double Amount(int index)
    {
        double min = Number(index);
        if (!Has(index + 1))
            return min;

        long span = Integer(index + 1) - (long)min;
        return (long)min + reader.Draw(0, (int)Math.Clamp(span + 1, 0, int.MaxValue));
    }
}
