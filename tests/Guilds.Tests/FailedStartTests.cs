using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Guilds.Tests;

/// <summary>Starts the real server program where it cannot run.</summary>
public sealed class FailedStartTests : IDisposable
{
    private const string LowestFreePort = "/proc/sys/net/ipv4/ip_unprivileged_port_start";

    private readonly string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
    private readonly TcpListener other = new(IPAddress.Loopback, port: 0);

    public void Dispose()
    {
        other.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Each_failure_is_explained_in_one_line()
    {
        other.Start();
        int taken = ((IPEndPoint)other.LocalEndpoint).Port;
        Write("file", "");
        Write("damaged/Guilds-V1.db", new string('x', 5000));
        Write("unsigned/certificate.pem", "");
        Write("unreadable/settings.json", "{ Host }");

        List<(string Arguments, string Setting, string Reason)> cases =
        [
            ("--prot 1", "", "There is no option \"--prot\"."),
            ("--port 70000", "", "--port needs a number"),
            ("--folder --public", "", "--folder needs the path"),
            ("--folder file", "", "--folder needs the path"),
            ($"--folder new --port {taken}", "", $"Port {taken} cannot be opened: "),
            ("--folder file/new", "", Path.Combine(folder, "file", "new")),
            ("--folder damaged", "", $"{Path.Combine(folder, "damaged", "Guilds-V1.db")} cannot be opened: "),
            ("--folder unreadable", "", $"{Path.Combine(folder, "unreadable", "settings.json")} cannot be read: "),
            ("--folder unsigned --public", "", $"{Path.Combine("unsigned", "certificate.pem")} cannot be used: "),
            ("--folder other --public", "GUILDS_CERTIFICATE=missing.pem", Path.Combine(folder, "missing.pem")),
            ("--folder new", "GUILDS_HOST=a b", "GUILDS_HOST is \"a b\""),
            ("--folder new --postgres", "GUILDS_POSTGRES=", "needs a connection string"),
            ("--folder new --postgres", "GUILDS_POSTGRES=Server", "GUILDS_POSTGRES or GUILDS_ROOT is wrong: "),
            ("--folder new --postgres", "GUILDS_POSTGRES=Host=127.0.0.1;Port=1;Username=ada", "PostgreSQL at 127.0.0.1:1 cannot be opened: "),
        ];
        if (File.Exists(LowestFreePort) && int.Parse(File.ReadAllText(LowestFreePort), CultureInfo.InvariantCulture) - 1 is > 0 and var reserved)
            cases.Add(($"--folder reserved --port {reserved}", "", $"Port {reserved} cannot be opened: "));

        await Task.WhenAll(cases.Select(async one =>
        {
            string[] lines = await Start(one.Arguments, one.Setting);
            Assert.Contains(one.Reason, lines[0]);
            Assert.True(lines is [_] or [_, "", "./serve [--port N] [--folder PATH] [--public] [--postgres]", ..], $"{one.Arguments} {one.Setting} says:\n{string.Join('\n', lines)}");
        }));
    }

    private void Write(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>Returns what the program has written when it has failed.</summary>
    private async Task<string[]> Start(string arguments, string setting)
    {
        // The tests may run as root, who may open every port.
        string[] command = OperatingSystem.IsLinux() && Environment.IsPrivilegedProcess
            ? ["setpriv", "--inh-caps=-net_bind_service", "--bounding-set=-net_bind_service", "dotnet"]
            : ["dotnet"];
        ProcessStartInfo start = new(command[0], [.. command[1..], Path.Combine(AppContext.BaseDirectory, "Server.dll"), .. arguments.Split(' ')])
        {
            WorkingDirectory = folder,
            RedirectStandardError = true,
        };
        if (setting.Split('=', 2) is [var name, var value])
            start.Environment[name] = value;

        using Process server = Process.Start(start)!;
        using CancellationTokenSource patience = new(TimeSpan.FromSeconds(60));
        try
        {
            string text = await server.StandardError.ReadToEndAsync(patience.Token);
            await server.WaitForExitAsync(patience.Token);
            Assert.InRange(server.ExitCode, 1, 2);
            return text.TrimEnd().ReplaceLineEndings("\n").Split('\n');
        }
        finally
        {
            server.Kill();
        }
    }
}
