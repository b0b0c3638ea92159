using System.Text.Json;

namespace Game.Online;

/// <summary>
/// Keeps the newest events in a file of the game's folder, one line of JSON each. Nothing leaves the machine. The file is
/// written in the background when the game is paused, once a minute, and at the end.
/// </summary>
public sealed class AnalyticsFile : IAnalyticsStore, IDisposable
{
    public const string FILE = "cloud/analytics.jsonl";

    private const int MostLines = 500;
    private const double SecondsBetweenWrites = 60;

    private readonly IStorage storage;
    private readonly SimulatedFailures failures;

    /// <summary>In UTF-8, each with its line break.</summary>
    private readonly Queue<byte[]> lines = new(MostLines + 1);

    private Task writing = Task.CompletedTask;
    private bool hasChanged;
    private double nextWrite = SecondsBetweenWrites;
    private string user = "";

    public AnalyticsFile(Host host, IStorage storage, SimulatedFailures failures)
    {
        (this.storage, this.failures) = (storage, failures);
        ReadOnlySpan<byte> kept = Read();
        foreach (Range line in kept.Split((byte)'\n'))
            if (!kept[line].IsEmpty)
                Keep(kept[line]);
        host.Paused += isPaused => Write(isDue: isPaused);
        host.Add(FramePhase.End, nameof(AnalyticsFile), _ => Write(isDue: RealTime.Now >= nextWrite));
    }

    public bool IsOn { get; private set; }

    public void SetCollection(bool isOn) => IsOn = isOn;

    public void SetUserId(string id) => user = id;

    public void SetUserProperty(string name, string value) => Log("user_property", [(name, value)]);

    public void Log(string name, IReadOnlyList<(string Name, object Value)> parameters)
    {
        if (!IsOn || failures[EService.Analytics] == EServiceBehaviour.Off)
            return;
        if (failures[EService.Analytics] == EServiceBehaviour.Failing)
            throw new IOException("Analytics do not work.");

        Keep(JsonSerializer.SerializeToUtf8Bytes(new
        {
            name,
            time = UtcClock.Now,
            user,
            parameters = parameters.ToDictionary(static one => one.Name, static one => one.Value),
        }));
        hasChanged = true;
    }

    public void Dispose()
    {
        writing.Wait();
        Write(isDue: true);
        writing.Wait();
    }

    private byte[]? Read()
    {
        try
        {
            return storage.Read(FILE);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.LogWarning($"[Analytics] {FILE} cannot be read and begins anew: {error.Message}");
            return null;
        }
    }

    private void Keep(ReadOnlySpan<byte> line)
    {
        lines.Enqueue([.. line, (byte)'\n']);
        if (lines.Count > MostLines)
            lines.Dequeue();
    }

    private void Write(bool isDue)
    {
        if (!isDue || !hasChanged || !writing.IsCompleted)
            return;

        hasChanged = false;
        nextWrite = RealTime.Now + SecondsBetweenWrites;
        MemoryStream content = new();
        foreach (byte[] line in lines)
            content.Write(line);
        writing = Write(content.ToArray());
    }

    // A method of its own, because its closure would otherwise be allocated in every frame.
    private Task Write(byte[] content) => Task.Run(() => Save(content));

    /// <summary>A failure is not reported to the player.</summary>
    private void Save(byte[] content)
    {
        try
        {
            storage.Write(FILE, content);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            hasChanged = true;
        }
    }
}
