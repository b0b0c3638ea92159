using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>
/// The warning before a dash: a band as high as the runner, with arrows that run along it. Its horizontal scale is its length,
/// and it ends at the first wall.
/// </summary>
public sealed class DashLane : Graphic
{
    public const string Address = "DashLane";

    private const float ArrowSpacing = 1.3f;
    private const float ArrowSpeed = 6;
    private const float EdgeWidth = 0.07f;

    /// <summary>The lane unrolls at this speed, in units a second.</summary>
    private const float GrowthSpeed = 70;

    private readonly Sprite arrow = Sprites.Get("world9-shots/lane");
    private float time;

    public float Height { get; set; }

    /// <summary>Until the dash begins.</summary>
    public float SecondsLeft { get; set; }

    /// <summary>1 to the right, -1 to the left.</summary>
    public float Side => MathF.Sign(Object.WorldMatrix.M11);

    public float Length { get; private set; }

    public override Bounds Bounds => Area(Length, Height / 2, Height);

    public override void Draw(Batch batch)
    {
        Color red = ElementShades.Enemy.Base;
        float shown = MathF.Min(Length, time * GrowthSpeed);
        float urgency = time / (time + MathF.Max(SecondsLeft, 0.01f));

        batch.Rectangle(Matrix3x2.Identity, Area(shown, Height / 2, Height), red.Faded(0.14f + 0.2f * urgency));
        batch.Rectangle(Matrix3x2.Identity, Area(shown, Height, EdgeWidth), red);
        batch.Rectangle(Matrix3x2.Identity, Area(shown, EdgeWidth / 2, EdgeWidth), red);

        for (float along = time * ArrowSpeed % ArrowSpacing; along < shown; along += ArrowSpacing)
        {
            Matrix3x2 matrix = Matrix3x2.CreateScale(new Vector2(Side, 1) * MathF.Sqrt(Height / 2)) * Matrix3x2.CreateTranslation(Position + new Vector2(along * Side, Height / 2));
            batch.Sprite(arrow, matrix, Color.White.Faded(MathF.Min(shown - along, 1)));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (time, Length) = (0, 0);
    }

    protected override void OnUpdate(float delta)
    {
        time += delta;
        Vector2 middle = Position + new Vector2(0, Height / 2);
        float reach = Object.WorldMatrix.M11;
        Length = MathF.Abs(Physics.Ray(middle, new Vector2(reach, 0), Layers.Ground | Layers.Barrier)?.Point.X - middle.X ?? reach);
    }

    private Bounds Area(float length, float y, float height) => Bounds.Around(Position + new Vector2(Side * length / 2, y), new Vector2(length, height));
}
