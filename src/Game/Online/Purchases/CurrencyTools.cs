using System.Collections.Frozen;
using System.Diagnostics.CodeAnalysis;

namespace Game.Online;

/// <summary>
/// The symbols of common currencies by ISO 4217 code. The game runs with invariant globalization, where the platform lists
/// no regions to derive them from.
/// </summary>
public static class CurrencyTools
{
    private static readonly FrozenDictionary<string, string> Map = new Dictionary<string, string>
    {
        ["USD"] = "$",
        ["EUR"] = "€",
        ["GBP"] = "£",
        ["JPY"] = "¥",
        ["CNY"] = "¥",
        ["CAD"] = "$",
        ["AUD"] = "$",
        ["NZD"] = "$",
        ["MXN"] = "$",
        ["SGD"] = "$",
        ["HKD"] = "HK$",
        ["TWD"] = "NT$",
        ["BRL"] = "R$",
        ["ZAR"] = "R",
        ["IDR"] = "Rp",
        ["SEK"] = "kr",
        ["NOK"] = "kr",
        ["DKK"] = "kr.",
        ["PLN"] = "zł",
        ["CZK"] = "Kč",
        ["HUF"] = "Ft",
        ["MYR"] = "RM",
        ["INR"] = "₹",
        ["RUB"] = "₽",
        ["VND"] = "₫",
    }.ToFrozenDictionary();

    /// <summary>The code is compared exactly, so it has to be in upper case.</summary>
    public static bool TryGetCurrencySymbol(string isoCode, [NotNullWhen(true)] out string? symbol) => Map.TryGetValue(isoCode, out symbol);
}
