namespace Engine;

/// <summary>Sounds that are made louder, softer or silent together.</summary>
public sealed class SoundGroup
{
    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Off, its sounds go on in silence.</summary>
    public bool IsOn { get; set; } = true;

    internal float Gain => IsOn ? Volume : 0;
}
