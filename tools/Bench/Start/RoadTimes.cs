namespace Bench.Start;

/// <summary>The best of several ways from the program's start into a level.</summary>
/// <param name="StartToHome">Seconds, with the rests that the game makes on purpose.</param>
/// <param name="MemoryAtHome">Megabytes, besides pictures.</param>
/// <param name="ToLevel">Seconds of work from the play button on, without the rests.</param>
internal sealed record RoadTimes(double StartToHome, double MemoryAtHome, double ToLevel);
