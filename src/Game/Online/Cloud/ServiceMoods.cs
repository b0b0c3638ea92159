using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Online;

/// <summary>The services of the world outside that this machine plays by itself.</summary>
public enum EService
{
    Cloud,
    Accounts,
    RemoteConfig,
    Time,
    Analytics,
}

/// <summary>How a service behaves.</summary>
public enum EServiceMood
{
    On,

    /// <summary>It never answers.</summary>
    Off,

    /// <summary>It answers after ten seconds.</summary>
    Slow,

    /// <summary>It answers with an error.</summary>
    Failing,

    /// <summary>It answers something that makes no sense.</summary>
    Nonsense,
}

/// <summary>
/// Lets developers make any service fail: one file in the game's folder names those that are not simply on, such as
/// <c>{ "Accounts": "Slow", "RemoteConfig": "Nonsense" }</c>.
/// </summary>
public sealed class ServiceMoods : Owner
{
    public const string FILE = "cloud/services.json";

    private const float SlowDelay = 10;

    private static readonly JsonSerializerOptions Json = new() { Converters = { new JsonStringEnumConverter() } };

    private readonly Dictionary<EService, EServiceMood> moods = [];

    public ServiceMoods(IStorage storage)
    {
        if (storage.Read(FILE) is not { } content)
            return;

        try
        {
            moods = JsonSerializer.Deserialize<Dictionary<EService, EServiceMood>>(content, Json) ?? [];
            Logger.Log($"[Services] {string.Join(", ", moods.Select(static entry => $"{entry.Key} {entry.Value}"))}");
        }
        catch (JsonException error)
        {
            Logger.Warn($"[Services] {FILE} is not understood, all services are on: {error.Message}");
        }
    }

    public override TimeKind Time => TimeKind.Real;

    public EServiceMood this[EService service] => moods.GetValueOrDefault(service);

    /// <summary>The way to a service. Completes when it answers, and says whether the answer can be used.</summary>
    public async Task<bool> Reach(EService service)
    {
        switch (this[service])
        {
            case EServiceMood.Off:
                await Until(static () => false);
                break;
            case EServiceMood.Slow:
                await Wait(SlowDelay);
                break;
            case EServiceMood.Failing:
                throw new IOException($"{service} does not work.");
        }

        return this[service] != EServiceMood.Nonsense;
    }
}
