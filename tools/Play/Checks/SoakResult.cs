namespace Play;

/// <summary>What a series of runs in one game came to.</summary>
/// <param name="Fingerprint">Equal for two series that went the same way.</param>
public sealed record SoakResult(IReadOnlyList<RunReport> Runs, IReadOnlyList<string> Problems, string Fingerprint);
