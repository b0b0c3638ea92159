using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace GuildTools;

/// <summary>
/// Attacks a server on this computer, for tests and benchmarks. Each attack ends by itself after <paramref name="duration"/>.
/// </summary>
/// <param name="from">A loopback address. Linux has many, so the attacker need not share the players' address.</param>
public sealed class Attacker(GuildAddress server, IPAddress from, TimeSpan duration)
{
    /// <summary>So many messages travel together that the server never waits for the next.</summary>
    private const int MessagesPerFrame = 100;

    private const byte EndOfMessage = 0x1e;

    /// <summary>How long a busy server may take to close a socket that it refuses.</summary>
    private static readonly TimeSpan Closing = TimeSpan.FromSeconds(0.05);

    private static readonly byte[] Handshake = Encode("{\"protocol\":\"json\",\"version\":1}");

    private readonly CancellationTokenSource end = new(duration);

    /// <summary>Opens connections, sends nothing, and returns how many the server has left open.</summary>
    public async Task<int> Idle(int count)
    {
        List<Socket> sockets = [];
        for (int number = 0; number < count && !end.IsCancellationRequested; number++)
        {
            try
            {
                sockets.Add(await Connect(CancellationToken.None));
            }
            catch (SocketException)
            {
                // Closed before it was quite open.
            }
        }

        await Task.Delay(Timeout.Infinite, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        int open = sockets.Count(static socket => !socket.Poll(Closing, SelectMode.SelectRead));
        sockets.ForEach(static socket => socket.Dispose());
        return open;
    }

    /// <summary>Opens and closes connections as fast as possible.</summary>
    public Task Reconnect(int lanes) => Repeat(lanes, async _ =>
    {
        using Socket socket = await Connect(end.Token);
    });

    /// <summary>Posts to a path, and returns the last status.</summary>
    public async Task<HttpStatusCode> Post(string path, int lanes)
    {
        HttpStatusCode status = default;
        using HttpClient web = new(CreateHandler());
        await Repeat(lanes, async _ =>
        {
            using HttpResponseMessage answer = await web.PostAsync(new Uri(server.Server, path), new StringContent(""), end.Token);
            status = answer.StatusCode;
        });
        return status;
    }

    /// <summary>Sends the same request again and again over several connections, and returns how many messages came back.</summary>
    /// <param name="greeting">The first request of each connection; null for none.</param>
    /// <param name="isReading">False leaves all answers unread.</param>
    public Task<int> Flood(int lanes, Func<int, Request?> greeting, Func<int, string> request, bool isReading = true) =>
        FloodMessages(lanes, greeting, lane => Call(request(lane)), isReading);

    /// <summary>The same with any message of the hub's protocol, also one that is no request.</summary>
    public async Task<int> FloodMessages(int lanes, Func<int, Request?> greeting, Func<int, string> message, bool isReading = true)
    {
        int answers = 0;
        await Repeat(lanes, async lane =>
        {
            using HttpMessageInvoker web = new(CreateHandler());
            using ClientWebSocket socket = new();
            await socket.ConnectAsync(new UriBuilder(server.Hub) { Scheme = server.Server.Scheme == Uri.UriSchemeHttps ? "wss" : "ws" }.Uri, web, end.Token);
            await socket.SendAsync(Handshake, WebSocketMessageType.Text, true, end.Token);
            if (greeting(lane) is { } first)
                await socket.SendAsync(Encode(Call(first.ToJson())), WebSocketMessageType.Text, true, end.Token);

            Task reading = isReading ? Read(socket) : Task.Delay(Timeout.Infinite, end.Token);
            byte[] frame = [.. Enumerable.Repeat(Encode(message(lane)), MessagesPerFrame).SelectMany(static one => one)];
            while (!reading.IsCompleted)
                await socket.SendAsync(frame, WebSocketMessageType.Text, true, end.Token);
        });
        return answers;

        async Task Read(ClientWebSocket socket)
        {
            byte[] buffer = new byte[65536];
            while (await socket.ReceiveAsync(buffer, end.Token) is { MessageType: not WebSocketMessageType.Close } part)
                Interlocked.Add(ref answers, buffer.AsSpan(0, part.Count).Count(EndOfMessage));
        }
    }

    private static string Call(string request) => JsonSerializer.Serialize(new { type = 1, target = ServerMessage.SendMethod, arguments = new object[] { 1, request } });

    private static byte[] Encode(string message) => [.. Encoding.UTF8.GetBytes(message), EndOfMessage];

    private async Task Repeat(int lanes, Func<int, Task> attack) => await Task.WhenAll(Enumerable.Range(0, lanes).Select(lane => Task.Run(async () =>
    {
        while (!end.IsCancellationRequested)
        {
            try
            {
                await attack(lane);
            }
            catch (Exception error) when (error is IOException or SocketException or HttpRequestException or WebSocketException or OperationCanceledException)
            {
                // Refused or cut off, which an attacker does not mind.
                await Task.Delay(1);
            }
        }
    })));

    private SocketsHttpHandler CreateHandler() => new()
    {
        UseProxy = false,
        ConnectCallback = async (_, stop) => new NetworkStream(await Connect(stop), ownsSocket: true),
        SslOptions = { RemoteCertificateValidationCallback = static (_, _, _, _) => true },
    };

    private async Task<Socket> Connect(CancellationToken stop)
    {
        // Closed in order, each socket would keep its port for a minute, and this computer would soon have none left.
        Socket socket = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, LingerState = new LingerOption(true, 0) };
        try
        {
            socket.Bind(new IPEndPoint(from, 0));
            await socket.ConnectAsync(IPAddress.Loopback, server.Server.Port, stop);
            return socket;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
