using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The warning before a <see cref="FireRay"/>: the floor reddens, and arrows of heat rise from it.</summary>
public sealed class FloorGlow : Graphic
{
    public const string Address = "BossObject/FloorGlow";

    private const int Arrows = 15;
    private const float BrightestAfter = 1.5f;

    private readonly Sprite arrow = Sprites.Get("world8-shots/heat");
    private float age;

    public override Bounds Bounds => Bounds.Around(Position + new Vector2(0, FireRay.Size.Y / 2), FireRay.Size);

    public static SceneObject Create() => new() { Components = [new FloorGlow { DrawLayer = DrawLayers.Pickups }] };

    public override void Draw(Batch batch)
    {
        float heat = 0.45f + 0.55f * MathF.Min(age / BrightestAfter, 1);
        Color red = ElementShades.Enemy.Base;
        Vector2 half = new(FireRay.Size.X / 2, 0);

        batch.Gradient(Matrix3x2.Identity, Bounds, red.Faded(0.05f), red.Faded(0.75f * heat));
        batch.Line(Matrix3x2.Identity, [Position - half, Position + half], 0.24f * heat, ElementShades.Enemy.Light, red, 0.6f);
        for (int i = 0; i < Arrows; i++)
        {
            float rise = (age * 1.4f + i % 2 * 0.5f) % 1;
            Vector2 place = Position + new Vector2(((i + 0.5f) / Arrows - 0.5f) * FireRay.Size.X, 0.2f + rise * FireRay.Size.Y);
            batch.Sprite(arrow, Matrix3x2.CreateTranslation(place), Color.White.Faded(MathF.Sin(rise * MathF.PI)));
        }
    }

    protected override void OnUpdate(float delta) => age += delta;
}
