using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Server;

/// <summary>The TLS certificate of a public server.</summary>
/// <param name="Fingerprint">Empty for a certificate that an authority has signed; players need it for any other.</param>
internal sealed record ServerCertificate(HttpsConnectionAdapterOptions HttpsOptions, string Fingerprint)
{
    private X509Certificate2 Certificate => HttpsOptions.ServerCertificate!;

    /// <summary>The given certificate, or the one in the server's folder, which is made at the first start.</summary>
    public static ServerCertificate Load(ServerOptions options)
    {
        string file = options.Certificate ?? Path.Combine(options.Folder, "certificate.pem");
        if (options.Certificate == null && !File.Exists(file))
            Create(file);

        X509Certificate2Collection chain = [];
        chain.ImportFromPemFile(file);

        // Windows cannot serve TLS with a key that was read from PEM.
        using X509Certificate2 read = X509Certificate2.CreateFromPemFile(file);
        X509Certificate2 certificate = X509CertificateLoader.LoadPkcs12(read.Export(X509ContentType.Pkcs12), password: null);
        return new ServerCertificate(
            new HttpsConnectionAdapterOptions { ServerCertificate = certificate, ServerCertificateChain = chain },
            certificate.Subject == certificate.Issuer ? GuildAddress.FingerprintOf(certificate) : "");
    }

    /// <param name="name">See <see cref="GuildAddress.Name"/>.</param>
    public bool IsFor(string name) => name == GuildAddress.FingerprintOf(Certificate) || (Uri.CheckHostName(name) != UriHostNameType.Unknown && Certificate.MatchesHostname(name));

    private static void Create(string file)
    {
        using ECDsa key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using X509Certificate2 certificate = new CertificateRequest("CN=Gatebreakers guild server", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(30));

        FileStreamOptions ownerOnly = new() { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            ownerOnly.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using (StreamWriter writer = new(file + ".new", ownerOnly))
            writer.WriteLine($"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}");
        File.Move(file + ".new", file);
    }
}
