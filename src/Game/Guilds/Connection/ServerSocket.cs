using System.Net.Security;
using System.Net.WebSockets;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>
/// The WebSocket of a guild server. The usual one would follow a server to any other address, and the hub's client would keep a
/// message of any length in memory until its end arrives.
/// </summary>
internal sealed class ServerSocket(WebSocket socket) : WebSocket
{
    /// <summary>Ends each message of the hub, and does not occur inside one.</summary>
    private const byte MessageEnd = 0x1E;

    /// <summary>A server disconnects a game before that much waits to be sent to it. A character takes up to three bytes.</summary>
    private static readonly int LongestMessage = 4 * GuildLimits.Default.UnsentCharacters;

    private int length;

    public override WebSocketCloseStatus? CloseStatus => socket.CloseStatus;

    public override string? CloseStatusDescription => socket.CloseStatusDescription;

    public override WebSocketState State => socket.State;

    public override string? SubProtocol => socket.SubProtocol;

    public static async ValueTask<WebSocket> Connect(Uri address, RemoteCertificateValidationCallback isTrusted, CancellationToken stop)
    {
        using HttpMessageInvoker http = new(new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            UseProxy = !address.IsLoopback,
            SslOptions = new SslClientAuthenticationOptions { RemoteCertificateValidationCallback = isTrusted },
        });
        ClientWebSocket socket = new();

        // Firewalls in front of a public server may refuse a request that names no program.
        socket.Options.SetRequestHeader("User-Agent", "Gatebreakers");
        try
        {
            await socket.ConnectAsync(address, http, stop);
            return new ServerSocket(socket);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// <exception cref="InvalidDataException">The message is too long. The hub's client then closes the connection.</exception>
    public override async Task<WebSocketReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken)
    {
        WebSocketReceiveResult result = await socket.ReceiveAsync(buffer, cancellationToken);
        int end = buffer[..result.Count].AsSpan().LastIndexOf(MessageEnd);
        length = end < 0 ? length + result.Count : result.Count - end - 1;
        return length <= LongestMessage ? result : throw new InvalidDataException("The server sends a message without end.");
    }

    public override Task SendAsync(ArraySegment<byte> buffer, WebSocketMessageType messageType, bool endOfMessage, CancellationToken cancellationToken) =>
        socket.SendAsync(buffer, messageType, endOfMessage, cancellationToken);

    public override Task CloseAsync(WebSocketCloseStatus closeStatus, string? statusDescription, CancellationToken cancellationToken) =>
        socket.CloseAsync(closeStatus, statusDescription, cancellationToken);

    public override Task CloseOutputAsync(WebSocketCloseStatus closeStatus, string? statusDescription, CancellationToken cancellationToken) =>
        socket.CloseOutputAsync(closeStatus, statusDescription, cancellationToken);

    public override void Abort() => socket.Abort();

    public override void Dispose() => socket.Dispose();
}
