namespace Engine;

/// <summary>Counts the particles of a host, so that a busy fight stays readable and quick.</summary>
public sealed class ParticleBudget
{
    public const int MOST = 150;

    // Above this the player's own effects step back behind the danger.
    private const int Many = 80;

    private ulong effects;

    public int Alive { get; internal set; }

    public bool IsFull => Alive >= MOST;

    internal float OpacityOfOurs => Alive > Many ? 0.7f : 1;

    /// <summary>Dice of its own for each effect: what is only seen must not change what is played.</summary>
    internal RandomSource CreateDice() => new(++effects);
}

public sealed partial class Host
{
    public ParticleBudget Particles { get; } = new();
}
