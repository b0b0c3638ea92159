using System.ComponentModel;
using System.Diagnostics;

namespace Game.Online;

/// <summary>The web pages of the store and of the support, from the settings that are packed with the program.</summary>
public sealed class StoreSettings
{
    /// <summary>The address to which the package id is appended; empty while the game is in no store.</summary>
    public string StorePage { get; init; } = "";

    public string PackageId { get; init; } = "gatebreakers";

    /// <summary>The ISO code of the currency in which the demo store shows the table's prices.</summary>
    public string DemoCurrency { get; init; } = "USD";

    /// <summary>The address of the support form.</summary>
    public string SupportPage { get; init; } = "";
}

/// <summary>Opens a page in the player's browser.</summary>
public sealed class OpenStorePage(StoreSettings settings)
{
    public bool HasSupport => IsPage(settings.SupportPage);

    public bool HasStore => IsPage(settings.StorePage);

    /// <summary>The page of the game in the store.</summary>
    public void OpenPage() => Open(settings.StorePage + Uri.EscapeDataString(settings.PackageId));

    public void ContactSupport() => Open(settings.SupportPage);

    /// <summary>Only web addresses are opened, because the system would run a file.</summary>
    private static bool IsPage(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp);

    private static void Open(string address)
    {
        if (!IsPage(address))
        {
            Logger.LogWarning($"[Store] \"{address}\" is no web page.");
            return;
        }

        try
        {
            using Process? browser = Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });
        }
        catch (Win32Exception error)
        {
            Logger.LogWarning($"[Store] {address} could not be opened: {error.Message}");
        }
    }
}
