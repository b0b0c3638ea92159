/*
 * Draws the beam along the X axis of its object's own space and lets the object's matrix place it;
 * Openness scales the thickness and the ends, not the length.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A boss's beam: an outlined band with a spinning star at either end.</summary>
public sealed class BossBeamGraphic() : BeamGraphic(ElementShades.Enemy)
{
    private const float SpinSpeed = 9;

    private readonly Sprite band = Sprites.Get("boss-objects/laser.beam");
    private readonly Sprite star = Sprites.Get("boss-objects/laser.start");
    private readonly Sprite glow = Sprites.Get("effects/p.glow");

    public override void Draw(Batch batch)
    {
        Matrix3x2 matrix = Object.DrawMatrix;
        ReadOnlySpan<Vector2> line = [Vector2.Zero, new Vector2(Length, 0)];

        // At Width 0.6 and Openness 1 this glow is 1.2 wide and the band 0.66, so it shows past
        // both edges.
        batch.Line(matrix, line, Width * 2 * Openness, ElementShades.Enemy.Base.Faded(0.25f), isGlow: true);
        batch.Ribbon(band, matrix, line, Width * 1.1f * Openness, Color.White);

        foreach (Vector2 end in line)
        {
            Matrix3x2 there = Matrix3x2.CreateTranslation(end) * matrix;

            batch.Sprite(glow, Matrix3x2.CreateScale(2.6f * Openness) * there, ElementShades.Enemy.Base.Faded(0.5f), 0, true);
            // Rotating before the move to the end spins the star about its own centre.
            batch.Sprite(star, Matrix3x2.CreateScale(Openness) * Matrix3x2.CreateRotation(Age * SpinSpeed) * there);
        }
    }
}
