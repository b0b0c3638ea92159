using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Engine;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Server;

/// <summary>The TLS certificate of a public server. A renewed file is used without a restart.</summary>
internal sealed class ServerCertificate
{
    private readonly string file;
    private string text;
    private string? problem;
    private volatile Loaded current;

    private ServerCertificate(string file)
    {
        this.file = file;
        text = File.ReadAllText(file);
        current = new Loaded(text);
    }

    /// <summary>Empty for a certificate that an authority has signed; players need it for any other.</summary>
    public string Fingerprint => current.Fingerprint;

    public TlsHandshakeCallbackOptions Tls => new() { OnConnection = _ => ValueTask.FromResult(new SslServerAuthenticationOptions { ServerCertificateContext = current.Context }) };

    /// <summary>The given certificate, or the one in the server's folder, which is made at the first start.</summary>
    public static ServerCertificate Load(ServerOptions options)
    {
        string file = options.Certificate ?? Path.Combine(options.Folder, "certificate.pem");
        try
        {
            if (options.Certificate == null && !File.Exists(file))
                Create(file);
            return new ServerCertificate(file);
        }
        catch (Exception error) when (error is CryptographicException or ArgumentException)
        {
            throw new InvalidDataException($"The certificate in {file} cannot be used: {error.Message}", error);
        }
    }

    /// <param name="name">See <see cref="GuildAddress.Name"/>.</param>
    public bool IsFor(string name) => current.IsFor(name);

    /// <summary>Uses the file again if it has changed and players can still join with the address that they have.</summary>
    public void Renew(Action<string> warn)
    {
        try
        {
            string found = File.ReadAllText(file);
            problem = null;
            if (found == text)
                return;

            text = found;
            Loaded renewed = new(found);
            if (renewed.Fingerprint == current.Fingerprint)
                current = renewed;
            else
                warn($"The new certificate in {file} is not used yet, because the fingerprint in the players' addresses would be wrong. Restart the server and send them the new address.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or CryptographicException or ArgumentException)
        {
            if (error.Message != problem)
                warn($"The new certificate in {file} cannot be used: {error.Message}");
            problem = error.Message;
        }
    }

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
        HeldFile.WaitFor(() => File.Move(file + ".new", file));
    }

    /// <summary>One reading of the file.</summary>
    private sealed class Loaded
    {
        private readonly X509Certificate2 certificate;
        private readonly string ownFingerprint;

        public Loaded(string pem)
        {
            X509Certificate2Collection chain = [];
            chain.ImportFromPem(pem);

            // Windows cannot serve TLS with a key that was read from PEM.
            using X509Certificate2 read = X509Certificate2.CreateFromPem(pem, pem);
            certificate = X509CertificateLoader.LoadPkcs12(read.Export(X509ContentType.Pkcs12), password: null);
            Context = SslStreamCertificateContext.Create(certificate, chain, offline: true);
            ownFingerprint = GuildAddress.FingerprintOf(certificate);
            Fingerprint = GuildAddress.NeedsFingerprint(certificate) ? ownFingerprint : "";
        }

        public SslStreamCertificateContext Context { get; }

        public string Fingerprint { get; }

        public bool IsFor(string name) => name == ownFingerprint || (Uri.CheckHostName(name) != UriHostNameType.Unknown && certificate.MatchesHostname(name));
    }
}
