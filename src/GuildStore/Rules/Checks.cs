using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace GuildStore;

/// <summary>Tests of what a client has sent. Each throws <see cref="GuildRefusedException"/>.</summary>
internal static class Checks
{
    private const int IdLength = 64;

    public static bool IsId([NotNullWhen(true)] string? text) =>
        text is { Length: > 0 and <= IdLength } && text.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_');

    public static void Require([DoesNotReturnIf(false)] bool condition, string reason)
    {
        if (!condition)
            throw new GuildRefusedException(reason);
    }

    public static void RequireRight([DoesNotReturnIf(false)] bool hasRight) => Require(hasRight, "The player has no right to do this.");

    public static string Id(string? text)
    {
        Require(IsId(text), $"An id has 1 to {IdLength} letters, digits, '-' or '_'.");
        return text;
    }

    public static RecordPath Path(RecordPath path)
    {
        Require(Enum.IsDefined(path.Node), "There is no such node.");
        Id(path.Id);
        return path;
    }

    public static string Text(string text, int maxLength)
    {
        Require(text.Length <= maxLength, $"The text is longer than {maxLength} characters.");
        Require(!text.Any(char.IsControl), "The text contains a control character.");
        return text;
    }

    public static string FilledText(string? text, int maxLength)
    {
        Require(text != null && text.EnumerateRunes().Any(static letter => GuildText.IsVisible(letter) && !Rune.IsWhiteSpace(letter)), "The text is empty.");
        return Text(text, maxLength);
    }

    /// <summary>Refuses invisible marks, with which a player could copy another's name.</summary>
    public static string Name(string? text, int maxLength)
    {
        Require(text == null || text.EnumerateRunes().All(GuildText.IsVisible), "The name contains an invisible mark.");
        return FilledText(text, maxLength);
    }

    /// <summary>For texts that an honest player may have sent with such marks.</summary>
    public static string WithoutInvisibleMarks(string text) => string.Concat(text.EnumerateRunes().Where(GuildText.IsVisible));

    /// <summary>Tests a level, a star, a rarity, or the number of a table's row.</summary>
    public static int SmallNumber(int number) => Number(number, GuildLimits.HighestNumber);

    public static int Number(int number, int max = int.MaxValue)
    {
        Require(number >= 0 && number <= max, $"The number must be between 0 and {max}.");
        return number;
    }
}
