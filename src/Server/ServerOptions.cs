using System.Globalization;
using System.Reflection;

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

    /// <summary>A service user may have no home, so the usual folder is looked up only if it is needed.</summary>
    public string Folder { get => field ??= UsualFolder(); init; }

    public bool IsPublic { get; init; }

    public bool UsesPostgres { get; init; }

    public string? ConnectionString { get; init; }

    public string Root { get; init; } = Database.DefaultRoot;

    public string? Host { get; init; }

    public string? Certificate { get; init; }

    public GuildLimits Limits { get; init; } = GuildLimits.Default;

    /// <exception cref="FormatException">An option is unknown or has no proper value.</exception>
    public static ServerOptions Parse(ReadOnlySpan<string> arguments) => arguments switch
    {
        [] => new ServerOptions(),
        ["--port", var text, .. var rest] when ushort.TryParse(text, out ushort port) => Parse(rest) with { Port = port },
        ["--port", ..] => throw new FormatException("--port needs a number from 0 to 65535."),
        ["--folder", var folder, .. var rest] when folder != "" && !folder.StartsWith("--", StringComparison.Ordinal) && !File.Exists(folder) => Parse(rest) with { Folder = folder },
        ["--folder", ..] => throw new FormatException("--folder needs the path of a folder."),
        ["--public", .. var rest] => Parse(rest) with { IsPublic = true },
        ["--postgres", .. var rest] => Parse(rest) with { UsesPostgres = true },
        [var other, ..] => throw new FormatException($"There is no option \"{other}\"."),
    };

    /// <exception cref="InvalidDataException">A setting is wrong.</exception>
    public ServerOptions WithSettings()
    {
        IConfiguration settings = ReadSettings();
        string? host = settings[nameof(Host)];
        if (host != null && Uri.CheckHostName(host) == UriHostNameType.Unknown)
            throw new InvalidDataException($"GUILDS_HOST is \"{host}\", which is neither a host name nor an address.");

        IConfigurationSection limits = settings.GetSection(nameof(Limits));
        foreach (IConfigurationSection limit in limits.GetChildren())
            Check(limit);

        return this with
        {
            ConnectionString = Environment.GetEnvironmentVariable("GUILDS_POSTGRES"),
            Root = settings[nameof(Root)] ?? Root,
            Host = host,
            Certificate = settings[nameof(Certificate)],
            Limits = limits.Get<GuildLimits>() ?? Limits,
        };
    }

    public Database CreateDatabase()
    {
        if (!UsesPostgres)
            return new SqliteDatabase(SqliteDatabase.FileIn(Folder, Root));
        if (string.IsNullOrWhiteSpace(ConnectionString))
            throw new InvalidDataException("--postgres needs a connection string in GUILDS_POSTGRES.");

        try
        {
            return new PostgreSqlDatabase(ConnectionString, Root);
        }
        catch (ArgumentException error)
        {
            throw new InvalidDataException($"GUILDS_POSTGRES or GUILDS_ROOT is wrong: {error.Message}", error);
        }
    }

    /// <summary>Without the connection string.</summary>
    public override string ToString() => $"{Root} on port {Port}";

    private IConfiguration ReadSettings()
    {
        string file = Path.GetFullPath(Path.Combine(Folder, "settings.json"));
        try
        {
            return new ConfigurationBuilder().AddJsonFile(file, optional: true).AddEnvironmentVariables("GUILDS_").Build();
        }
        catch (InvalidDataException error)
        {
            throw new InvalidDataException($"{file} cannot be read: {error.GetBaseException().Message}", error);
        }
    }

    private static string UsualFolder()
    {
        string data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        if (!Directory.Exists(data) && !Directory.Exists(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify)))
            throw new InvalidDataException("This user has no home. Name a folder with --folder.");
        return Path.Combine(data, "Gatebreakers-server");
    }

    private static void Check(IConfigurationSection limit)
    {
        PropertyInfo[] known = [.. typeof(GuildLimits).GetProperties().Where(static property => property.CanWrite && !property.GetMethod!.IsStatic)];
        if (Array.Find(known, property => property.Name.Equals(limit.Key, StringComparison.OrdinalIgnoreCase)) is not { } property)
            throw new InvalidDataException($"There is no limit \"{limit.Key}\". The limits are {string.Join(", ", known.Select(static one => one.Name))}.");

        bool isNumber = property.PropertyType == typeof(int)
            ? int.TryParse(limit.Value, CultureInfo.InvariantCulture, out int whole) && whole > 0
            : double.TryParse(limit.Value, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number) && number > 0;
        if (!isNumber)
            throw new InvalidDataException($"The limit {property.Name} is \"{limit.Value}\". It must be a {(property.PropertyType == typeof(int) ? "whole " : "")}number above 0.");
    }
}
