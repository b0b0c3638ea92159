/*
 * Turns text into enum values through a name-and-number index that is built on the first use of an
 * enum type and then kept. Both generic methods end in the overload that takes a Type, which
 * fetches that type's Members and lets it search by name, then by number. Text that matches
 * neither gives false and 0.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Game.Data;

/// <summary>
/// Parses enum members by exact name or number. Unlike <see cref="Enum.Parse(Type, string)"/>, it rejects lists
/// with commas, spaces, and numbers that no member has.
/// </summary>
public static class EnumText
{
    private static readonly ConcurrentDictionary<Type, Members> all = new();

    public static bool TryParse<T>(ReadOnlySpan<char> text, out T value)
        where T : struct, Enum
    {
        bool isKnown = TryParse(typeof(T), text, out int number);
        // The bit cast needs T to be as wide as int. Enums over byte or long do not get this far,
        // because the array cast in the Members constructor throws for them.
        value = Unsafe.BitCast<int, T>(number);
        return isKnown;
    }

    public static bool TryParse(Type type, ReadOnlySpan<char> text, out int number) => Of(type).TryFind(text, out number);

    /// <summary>The member with that name, or the one with value 0.</summary>
    public static T Parse<T>(ReadOnlySpan<char> text)
        where T : struct, Enum
    {
        TryParse(text, out T value);
        return value;
    }

    private static Members Of(Type type) => all.GetOrAdd(type, static type => new Members(type));

    private sealed class Members
    {
        private readonly Dictionary<string, int> numbers = [];
        private readonly Dictionary<string, int>.AlternateLookup<ReadOnlySpan<char>> names;
        private readonly HashSet<int> known = [];

        public Members(Type type)
        {
            string[] texts = Enum.GetNames(type);
            var values = (int[])Enum.GetValuesAsUnderlyingType(type);
            // Both arrays come in the same order, so index i pairs a name with its number. Two
            // names for one number both stay in numbers, while known holds the number once.
            for (int i = 0; i < texts.Length; i++)
            {
                numbers[texts[i]] = values[i];
                known.Add(values[i]);
            }

            // Looks up the string keys by a span, so a search allocates no string. Matching is
            // case-sensitive.
            names = numbers.GetAlternateLookup<ReadOnlySpan<char>>();
        }

        public bool TryFind(ReadOnlySpan<char> text, out int number)
        {
            if (names.TryGetValue(text, out number))
                return true;
            // Only a leading sign is allowed besides digits. If the members are 0, 1 and 2, "2" is
            // found, while "7" parses but is rejected by known.
            if (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number) && known.Contains(number))
                return true;

            // A rejected 7 would still be in number here. Parse ignores the result and relies on
            // this 0.
            number = 0;
            return false;
        }
    }
}
