using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Server;

/// <summary>A store behind a SignalR hub.</summary>
public sealed class GuildServer(WebApplication app, Store store, string databaseName, GuildAddress address) : IAsyncDisposable
{
    private const string HealthPath = "/health";

    /// <summary>
    /// How much of what a client sends too fast is kept in memory, once by the socket and once by the hub; the rest stays with
    /// the client. A longer message passes in pieces.
    /// </summary>
    private const int UnreadBytes = 16 * 1024;

    /// <summary>Clients send a sign of life every five seconds.</summary>
    private static readonly TimeSpan ClientTimeout = TimeSpan.FromSeconds(20);

    public string DatabaseName => databaseName;

    public GuildAddress Address => address;

    public static async Task<GuildServer> Start(ServerOptions options, TimeProvider time)
    {
        Database database = options.CreateDatabase();
        Task<Store> opening = Task.Run(() => Store.Open(database, time, options.Limits, ServerLog.Warn));
        ServerCertificate? certificate = options.IsPublic ? ServerCertificate.Load(options) : null;
        WebApplicationBuilder builder = CreateBuilder(options, certificate);

        Store store = await opening;
        builder.Services.AddSingleton(store).AddSingleton<Admission>().AddSingleton(new ServerNames(certificate, options.Host)).AddHostedService(_ => new Maintenance(store, time, certificate));
        WebApplication app = builder.Build();
        app.Use(async (context, next) =>
        {
            await store.Rates.Wait(ERate.Requests, RemoteAddress.NameOf(context.Connection.RemoteIpAddress), context.RequestAborted);
            if (IsServed(context))
                await next(context);
            else
                context.Response.StatusCode = StatusCodes.Status404NotFound;
        });
        app.MapHub<GuildHub>(GuildAddress.HubPath, static hub => (hub.Transports, hub.ApplicationMaxBufferSize) = (HttpTransportType.WebSockets, UnreadBytes));
        app.MapGet(HealthPath, async context =>
        {
            bool isHealthy = await store.IsHealthy();
            context.Response.StatusCode = isHealthy ? StatusCodes.Status200OK : StatusCodes.Status503ServiceUnavailable;
            await context.Response.WriteAsync(isHealthy ? "ok\n" : "the database does not work\n");
        });

        try
        {
            await app.StartAsync();
        }
        catch (Exception error) when (error is IOException or SocketException)
        {
            throw new IOException($"Port {options.Port} cannot be opened: {error.GetBaseException().Message}", error);
        }

        UriBuilder url = new(app.Urls.First()) { Host = options.IsPublic ? options.Host ?? Dns.GetHostName() : "127.0.0.1" };
        return new GuildServer(app, store, database.Name, new GuildAddress(url.Uri, certificate?.Fingerprint ?? ""));
    }

    /// <summary>Completes after Ctrl+C or a termination signal.</summary>
    public Task WaitForShutdown() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.StopAsync();
        await app.DisposeAsync();
        await store.DisposeAsync();
    }

    /// <summary>The hub would also answer negotiations, which cost memory and which the game does not use.</summary>
    private static bool IsServed(HttpContext context) =>
        HttpMethods.IsGet(context.Request.Method) && (context.Request.Path == HealthPath || (context.Request.Path == GuildAddress.HubPath && context.Request.Query.Count == 0));

    private static WebApplicationBuilder CreateBuilder(ServerOptions options, ServerCertificate? certificate)
    {
        // An empty builder has no logging, so no library can write a request into the log.
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Limits.KeepAliveTimeout = ClientTimeout;
            kestrel.Limits.RequestHeadersTimeout = ClientTimeout;
            kestrel.Limits.MaxRequestBodySize = 0;
            if (certificate == null)
                kestrel.Listen(IPAddress.Loopback, options.Port, Configure);
            else
                kestrel.ListenAnyIP(options.Port, Configure);

            void Configure(ListenOptions listener)
            {
                // Admission comes first: it has to close a socket before TLS costs anything.
                listener.Protocols = HttpProtocols.Http1;
                listener.Use(kestrel.ApplicationServices.GetRequiredService<Admission>().Limit);
                if (certificate != null)
                    listener.UseHttps(certificate.Tls);
            }
        });
        builder.Services.Configure<SocketTransportOptions>(static sockets => sockets.MaxReadBufferSize = UnreadBytes);
        builder.Services.Configure<HostOptions>(static host => host.ShutdownTimeout = TimeSpan.FromSeconds(3));
        builder.Services.AddRoutingCore().AddSignalR(hub =>
        {
            // A request travels as a JSON string, whose escapes may double its length.
            hub.MaximumReceiveMessageSize = 2 * options.Limits.MessageBytes + 1024;
            hub.ClientTimeoutInterval = ClientTimeout;
            hub.KeepAliveInterval = ClientTimeout / 4;
        }).AddJsonProtocol(static json => json.PayloadSerializerOptions = GuildJson.Options);

        // Of two protocols with one name, the hub takes the later.
        builder.Services.AddSingleton<IHubProtocol, GameProtocol>();
        return builder;
    }
}
