using System.Data.Common;
using System.Diagnostics;
using GuildStore;
using Npgsql;

namespace Bench.Guilds;

/// <summary>A temporary cluster, run by tools/postgres.</summary>
internal sealed class PostgresCluster : IDisposable
{
    private readonly string folder = Script("create").Trim();

    public string ConnectionString => File.ReadAllText(Path.Combine(folder, "connection")).Trim();

    /// <summary>Null where there is no PostgreSQL. The script has told what is missing.</summary>
    public static PostgresCluster? TryCreate()
    {
        try
        {
            return new PostgresCluster();
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>A connection to the servers' schema that bypasses the rules.</summary>
    public DbConnection Connect() => new NpgsqlConnection(
        new NpgsqlConnectionStringBuilder(ConnectionString) { SearchPath = $"\"{Database.DefaultRoot}\"", Pooling = false, GssEncryptionMode = GssEncryptionMode.Disable }.ToString());

    public void Crash() => Script("stop", folder);

    public void Start() => Script("start", folder);

    public void Dispose() => Script("remove", folder);

    private static string Script(params string[] arguments)
    {
        using Process script = Process.Start(new ProcessStartInfo("tools/postgres", arguments) { RedirectStandardOutput = true })!;
        string output = script.StandardOutput.ReadToEnd();
        script.WaitForExit();
        return script.ExitCode == 0 ? output : throw new InvalidOperationException($"tools/postgres {arguments[0]} failed.");
    }
}
