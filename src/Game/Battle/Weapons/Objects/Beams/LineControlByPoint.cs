using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Puts the far end of a beam where a ray from its near end meets the first obstacle.</summary>
public sealed class LineControlByPoint : Component
{
    private const float FreeLength = 50;

    public required SceneObject P0 { get; init; }

    public required SceneObject P1 { get; init; }

    public int LayerMask { get; init; } = Layers.Ground;

    public float GetLength() => Vector2.Distance(P0.Position, P1.Position);

    protected override void OnUpdate(float delta)
    {
        Vector2 offset = Forward * FreeLength;
        P1.Position = Physics.Ray(P0.Position, offset, LayerMask)?.Point ?? P0.Position + offset;
    }
}
