/*
 * Turns amounts, prices and remaining times into the strings that players read. TruncateValue and
 * the colour overloads for numbers go through ScoreShow, so ScoreText alone decides how an amount
 * is shortened. Times go through CountdownText in the same way. Colours are added as markup around
 * the finished text.
 */
namespace Game.Core;

/// <summary>Formats numbers and times for players.</summary>
public static partial class CoreExtension
{
    private const string Green = "#66DD1B";
    private const string Red = "#D63823";

    public static string ScoreShow(this double value) => value.AsScore().ToString();

    public static string TruncateValue(this int value) => ScoreShow(value);

    public static string TruncateValue(this long value) => ScoreShow(value);

    public static string TruncateValue(this float value) => ScoreShow(value);

    public static string TruncateValue(this double value) => ScoreShow(value);

    /// <summary>Like <see cref="ScoreShow"/>, for interpolated strings that are read every frame.</summary>
    public static ScoreText AsScore(this double value) => new(value);

    public static string ConvertTimeToString(this TimeSpan span, bool isLowerCase = false) =>
        span.AsCountdown(isLowerCase).ToString();

    /// <summary>For a time inside a sentence, where the blank that may end a countdown would show.</summary>
    public static string InSentence(this TimeSpan span) => span.ConvertTimeToString(isLowerCase: true).TrimEnd();

    /// <summary>Like <see cref="ConvertTimeToString"/>, for interpolated strings that are read every frame.</summary>
    public static CountdownText AsCountdown(this TimeSpan span, bool isLowerCase = false) => new(span, isLowerCase);

    /// <summary>
    /// A whole price loses its decimals, any other gets two: 5.00 becomes "5" and 4.99 stays
    /// "4.99".
    /// </summary>
    public static string PriceShow(this decimal price) =>
        price.ToString(price == decimal.Truncate(price) ? "N0" : "N2", Formats.Shown);

    /// <summary>
    /// The cast selects the long overload; without it, this method would call itself.
    /// </summary>
    public static string FormatRequire(int owned, int required) => FormatRequire((long)owned, required);

    /// <summary>
    /// Compares as long, because Require takes the owned amount as a double, which is inexact for
    /// very large numbers. Only the owned amount is shortened: 1500000 of 2000000 gives a red
    /// "1.5M", then "/2000000".
    /// </summary>
    public static string FormatRequire(long owned, long required) =>
        Require(owned, owned >= required, required.ToString(Formats.Shown));

    public static string FormatRequire(double owned, double required) =>
        Require(owned, owned >= required, required.ToString(Formats.Shown));

    public static string GreenColor(this string text) => Coloured(text, Green);

    public static string GreenColor(this double value) => Coloured(ScoreShow(value), Green);

    public static string RedColor(this string text) => Coloured(text, Red);

    public static string RedColor(this double value) => Coloured(ScoreShow(value), Red);

    /// <summary>
    /// Throws a FormatException if the format asks for more values than are passed.
    /// </summary>
    public static string AddParams(this string format, params object?[] values) =>
        string.Format(Formats.Shown, format, values);

    /// <summary>
    /// Cuts the fraction off toward zero: 2.9 becomes 2 and -2.9 becomes -2.
    /// </summary>
    public static int ToInt(this float value) => (int)value;

    public static int ToInt(this double value) => (int)value;

    private static string Require(double owned, bool isEnough, string required) =>
        $"{(isEnough ? GreenColor(owned) : RedColor(owned))}/{required}";

    private static string Coloured(string text, string colour) => $"<color={colour}>{text}</color>";
}
