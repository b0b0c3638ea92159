namespace Engine;

/// <summary>The interpolation from the previous key to this one.</summary>
public enum Pace
{
    /// <summary>Flat at extrema, and continuous through the keys between them.</summary>
    Smooth,
    Even,

    /// <summary>Starts slowly and ends at full speed, for hits.</summary>
    Rush,

    /// <summary>Starts at full speed and slows down, for recoils.</summary>
    Brake,

    /// <summary>Overshoots slightly and returns.</summary>
    Beyond,

    /// <summary>Keeps the previous value until the time of this key.</summary>
    Jump,
}

/// <summary>A value of a <see cref="KeyCurve"/> at one time. Can be written as (0.2f, 45) or (0.2f, 45, Pace.Rush).</summary>
public readonly record struct PoseKey(float Time, float Value, Pace Pace = Pace.Smooth)
{
    public static implicit operator PoseKey((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator PoseKey((float Time, float Value, Pace Pace) key) => new(key.Time, key.Value, key.Pace);
}
