/*
 * Turns the text of a table cell into a typed value. Of picks the parser for a column's type, from
 * a fixed dictionary or, for optional enums and lists of enums, by building a generic method. List
 * parsers hand their text to Each, which splits it and runs the parser for a single entry on each
 * part. A parser signals bad text by returning false or by a FormatException, which Each catches
 * per entry and Column.Read per cell. Column.Clear calls a parser with empty text and a null
 * reader, so a column parser must handle empty text without touching the reader.
 */
using System.Globalization;
using System.Reflection;

namespace Game.Data;

/// <summary>Parses a cell. Returns false for an invalid cell; the value is still assigned.</summary>
internal delegate bool Cell<T>(ReadOnlySpan<char> text, RowReader reader, out T value);

/// <summary>
/// The parsers for all column types. In table files, "|" stands for a line break inside a cell, so it separates the
/// entries of a list.
/// </summary>
internal static class Cell
{
    /// <summary>
    /// The key must be the T of its Cell&lt;T&gt;, because the column casts the delegate to that
    /// type; a mismatch fails only at run time. A new column type needs an entry here.
    /// </summary>
    private static readonly Dictionary<Type, Delegate> kinds = new()
    {
        [typeof(int)] = (Cell<int>)Integer,
        [typeof(long)] = (Cell<long>)Long,
        [typeof(float)] = (Cell<float>)Float,
        [typeof(bool)] = (Cell<bool>)Truth,
        [typeof(string)] = (Cell<string>)Text,
        [typeof(List<string>)] = (Cell<List<string>>)Texts,
        [typeof(List<int>)] = (Cell<List<int>>)Integers,
        [typeof(LootParams)] = (Cell<LootParams>)Loot,
        [typeof(ResourceData)] = (Cell<ResourceData>)Price,
        [typeof(List<LootParams>)] = (Cell<List<LootParams>>)Loots,
        [typeof(List<DropRateData>)] = (Cell<List<DropRateData>>)DropRates,
        [typeof(RequireData)] = (Cell<RequireData>)Requirement,
        [typeof(AttributeStatModifier)] = (Cell<AttributeStatModifier>)Modifier,
        [typeof(List<AttributeStatModifier>)] = (Cell<List<AttributeStatModifier>>)Modifiers,
    };

    /// <summary>The parser for a property's type.</summary>
    public static Delegate Of(Type type)
    {
        // Plain enums are not handled here and end in the exception below; EnumColumn reads those.
        if (kinds.TryGetValue(type, out Delegate? reader))
            return reader;

        (string name, Type? member) = type switch
        {
            _ when Nullable.GetUnderlyingType(type) is { IsEnum: true } inner => (nameof(OptionalMember), inner),
            _ when type.IsGenericType && type.GetGenericArguments()[0].IsEnum => (nameof(Members), type.GetGenericArguments()[0]),
            _ => throw new NotSupportedException($"A table cannot hold a column of {type}"),
        };
        // The lookup finds only private or internal static methods and needs a unique name, so
        // OptionalMember and Members must stay non-public and without overloads. For
        // List<ERarity>, it binds Members<ERarity> as a Cell<List<ERarity>>.
        return typeof(Cell).GetMethod(name, BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(member)
            .CreateDelegate(typeof(Cell<>).MakeGenericType(type));
    }

    /// <summary>
    /// Accepts digits with an optional sign in front. Spaces, separators, "1.0" and empty text are
    /// invalid and give 0.
    /// </summary>
    private static bool Integer(ReadOnlySpan<char> text, RowReader reader, out int value) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);

    private static bool Long(ReadOnlySpan<char> text, RowReader reader, out long value) =>
        long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// Also accepts exponents and surrounding spaces, with a point as the decimal sign in any
    /// system language. The finite check is needed because "NaN" parses, and "1e39" becomes
    /// infinity instead of failing.
    /// </summary>
    private static bool Float(ReadOnlySpan<char> text, RowReader reader, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);

    /// <summary>1 is true; any other number is false.</summary>
    private static bool Truth(ReadOnlySpan<char> text, RowReader reader, out bool value)
    {
        // "0" and "2" are valid and false, while "true" is no number and therefore invalid.
        bool isNumber = Integer(text, reader, out int number);
        value = number == 1;
        return isNumber;
    }

    private static bool Text(ReadOnlySpan<char> text, RowReader reader, out string value)
    {
        value = text.ToString().Replace('|', '\n');
        return true;
    }

