namespace Engine;

/// <summary>How a value gets from the key before to its own key.</summary>
public enum Pace
{
    /// <summary>Rests at high and low points and flows through the keys between them.</summary>
    Smooth,
    Even,

    /// <summary>Starts slowly and arrives at full speed: a blow.</summary>
    Rush,

    /// <summary>Starts at full speed and comes to rest: a recoil.</summary>
    Brake,

    /// <summary>Shoots a little beyond its aim and swings back.</summary>
    Beyond,

    /// <summary>Stays as it was and changes at once when the key's time has come.</summary>
    Jump,
}

/// <summary>One value at one time of a <see cref="KeyCurve"/>; written as (0.2f, 45) or (0.2f, 45, Pace.Rush).</summary>
public readonly record struct PoseKey(float Time, float Value, Pace Pace = Pace.Smooth)
{
    public static implicit operator PoseKey((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator PoseKey((float Time, float Value, Pace Pace) key) => new(key.Time, key.Value, key.Pace);
}
