namespace Server;

/// <summary>The command line, and the settings from "settings.json" in the server's folder and from the environment.</summary>
public sealed record ServerOptions
{
    public const string Help = """
        ./serve [--port N] [--folder PATH] [--public] [--postgres]

          --port      7420 unless given; 0 takes a free one
          --folder    holds the SQLite file, the certificate and settings.json
          --public    listens on all addresses, with TLS; otherwise only this computer can connect
          --postgres  uses the PostgreSQL database of GUILDS_POSTGRES, which several servers may share

        Settings come from settings.json or from the environment:
          GUILDS_ROOT            names the SQLite file or the PostgreSQL schema (Guilds-V1)
          GUILDS_HOST            the name or address under which players reach a public server
          GUILDS_CERTIFICATE     a PEM file with certificate chain and key, in place of a self-made one
          GUILDS_LIMITS__<NAME>  one of the limits in src/GuildProtocol/GuildLimits.cs
        """;

    public int Port { get; init; } = 7420;

    public string Folder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Gatebreakers-server");

    public bool IsPublic { get; init; }

    public bool UsesPostgres { get; init; }

    public string? ConnectionString { get; init; }

    public string Root { get; init; } = Database.DefaultRoot;

    public string? Host { get; init; }

    public string? Certificate { get; init; }

    public GuildLimits Limits { get; init; } = GuildLimits.Default;

    /// <summary>Null if an argument is not understood.</summary>
    public static ServerOptions? Parse(ReadOnlySpan<string> arguments) => arguments switch
    {
        [] => new ServerOptions(),
        ["--port", var text, .. var rest] when ushort.TryParse(text, out ushort port) && Parse(rest) is { } options => options with { Port = port },
        ["--folder", var folder, .. var rest] when Parse(rest) is { } options => options with { Folder = folder },
        ["--public", .. var rest] when Parse(rest) is { } options => options with { IsPublic = true },
        ["--postgres", .. var rest] when Parse(rest) is { } options => options with { UsesPostgres = true },
        _ => null,
    };

    public ServerOptions WithSettings()
    {
        IConfiguration settings = new ConfigurationBuilder()
            .AddJsonFile(Path.GetFullPath(Path.Combine(Folder, "settings.json")), optional: true)
            .AddEnvironmentVariables("GUILDS_")
            .Build();
        return this with
        {
            ConnectionString = Environment.GetEnvironmentVariable("GUILDS_POSTGRES"),
            Root = settings[nameof(Root)] ?? Root,
            Host = settings[nameof(Host)],
            Certificate = settings[nameof(Certificate)],
            Limits = settings.GetSection(nameof(Limits)).Get<GuildLimits>() ?? Limits,
        };
    }

    public Database CreateDatabase() => UsesPostgres
        ? new PostgreSqlDatabase(ConnectionString ?? throw new InvalidOperationException("--postgres needs a connection string in GUILDS_POSTGRES."), Root)
        : new SqliteDatabase(SqliteDatabase.FileIn(Folder, Root));

    /// <summary>Without the connection string.</summary>
    public override string ToString() => $"{Root} on port {Port}";
}
