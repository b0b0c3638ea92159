namespace Engine;

/// <summary>Counts the particles of a host, to keep busy fights readable and fast.</summary>
public sealed class ParticleBudget
{
    public const int MOST = 150;

    // Above this count, the player's own effects have fewer particles, so that dangers stay visible.
    private const int Many = 80;

    private ulong effects;

    public int Alive { get; internal set; }

    public bool IsFull => Alive >= MOST;

    internal float OpacityOfOurs => Alive > Many ? 0.7f : 1;

    /// <summary>A separate random source for each effect, so that visuals never change the game's random sequence.</summary>
    internal RandomSource CreateDice() => new(++effects);
}

public sealed partial class Host
{
    public ParticleBudget Particles { get; } = new();
}
