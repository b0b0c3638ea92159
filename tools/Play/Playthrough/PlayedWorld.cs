namespace Play;

/// <summary>One world of a playthrough.</summary>
/// <param name="World">Counted from 1.</param>
public sealed record PlayedWorld(int World)
{
    /// <summary>The day on which it was won, counted from 1.</summary>
    public int Day { get; init; }

    /// <summary>In its battles.</summary>
    public double Hours { get; init; }

    public int Runs { get; init; }

    /// <summary>Cleared stages, over all runs.</summary>
    public int Stages { get; init; }

    /// <summary>What was gained and spent on the way.</summary>
    public Books Books { get; init; } = new();

    /// <summary>The player's belongings at the start of the first run.</summary>
    public Holdings? Start { get; init; }

    /// <summary>The player's belongings after the win.</summary>
    public Holdings? End { get; init; }
}
