using System.Diagnostics;
using Game.Guilds;
using GuildProtocol;
using GuildTools;

namespace Bench.Guilds;

/// <summary>
/// The published server as a child process on loopback, with its rate limits raised unless it is told otherwise. New players are
/// never limited, because the benchmarks register all of theirs at once.
/// </summary>
internal sealed class ServerProcess : IDisposable
{
    private const string NewPlayersLimit = "NewPlayersPerMinuteAndAddress";

    private static readonly string[] RaisedLimits =
        ["CommandsPerSecond", "ChatMessagesPerSecond", "ReadsPerSecond", "ConnectionsPerAddress", "RequestsPerSecondAndAddress", "SearchesPerSecondAndAddress", NewPlayersLimit];

    private readonly string folder;
    private readonly PostgresCluster? postgres;
    private readonly bool isLimited;
    private Process process;

    public ServerProcess(string folder, PostgresCluster? postgres = null, bool isLimited = false)
    {
        this.folder = folder;
        this.postgres = postgres;
        this.isLimited = isLimited;
        long start = Stopwatch.GetTimestamp();
        process = Launch(port: 0);
        process.StandardOutput.ReadLine();
        Address = process.StandardOutput.ReadLine()?.Split('\'') is [_, var address, ..] ? GuildAddress.Parse(address) : throw new InvalidOperationException("The server did not start.");
        StartSeconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    public GuildAddress Address { get; }

    public double StartSeconds { get; }

    public double Megabytes => Fresh.WorkingSet64 / 1e6;

    /// <summary>Not a number on a Mac, which does not tell it.</summary>
    public double PeakMegabytes => Fresh.PeakWorkingSet64 is > 0 and var peak ? peak / 1e6 : double.NaN;

    private Process Fresh
    {
        get
        {
            process.Refresh();
            return process;
        }
    }

    public Task<RawClient> Join(string player) => RawClient.Join(new RemoteLink(Address), player);

    /// <summary>Kills the process and starts another on the same port, without waiting for it.</summary>
    public void KillAndRestart()
    {
        Dispose();
        process = Launch(Address.Server.Port);
    }

    /// <summary>Makes every write beyond this many bytes of a file fail, as on a full disk. Null lifts the limit.</summary>
    public void LimitFileSize(long? bytes) => Process.Start("prlimit", ["--pid", $"{process.Id}", $"--fsize={bytes?.ToString() ?? "unlimited"}:"]).WaitForExit();

    public async Task<bool> IsHealthy()
    {
        using HttpClient web = new(new SocketsHttpHandler { UseProxy = false });
        return (await web.GetAsync(new Uri(Address.Server, "/health"))).IsSuccessStatusCode;
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private Process Launch(int port)
    {
        // The signal for a file that is too large would otherwise end the process.
        string server = Path.Combine(AppContext.BaseDirectory, "..", "server", "Server.dll");
        ProcessStartInfo start = new("bash", ["-c", "trap '' XFSZ; exec dotnet \"$@\" 2>/dev/null", "serve", server, "--port", $"{port}", "--folder", folder])
        {
            RedirectStandardOutput = true,
        };
        foreach (string limit in isLimited ? [NewPlayersLimit] : RaisedLimits)
            start.Environment[$"GUILDS_LIMITS__{limit}"] = "1000000";
        if (postgres != null)
        {
            start.ArgumentList.Add("--postgres");
            start.Environment["GUILDS_POSTGRES"] = postgres.ConnectionString;
        }

        return Process.Start(start)!;
    }
}
