namespace Play;

/// <summary>One stage as a bot played it.</summary>
/// <param name="Stage">Counted from 1.</param>
/// <param name="Seconds">Battle time from entering the room until it was clear, or until the run ended in it.</param>
/// <param name="Health">The hero's share of health at that moment.</param>
public sealed record StageReport(int Stage, int Room, string Map, double Seconds, float Health, bool IsCleared)
{
    /// <summary>The hero's share of health on entering.</summary>
    public float HealthAtDoor { get; init; }

    /// <summary>Battle time from entering the room until leaving it.</summary>
    public double SecondsInRoom { get; init; }
}
