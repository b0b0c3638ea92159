using System.Net;
using Game.Online;

namespace Game.Tests;

public sealed class WebTests
{
    [Theory]
    [InlineData("""{ "success": true, "message": "hello", "data": [1] }""", HttpStatusCode.OK, true, "hello")]
    [InlineData("""{ "success": false, "message": "guild is full" }""", HttpStatusCode.OK, false, "guild is full")]
    [InlineData("<html>", HttpStatusCode.OK, false, null)]
    [InlineData("", HttpStatusCode.OK, false, null)]
    [InlineData("{}", HttpStatusCode.InternalServerError, false, null)]
    public void Every_request_gets_an_answer(string body, HttpStatusCode code, bool isSuccess, string? message)
    {
        using Host host = new();
        ApiManager api = new(new WebSettings { ApiUrl = "http://localhost/" }, new HttpClient(new Server(body, code)));
        Package answer = host.WaitFor(api.GetData(ApiEndPoint.onGetGuild));

        Assert.Equal(isSuccess, answer.Success);
        Assert.Equal(message ?? answer.Message, answer.Message);
        Assert.NotEmpty(answer.Message!);
    }

    [Theory]
    [InlineData("localhost/")]
    [InlineData("ftp://localhost/")]
    [InlineData("http:// localhost/")]
    public void A_wrong_address_is_reported_in_the_answer(string address)
    {
        using Host host = new();
        string? error = null;

        Assert.False(host.WaitFor(new ApiManager(new WebSettings { ApiUrl = address }, new HttpClient()).GetData("")).Success);
        new WebhookLog(new WebSettings { LogWebhook = address }, new HttpClient()).PostMessage("lost", onError: text => error = text);
        Assert.True(host.RunUntil(() => error != null, 5));
    }

    [Fact]
    public void Nothing_is_sent_unless_an_address_is_set()
    {
        using Host host = new();
        Server server = new("{}", HttpStatusCode.OK);
        HttpClient web = new(server);

        Assert.False(host.WaitFor(new ApiManager(new WebSettings(), web).PostData("", [])).Success);
        new WebhookLog(new WebSettings(), web).PostMessage("lost");
        host.Run(2);
        Assert.Null(server.Asked);

        bool isSent = false;
        new WebhookLog(new WebSettings { LogWebhook = "http://localhost/log" }, web).PostMessage("found", () => isSent = true);
        Assert.True(host.RunUntil(() => isSent, 5));
        Assert.Contains("```found```", server.Asked);
    }

    private sealed class Server(string body, HttpStatusCode code) : HttpMessageHandler
    {
        public string? Asked;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken end)
        {
            Asked = request.Content == null ? "" : WebUtility.UrlDecode(await request.Content.ReadAsStringAsync(end));
            return new HttpResponseMessage(code) { Content = new StringContent(body) };
        }
    }
}
