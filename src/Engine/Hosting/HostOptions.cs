namespace Engine;

/// <summary>The options of a host. The defaults give a silent, in-memory game for tests.</summary>
public sealed record HostOptions
{
    /// <summary>The same seed and input give the same result. Null gives a different result each time.</summary>
    public ulong? Seed { get; init; } = 1;

    /// <summary>The folder for persistent files. Without one, files are kept in memory.</summary>
    public string? Folder { get; init; }

    /// <summary>Files to use in place of <see cref="Folder"/>, for example memory that outlives a host in a test.</summary>
    public IStorage? Storage { get; init; }

    /// <summary>A folder that several programs may use at the same time. The game decides what to store there.</summary>
    public string? SharedFolder { get; init; }

    /// <summary>The initial date, or null to derive it from <see cref="DeviceClock"/>.</summary>
    public DateTime? UtcStart { get; init; } = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>The device's clock, which the player can set.</summary>
    public Func<DateTime> DeviceClock { get; init; } = static () => DateTime.UtcNow;

    /// <summary>The two-letter code of the system's language, if it is known.</summary>
    public string? Language { get; init; }

    /// <summary>Whether anyone looks at the game. Effects without viewers emit no particles; nothing else in the game depends on them.</summary>
    public bool HasViewers { get; init; } = true;

    /// <summary>Rethrows the first logged error at the end of the frame, so that it fails the test.</summary>
    public bool FailsOnError { get; init; } = true;

    /// <summary>
    /// Turns on checks for mistakes in the code that are too slow or too harsh for players; see <see cref="Host.FailAtEnd"/>.
    /// Test projects set the runtime switch, so every host in a test is strict.
    /// </summary>
    public bool IsStrict { get; init; } = AppContext.TryGetSwitch("Engine.StrictHosts", out bool isStrict) && isStrict;

    /// <summary>Whether developer tools are available.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>Log lines of this level and above also go to the console; null writes none.</summary>
    public LogLevel? ConsoleLevel { get; init; }
}
