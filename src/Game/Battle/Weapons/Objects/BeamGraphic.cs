using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A beam of light from its object to the right: a white core in a trembling glow.</summary>
public class BeamGraphic(Shades shades) : Graphic
{
    private const float OpensIn = 0.08f;

    public float Length { get; set; }

    public float Width { get; init; } = 0.5f;

    /// <summary>A muzzle that moves between fixed steps; the beam is drawn from there.</summary>
    public FigurePoint? Muzzle { get; set; }

    public override Bounds Bounds => BoundsOf(new Bounds(new Vector2(0, -Width), new Vector2(Length, Width)));

    /// <summary>Seconds since the beam was switched on.</summary>
    protected float Age { get; private set; }

    /// <summary>The factor of the width: it opens quickly, then trembles around 1.</summary>
    protected float Openness => MathF.Min(Age / OpensIn, 1) * (1 + 0.12f * MathF.Sin(Age * 70));

    public override void Draw(Batch batch)
    {
        Matrix3x2 matrix = Object.DrawMatrix;
        if (Muzzle is { IsAlive: true })
            matrix.Translation = Muzzle.DrawnPosition;

        ReadOnlySpan<Vector2> line = [Vector2.Zero, new Vector2(Length, 0)];
        float open = Openness;
        batch.Line(matrix, line, Width * 2.6f * open, shades.Dark.Faded(0.35f), isGlow: true);
        batch.Line(matrix, line, Width * 1.2f * open, shades.Base);
        batch.Line(matrix, line, Width * 0.55f * open, Color.White);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Age = 0;
    }

    protected override void OnUpdate(float delta) => Age += delta;
}
