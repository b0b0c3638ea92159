using System.Collections.Frozen;
using System.Globalization;

namespace Game.Core;

/// <summary>The formats of numbers and dates, independent of the machine.</summary>
public static class Formats
{
    /// <summary>For whatever is stored or sent, in every language: "en-US", also on systems without culture data.</summary>
    public static CultureInfo Culture { get; } = CreateCulture();

    /// <summary>For what the player reads: the decimal point, the separator of thousands and the percent sign are those of the language.</summary>
    public static CultureInfo Shown => Host.IsRunning ? Host.Current.Numbers : Culture;

    /// <summary>The format of a language, whose texts name its signs.</summary>
    public static CultureInfo Of(string language)
    {
        FrozenDictionary<string, string> texts = Languages.TextsOf(language);
        CultureInfo culture = (CultureInfo)Culture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = texts[LocalizeKey.CommonKey._DecimalPoint];
        culture.NumberFormat.NumberGroupSeparator = texts[LocalizeKey.CommonKey._ThousandsSeparator];
        culture.NumberFormat.PercentSymbol = texts[LocalizeKey.CommonKey._PercentSign];
        return CultureInfo.ReadOnly(culture);
    }

    private static CultureInfo CreateCulture()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.CurrencySymbol = "$";
        culture.DateTimeFormat.ShortDatePattern = "M/d/yyyy";
        culture.DateTimeFormat.LongDatePattern = "dddd, MMMM d, yyyy";
        culture.DateTimeFormat.ShortTimePattern = "h:mm tt";
        culture.DateTimeFormat.LongTimePattern = "h:mm:ss tt";
        return CultureInfo.ReadOnly(culture);
    }
}
