namespace Play;

/// <summary>How a stranger fared in the tutorial battle.</summary>
/// <param name="Problem">Where he got stuck; null if he reached the campaign.</param>
/// <param name="SecondsUnguided">The longest stretch of play with neither a prompt nor an open portal.</param>
/// <param name="Lessons">In the order of their first showing.</param>
public sealed record StrangerReport(string? Problem, double Seconds, double SecondsUnguided, IReadOnlyList<string> Lessons);
