using System.Numerics;

namespace Engine;

/// <summary>An offset during a tween. It is zero at the start and the end.</summary>
internal readonly record struct Swing(SwingKind Kind, Vector4 Strength, int Count, float Softness)
{
    private const float GoldenAngle = 2.399963f;

    public Vector4 At(float time) => Kind switch
    {
        SwingKind.Punch => Punch(time),
        SwingKind.Shake => Shake(time),
        SwingKind.Hop => Strength * Arc(time * Count % 1),
        _ => Vector4.Zero,
    };

    /// <summary>Swings with decreasing strength. Softness is how far it swings to the opposite side.</summary>
    private Vector4 Punch(float time)
    {
        float swing = MathF.Sin(time * Count * MathF.PI) * (1 - time);
        return Strength * (swing < 0 ? swing * Softness : swing);
    }

    /// <summary>Shakes in varying directions. With a softness of 0, it stays on one line.</summary>
    private Vector4 Shake(float time)
    {
        int number = (int)(time * Count);
        float angle = number * (MathF.PI + GoldenAngle * Softness);
        (float sin, float cos) = MathF.SinCos(angle);
        return Strength * new Vector4(cos, sin, cos, cos) * Arc(time * Count % 1) * (1 - time);
    }

    private static float Arc(float time) => 4 * time * (1 - time);
}

internal enum SwingKind
{
    None,
    Punch,
    Shake,
    Hop,
}