    private static bool Texts(ReadOnlySpan<char> text, RowReader reader, out List<string> value)
    {
        Text(text, reader, out string lines);
        value = lines == "" ? [] : FieldSplitByLine.FromString(lines);
        return true;
    }

    private static bool Integers(ReadOnlySpan<char> text, RowReader reader, out List<int> value) =>
        Each(text, reader, Integer, out value);

    private static bool Member<T>(ReadOnlySpan<char> text, RowReader reader, out T value)
        where T : struct, Enum => EnumText.TryParse(text, out value);

    private static bool OptionalMember<T>(ReadOnlySpan<char> text, RowReader reader, out T? value)
        where T : struct, Enum
    {
        bool isKnown = EnumText.TryParse(text, out T member);
        // Empty text means no member and is valid, so it is tested separately from the parser's
        // result. Unknown text is still reported as invalid.
        value = text.IsEmpty ? null : member;
        return isKnown || text.IsEmpty;
    }

    private static bool Members<T>(ReadOnlySpan<char> text, RowReader reader, out List<T> value)
        where T : struct, Enum => Each(text, reader, Member, out value);

    private static bool Loot(ReadOnlySpan<char> text, RowReader reader, out LootParams value)
    {
        // An empty cell is valid and leaves the property null, so code that reads the row must
        // expect null. Inside a list, Each drops such an entry.
        value = text.IsEmpty ? null! : reader.Loot(text.ToString());
        return true;
    }

    /// <summary>A resource and an amount without the type of loot, such as "Gem;50".</summary>
    private static bool Price(ReadOnlySpan<char> text, RowReader reader, out ResourceData value)
    {
        // Puts the type of loot in front, so "Gem;50" is read as "Resource;Gem;50". Empty text
        // must stay empty, or the prefix alone would reach the loot parser instead of giving null.
        Loot(text.IsEmpty ? text : $"{ELootType.Resource};{text}", reader, out LootParams loot);
        value = (ResourceData)loot?.Data!;
        return true;
    }

    private static bool Loots(ReadOnlySpan<char> text, RowReader reader, out List<LootParams> value) =>
        Each(text, reader, Loot, out value);

    /// <summary>
    /// Serves only as the entry parser of DropRates, where Each has already dealt with an empty
    /// cell.
    /// </summary>
    private static bool DropRate(ReadOnlySpan<char> text, RowReader reader, out DropRateData value)
    {
        value = new DropRateData(reader.Fields(text.ToString()));
        return true;
    }

    private static bool DropRates(ReadOnlySpan<char> text, RowReader reader, out List<DropRateData> value) =>
        Each(text, reader, DropRate, out value);

    private static bool Requirement(ReadOnlySpan<char> text, RowReader reader, out RequireData value)
    {
        value = text.IsEmpty ? null! : new RequireData(reader.Fields(text.ToString()));
        return true;
    }

    private static bool Modifier(ReadOnlySpan<char> text, RowReader reader, out AttributeStatModifier value)
    {
        // Problems inside the text go to reader.Report, which the constructor receives as a
        // callback.
        value = text.IsEmpty ? null! : new AttributeStatModifier(text.ToString(), 1, reader.Report);
        return true;
    }

    private static bool Modifiers(ReadOnlySpan<char> text, RowReader reader, out List<AttributeStatModifier> value) =>
        Each(text, reader, Modifier, out value);

    /// <summary>Invalid entries are left out; the others are kept.</summary>
    private static bool Each<T>(ReadOnlySpan<char> text, RowReader reader, Cell<T> read, out List<T> value)
    {
        value = [];
        // Splitting empty text would yield one empty entry, which would be parsed instead of
        // giving an empty list.
        if (text.IsEmpty)
            return true;

        foreach (Range range in text.Split('|'))
            try
            {
                // The null test catches parsers that accept empty text but return null for it. As
                // integers, "5||x|7" gives 5 and 7, with one report for the empty part and one for
                // "x".
                if (read(text[range], reader, out T entry) && entry != null)
                    value.Add(entry);
                else
                    reader.Report($"\"{text[range]}\" is left out: it is no {typeof(T).Name}");
            }
            catch (FormatException error)
            {
                reader.Report($"\"{text[range]}\" is left out: {error.Message}");
            }

        // Stays true even if entries were dropped: they are reported already, and false would make
        // the column report the whole cell again.
        return true;
    }
}
