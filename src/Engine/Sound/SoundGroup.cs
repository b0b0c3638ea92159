namespace Engine;

/// <summary>Sounds with a common volume.</summary>
public sealed class SoundGroup
{
    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Whether the group can be heard. Otherwise its sounds continue silently.</summary>
    public bool IsOn { get; set; } = true;

    internal float Gain => IsOn ? Volume : 0;
}
