/*
 * Draws a glow, a flickering blaze and three chevrons around one enemy. All movement is computed
 * from the clock, so the aura keeps no animation state of its own.
 */
using System.Numerics;
using Game.Battle;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The violet aura of a strengthened enemy, with rising chevrons.</summary>
internal sealed class PersistentAura : Graphic
{
    private const int Chevrons = 3;

    private static readonly Color Light = Color.Hex("D05CFF");

    private readonly Sprite blaze = Sprites.Get("tower-objects/blaze");
    private readonly Sprite chevron = Sprites.Get("tower-objects/chevron");
    private readonly ActorBase enemy;

    public PersistentAura(ActorBase enemy) => (this.enemy, DrawLayer) = (enemy, DrawLayers.Enemies - 1);

    public override Bounds Bounds => BoundsOf(Bounds.Around(Vector2.Zero, new Vector2(4)));

    public override void Draw(Batch batch)
    {
        if (enemy.IsDead)
            return;

        Matrix3x2 matrix = Object.DrawMatrix;
        // Width and height change in opposite directions: at 0.06 the blaze is 0.94 wide and 1.06
        // high.
        float flicker = 0.06f * MathF.Sin(Clock.Now.Within(Periods.Waves) * 9);
        batch.Ellipse(matrix, Bounds.Around(Vector2.Zero, new Vector2(3.2f)), Light.WithAlpha(0.6f), Light.WithAlpha(0), solid: 0.3f);
        batch.Sprite(blaze, Matrix3x2.CreateScale(1 - flicker, 1 + flicker) * matrix);
        for (int i = 0; i < Chevrons; i++)
        {
            // The chevrons are a third of a cycle apart: at time 0 their ages are 0, 0.33 and
            // 0.67.
            float age = (Clock.Now * 0.9 + (double)i / Chevrons).Within(1);
            // The size is 0 at both ends of the age, which hides the jump from height 1.6 back to
            // 0.3.
            Matrix3x2 rising = Matrix3x2.CreateScale(MathF.Sin(age * MathF.PI)) with { Translation = new Vector2((i - 1) * 0.7f, 0.3f + age * 1.3f) };
            batch.Sprite(chevron, rising * matrix);
        }
    }
}
