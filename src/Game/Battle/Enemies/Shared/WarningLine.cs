using System.Numerics;

namespace Game.Battle;

/// <summary>Announces a beam with a dashed line on a pale band that is as wide as the beam will be.</summary>
public sealed class WarningLine : LineSimpleControl
{
    public required LineGraphic Band { get; init; }

    /// <summary>At scale 1.</summary>
    public required float BeamWidth { get; init; }

    protected override void Span(Vector2 from, Vector2 to)
    {
        base.Span(from, to);
        Band.Width = BeamWidth * Object.LocalScale.X;
        Band.Set(from, to);
    }
}
