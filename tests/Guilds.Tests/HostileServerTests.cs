using System.Net.WebSockets;
using System.Text;
using Game.Guilds;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Guilds.Tests;

/// <summary>The game's link to servers that no operator would run.</summary>
public sealed class HostileServerTests
{
    [Fact]
    public async Task A_game_talks_only_to_the_address_that_the_player_has_given()
    {
        int visits = 0;
        await using WebApplication other = await Start(_ =>
        {
            visits++;
            return Task.CompletedTask;
        });
        await using WebApplication server = await Start(context =>
        {
            context.Response.Redirect(new GuildAddress(new Uri(other.Urls.First())).Hub.ToString());
            return Task.CompletedTask;
        });

        using RemoteLink link = new(AddressOf(server));
        await Assert.ThrowsAsync<WebSocketException>(link.Open);

        Assert.Equal((0, true), (visits, link.IsClosed));
    }

    /// <summary>Firewalls in front of a public server may refuse requests that do not say it.</summary>
    [Fact]
    public async Task A_game_says_which_program_it_is()
    {
        string program = "";
        await using WebApplication server = await Start(context =>
        {
            program = $"{context.Request.Headers.UserAgent}";
            return Task.CompletedTask;
        });

        using RemoteLink link = new(AddressOf(server));
        await Assert.ThrowsAsync<WebSocketException>(link.Open);

        Assert.Equal("Gatebreakers", program);
    }

    [Theory]
    [InlineData("")]
    [InlineData("{}\u001e")]
    [InlineData("{}\u001e{\"type\":6}\u001e")]
    public async Task A_link_ends_when_a_message_grows_longer_than_any_server_would_send(string beginning)
    {
        const int endless = 400;
        int sent = 0;
        await using WebApplication server = await Start(async context =>
        {
            using WebSocket socket = await context.WebSockets.AcceptWebSocketAsync();
            await socket.SendAsync(Encoding.UTF8.GetBytes(beginning), WebSocketMessageType.Text, endOfMessage: true, default);
            byte[] megabyte = Encoding.UTF8.GetBytes(new string('x', 1024 * 1024));

            // For a moment, the server can go on sending to a socket that is closed already.
            for (; sent < endless; sent++, await Task.Delay(10))
                await socket.SendAsync(megabyte, WebSocketMessageType.Text, endOfMessage: true, context.RequestAborted);
        });

        using RemoteLink link = new(AddressOf(server));
        await Task.WhenAny(link.Open());
        await TestSite.Eventually(() => Task.FromResult(link.IsClosed));

        Assert.InRange(sent, 7, endless / 2);
    }

    private static GuildAddress AddressOf(WebApplication server) => GuildAddress.Parse(server.Urls.First());

    private static async Task<WebApplication> Start(RequestDelegate handler)
    {
        WebApplicationBuilder builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        WebApplication app = builder.Build();
        app.UseWebSockets();
        app.Run(handler);
        await app.StartAsync();
        return app;
    }
}
