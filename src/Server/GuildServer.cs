using System.Net;
using Microsoft.AspNetCore.Http.Connections;

namespace Server;

/// <summary>A store behind a SignalR hub.</summary>
public sealed class GuildServer(WebApplication app, Store store, string databaseName, GuildAddress address) : IAsyncDisposable
{
    /// <summary>Clients send a sign of life every five seconds.</summary>
    private static readonly TimeSpan ClientTimeout = TimeSpan.FromSeconds(20);

    public string DatabaseName => databaseName;

    public GuildAddress Address => address;

    public static async Task<GuildServer> Start(ServerOptions options, TimeProvider time)
    {
        Database database = options.CreateDatabase();
        Task<Store> opening = Task.Run(() => Store.Open(database, time, options.Limits, Console.Error.WriteLine));
        ServerCertificate? certificate = options.IsPublic ? ServerCertificate.Load(options) : null;
        WebApplicationBuilder builder = CreateBuilder(options, certificate);

        Store store = await opening;
        builder.Services.AddSingleton(store).AddSingleton<Admission>().AddHostedService<Maintenance>();
        WebApplication app = builder.Build();
        app.MapHub<GuildHub>(GuildAddress.HubPath, static hub => hub.Transports = HttpTransportType.WebSockets);
        app.MapGet("/health", async context =>
        {
            bool isHealthy = await store.IsHealthy();
            context.Response.StatusCode = isHealthy ? StatusCodes.Status200OK : StatusCodes.Status503ServiceUnavailable;
            await context.Response.WriteAsync(isHealthy ? "ok\n" : "the database does not work\n");
        });

        await app.StartAsync();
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

    private static WebApplicationBuilder CreateBuilder(ServerOptions options, ServerCertificate? certificate)
    {
        // An empty builder has no logging, so no library can write a request into the log.
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            if (certificate == null)
                kestrel.Listen(IPAddress.Loopback, options.Port);
            else
                kestrel.ListenAnyIP(options.Port, listener => listener.UseHttps(certificate.HttpsOptions));
        });
        builder.Services.Configure<HostOptions>(static host => host.ShutdownTimeout = TimeSpan.FromSeconds(3));
        builder.Services.AddRoutingCore().AddSignalR(hub =>
        {
            // A request travels as a JSON string, whose escapes may double its length.
            hub.MaximumReceiveMessageSize = 2 * options.Limits.MessageBytes + 1024;
            hub.ClientTimeoutInterval = ClientTimeout;
            hub.KeepAliveInterval = ClientTimeout / 4;
        }).AddJsonProtocol(static json => json.PayloadSerializerOptions = GuildJson.Options);
        return builder;
    }
}
