using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Online;

/// <summary>
/// Lets developers make any stand-in fail. A file in the game's folder names the services that are not simply on, such as
/// <c>{ "Accounts": "Slow", "Store": "Twice" }</c>; tests and tools set the indexer.
/// </summary>
public sealed class SimulatedFailures : Owner
{
    public const string File = "cloud/services.json";

    private const float SlowSeconds = 10;

    private static readonly JsonSerializerOptions Json = new() { Converters = { new JsonStringEnumConverter() } };

    private readonly Dictionary<EService, EServiceBehaviour> behaviours = [];

    public SimulatedFailures(IStorage storage)
    {
        try
        {
            if (storage.Read(File) is not { } content)
                return;

            behaviours = JsonSerializer.Deserialize<Dictionary<EService, EServiceBehaviour>>(content, Json) ?? [];
            Logger.Log($"[Services] {string.Join(", ", behaviours.Select(static entry => $"{entry.Key} {entry.Value}"))}");
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Logger.LogWarning($"[Services] {File} cannot be read, all services are on: {error.Message}");
        }
    }

    public override TimeKind Time => TimeKind.Real;

    public EServiceBehaviour this[EService service]
    {
        get => behaviours.GetValueOrDefault(service);
        set => behaviours[service] = value;
    }

    /// <summary>Simulates the round trip of a request. Completes when the service answers; false when the answer is nonsense.</summary>
    /// <exception cref="IOException">The service refuses.</exception>
    public async Task<bool> Request(EService service)
    {
        switch (this[service])
        {
            case EServiceBehaviour.Off:
                await new TaskCompletionSource().Task;
                break;
            case EServiceBehaviour.Slow:
                await Wait(SlowSeconds);
                break;
            case EServiceBehaviour.Failing:
                throw new IOException($"{service} does not work.");
        }

        return this[service] != EServiceBehaviour.Nonsense;
    }

    /// <summary>Sends a notification of a service: once, or twice when that failure is chosen.</summary>
    public void Notify(EService service, Action send)
    {
        send();
        if (this[service] == EServiceBehaviour.Twice)
            send();
    }
}
