/*
 * Draws a water jet from its object's origin along the local x axis. Its owner sets Length and
 * Width, and may change them while it is shown. OnUpdate only adds up the age, from which Draw
 * works out the flow of the streaks and the trembling of band and foam.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A jet along its object's forward axis: a band with streaks that flow outwards, and foam at both ends.</summary>
public sealed class WaterJetGraphic : Graphic
{
    private const float FlowSpeed = 9;
    private const float StreakPitch = 1.3f;

    private readonly Sprite band = Sprites.Get("guild-shots/jet");
    private readonly Sprite streak = Sprites.Get("guild-shots/jet.streak");
    private readonly Sprite foam = Sprites.Get("guild-shots/foam");
    private float age;

    public WaterJetGraphic() => DrawLayer = DrawLayers.Shots;

    public float Length { get; set; }

    public float Width { get; set; }

    /// <summary>
    /// One width of margin on each side leaves room for the glow and the foam, which reach beyond
    /// the band.
    /// </summary>
    public override Bounds Bounds => BoundsOf(new Bounds(new Vector2(-Width), new Vector2(Length + Width, Width)));

    public override void Draw(Batch batch)
    {
        Matrix3x2 matrix = Object.DrawMatrix;
        // The minimum keeps the line from shrinking to a point when the length is zero, as it is
        // when a pillar starts to rise.
        ReadOnlySpan<Vector2> line = [Vector2.Zero, new Vector2(MathF.Max(Length - Width * 0.3f, 0.01f), 0)];
        batch.Line(matrix, line, Width * 1.6f, ElementShades.Enemy.Base.Faded(0.2f), isGlow: true);
        batch.Ribbon(band, matrix, line, Width * (1.05f + 0.04f * MathF.Sin(age * 40)), Color.White);

        int side = 1;
        // Streaks change sides, so the pattern repeats after two pitches, 2.6 units. Wrapping
        // there puts each streak on the side it had before, and the flow shows no jump.
        for (float along = age * FlowSpeed % (StreakPitch * 2) - StreakPitch; along < Length - Width; along += StreakPitch, side = -side)
        {
            if (along > Width * 0.5f)
                Stamp(streak, new Vector2(along, side * Width * 0.27f), Width, matrix, batch);
        }

        Stamp(foam, new Vector2(Width * 0.1f, 0), Width * (0.75f + 0.06f * MathF.Sin(age * 23)), matrix, batch);
        Stamp(foam, line[1], Width * (1 + 0.08f * MathF.Sin(age * 31)), matrix, batch);
    }

    protected override void OnUpdate(float delta) => age += delta;

    private static void Stamp(Sprite sprite, Vector2 at, float scale, in Matrix3x2 matrix, Batch batch) =>
        batch.Sprite(sprite, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(at) * matrix);
}
