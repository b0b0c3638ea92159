using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The stars that come back to the sky of the last room, one by one, after they have left Nightbriar's halo.</summary>
public sealed class ReturningStars : Graphic
{
    private const int Count = 90;
    private const float FirstAfter = 2.6f;
    private const float SecondsForAll = 4;

    private static readonly Bounds Sky = new(new Vector2(-13, 2.5f), new Vector2(21, 12));
    private static readonly Color Light = Color.Hex("FFF0A8");

    private readonly Sprite star = Sprites.Get("effects/p.star");
    private float age;

    public ReturningStars() => DrawLayer = DrawLayers.Far + 1;

    public override Bounds Bounds => Sky;

    public override void Draw(Batch batch)
    {
        for (int i = 0; i < Count; i++)
        {
            float shining = age - FirstAfter - SecondsForAll * i / Count;
            if (shining <= 0)
                return;

            float flare = 1.5f * MathF.Exp(-4 * shining);
            float size = (0.2f + 0.45f * Scatter.At(i, 0)) * (1 + flare + 0.2f * MathF.Sin(age * 3 + i));
            Vector2 place = Sky.Min + Sky.Size * new Vector2(Scatter.At(i, 1), Scatter.At(i, 2));
            batch.Sprite(star, Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(place), Light);
        }
    }

    protected override void OnUpdate(float delta) => age += delta;
}
