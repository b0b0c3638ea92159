using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Draws a <see cref="FireRay"/> as a row of flames that shoot up, flicker, and sink when its time is nearly over.</summary>
internal sealed class FloorFlames : Graphic
{
    private const int Count = 33;
    private const float GrowSeconds = 0.15f;
    private const float GlowHeight = 2.6f;

    private readonly Sprite flame = Sprites.Get("world8-shots/fire");
    private float age;

    public override Bounds Bounds => new(Position - new Vector2(FireRay.Size.X / 2, 0), Position + new Vector2(FireRay.Size.X / 2, GlowHeight));

    private AutoDestroyObject Lifetime => field ??= Get<AutoDestroyObject>();

    public override void Draw(Batch batch)
    {
        float grown = Math.Clamp(MathF.Min(age, Lifetime.TimeDestroy - age) / GrowSeconds, 0, 1);
        Color red = ElementShades.Enemy.Base;

        batch.Gradient(Matrix3x2.Identity, Bounds, red.Faded(0), red.Faded(0.35f * grown));
        for (int i = 0; i < Count; i++)
        {
            // Every second flame first, so that they stand in two rows.
            int place = i * 2 % Count;
            float wave = MathF.Sin(age * 13 + Scatter.At(place, 1) * MathF.Tau);
            float height = (place % 2 == 0 ? 1.05f : 0.7f) + 0.16f * wave;
            Vector2 foot = Position + new Vector2(((place + 0.5f) / Count - 0.5f) * FireRay.Size.X, 0);
            batch.Sprite(flame, Matrix3x2.CreateScale(wave < 0 ? -1 : 1, height * grown) with { Translation = foot });
        }
    }

    protected override void OnUpdate(float delta) => age += delta;
}
