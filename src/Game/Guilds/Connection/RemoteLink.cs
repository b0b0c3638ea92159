/*
 * Carries numbered requests to a guild server over a SignalR hub and raises Received for each
 * message that arrives. Open starts the hub and leaves SendAll running, which empties the channel
 * that Send fills. Dispose, a closed hub and a failed send all complete that channel, which ends
 * SendAll and with it the hub. A completed channel takes no more requests, so a new connection
 * needs a new link.
 */
using System.Net.Security;
using System.Net.WebSockets;
using System.Security.Cryptography.X509Certificates;
using System.Threading.Channels;
using GuildProtocol;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.Http.Connections.Client;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace Game.Guilds;

/// <summary>One WebSocket connection to a guild server. All of its work runs on the thread pool.</summary>
public sealed class RemoteLink(GuildAddress address) : IGuildLink
{
    private static readonly TimeSpan KeepAlive = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan ServerTimeout = TimeSpan.FromSeconds(20);

    private readonly Channel<(long Number, string Request)> outgoing = Channel.CreateUnbounded<(long, string)>(new UnboundedChannelOptions { SingleReader = true });
    private volatile bool isClosed;
    /// <summary>
    /// Set by IsTrusted during the TLS handshake. Open reads it when the start fails, to throw this
    /// reason instead of the general connection error.
    /// </summary>
    private string? refusal;

    public event Action<ServerMessage>? Received;

    public bool IsClosed => isClosed;

    public string ServerName => address.Name;

    public Task Open() => Task.Run(async () =>
    {
        HubConnection hub = Build();
        try
        {
            await hub.StartAsync();
        }
        catch
        {
            Dispose();
            await hub.DisposeAsync();
            if (refusal != null)
                throw new GuildRefusedException(refusal);
            throw;
        }

        // Not awaited, so Open finishes once the hub is connected. If the link was disposed
        // meanwhile, the channel is already complete, and SendAll sends what is queued and then
        // closes the hub.
        _ = SendAll(hub);
    });

    /// <summary>
    /// After Dispose the write returns false and the request is dropped without an exception.
    /// </summary>
    public void Send(long number, string request) => outgoing.Writer.TryWrite((number, request));

    public void Dispose()
    {
        isClosed = true;
        // Several paths can lead here for one link, and Complete would throw the second time.
        outgoing.Writer.TryComplete();
    }

    private HubConnection Build()
    {
        // Without negotiation, a balancer in front of several servers needs no sticky sessions.
        HubConnection hub = new HubConnectionBuilder()
            .WithUrl(address.Hub, HttpTransportType.WebSockets, http => (http.SkipNegotiation, http.WebSocketFactory) = (true, Connect))
            .WithKeepAliveInterval(KeepAlive)
            .WithServerTimeout(ServerTimeout)
            .AddJsonProtocol(static json => json.PayloadSerializerOptions = GuildJson.Options)
            .Build();
        hub.On<ServerMessage[]>(ServerMessage.ReceiveMethod, messages => Array.ForEach(messages, message => Received?.Invoke(message)));
        hub.Closed += _ =>
        {
            Dispose();
            return Task.CompletedTask;
        };
        return hub;
    }

    private ValueTask<WebSocket> Connect(WebSocketConnectionContext context, CancellationToken stop) =>
        ServerSocket.Connect(context.Uri, (_, certificate, _, errors) => certificate != null && IsTrusted(certificate, errors), stop);

    private bool IsTrusted(X509Certificate certificate, SslPolicyErrors errors)
    {
        string found = GuildAddress.FingerprintOf(certificate), expected = address.Fingerprint;
        // An address without a fingerprint leaves the decision to the usual certificate check.
        // With one, only an exact match counts, whatever the errors say.
        if (expected == "" ? errors == SslPolicyErrors.None : found == expected)
            return true;

        // If ABCD is found, an expected AB is an address cut short, but AX is a wrong one.
        if (GuildAddress.NeedsFingerprint(certificate) && found.StartsWith(expected, StringComparison.Ordinal))
            refusal = GuildFailures.IncompleteAddress;
        else if (expected != "")
            refusal = $"{GuildFailures.WrongFingerprint}: {found}.";
        return false;
    }

    /// <summary>One sender keeps the requests in order. It closes the connection when the link is disposed or a request cannot be sent.</summary>
    private async Task SendAll(HubConnection hub)
    {
        try
        {
            await foreach ((long number, string request) in outgoing.Reader.ReadAllAsync())
                await hub.SendAsync(ServerMessage.SendMethod, number, request);
        }
        finally
        {
            Dispose();
            await hub.DisposeAsync();
        }
    }
}
