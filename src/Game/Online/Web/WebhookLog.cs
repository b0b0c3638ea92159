using Game.Core;

namespace Game.Online;

/// <summary>Sends single messages to the developers' channel. Nothing is kept for later and nothing tried again.</summary>
public sealed class WebhookLog(WebSettings settings, HttpClient web) : Owner
{
    private const float SecondsBefore = 1;
    private const float Timeout = 15;

    public override TimeKind Time => TimeKind.Real;

    /// <summary>The message as it is sent, with when and where it was written.</summary>
    public string GenerateMessage(string log) => string.Create(Formats.Culture,
        $"*{settings.Company} | {settings.Product}*\n{UtcClock.Now.ToLocalTime():dd/MM/yyyy, HH:mm:ss} | {Environment.MachineName}\n```{log}```\n");

    public async Task PostMessage(string message, Action? onSuccess = null, Action<string>? onError = null)
    {
        if (settings.LogWebhook == "")
        {
            onError?.Invoke("No address is set.");
            return;
        }

        await Wait(SecondsBefore);

        try
        {
            using var form = new FormUrlEncodedContent([new("content", GenerateMessage(message))]);
            using HttpResponseMessage answer = await Await(web.PostAsync(settings.LogWebhook, form), Timeout);
            answer.EnsureSuccessStatusCode();
        }
        catch (Exception error) when (error is HttpRequestException or TimeoutException or InvalidOperationException or NotSupportedException or UriFormatException)
        {
            onError?.Invoke(error.Message);
            return;
        }

        onSuccess?.Invoke();
    }
}
