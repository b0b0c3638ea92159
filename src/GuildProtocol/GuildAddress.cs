using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace GuildProtocol;

/// <summary>What players type to reach a server: "https://host:port", followed by "#" and a fingerprint if its certificate is self-made.</summary>
public sealed record GuildAddress(Uri Server, string Fingerprint = "")
{
    public const string HubPath = "/guilds";

    /// <summary>The name of every server that is reached without leaving this computer.</summary>
    public const string Local = "localhost";

    private const string QuotesAndSpaces = " \t'\"`‘’‚“”„";

    public Uri Hub => new(Server, HubPath);

    /// <summary>What TLS proves about the server: its fingerprint, or its host name if an authority has signed the certificate.</summary>
    public string Name => Fingerprint != "" ? Fingerprint : Server.Scheme == Uri.UriSchemeHttps ? Server.IdnHost.ToLowerInvariant() : Local;

    /// <param name="text">Quotes and spaces around it are ignored: not every shell removes the quotes that the server prints, and a chat program may change them.</param>
    /// <exception cref="FormatException">The text is no address, or it would send the account key unencrypted over a network.</exception>
    public static GuildAddress Parse(string text)
    {
        text = text.Trim([.. QuotesAndSpaces]);
        if (!Uri.TryCreate(text, UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("http" or "https"))
            throw new FormatException($"\"{text}\" is no server address. Use the line that the server prints, such as http://127.0.0.1:7420.");
        if (uri.Scheme == "http" && !uri.IsLoopback)
            throw new FormatException($"\"{text}\" is not encrypted. A server on another computer needs --public and an https address.");

        return new GuildAddress(new Uri(uri.GetLeftPart(UriPartial.Authority)), uri.Fragment.TrimStart('#').ToLowerInvariant());
    }

    /// <summary>Whether players need the certificate's fingerprint in their address, because no authority has signed it.</summary>
    public static bool NeedsFingerprint(X509Certificate certificate) => certificate.Subject == certificate.Issuer;

    public static string FingerprintOf(X509Certificate certificate) => Convert.ToHexStringLower(certificate.GetCertHash(HashAlgorithmName.SHA256));

    public override string ToString() => Server.GetLeftPart(UriPartial.Authority) + (Fingerprint == "" ? "" : $"#{Fingerprint}");
}
