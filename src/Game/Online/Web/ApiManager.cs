using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Online;

/// <summary>What the web interface answers, or what is said in its place when a request fails.</summary>
public sealed record Package(
    [property: JsonPropertyName("success")] bool Success,
    [property: JsonPropertyName("message")] string? Message,
    [property: JsonPropertyName("data")] JsonElement? Data = null);

/// <summary>Asks a web interface that speaks JSON. A failure is an answer too: nothing is thrown.</summary>
public sealed class ApiManager(WebSettings settings, HttpClient web)
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(15);

    /// <param name="path">One of <see cref="ApiEndPoint"/>.</param>
    public Task<Package> GetData(string path) => Ask(path, (address, end) => web.GetAsync(address, end));

    public Task<Package> PostData(string path, IEnumerable<KeyValuePair<string, string>> form) =>
        Ask(path, (address, end) => web.PostAsync(address, new FormUrlEncodedContent(form), end));

    private async Task<Package> Ask(string path, Func<string, CancellationToken, Task<HttpResponseMessage>> send)
    {
        if (settings.ApiUrl == "")
            return new Package(false, "No address is set.");

        try
        {
            using CancellationTokenSource end = new(Timeout);
            using HttpResponseMessage answer = await send(settings.ApiUrl + path, end.Token);
            answer.EnsureSuccessStatusCode();
            string text = await answer.Content.ReadAsStringAsync(end.Token);
            return JsonSerializer.Deserialize<Package>(text) ?? new Package(false, "The answer is empty.");
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or JsonException or InvalidOperationException or NotSupportedException or UriFormatException)
        {
            Logger.LogWarning($"[Web] {path}: {error.Message}");
            return new Package(false, error.Message);
        }
    }
}
