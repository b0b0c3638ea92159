using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The warning line of an aimed attack or a laser: a white core in a wide red glow. It follows the point where it starts.</summary>
public sealed class AimLine : Graphic
{
    public const string Address = "AimLine";

    private const float CoreWidth = 0.06f;
    private const float GlowWidth = 0.3f;
    private const float PulseSpeed = 18;

    private Ref<SceneObject> triggerPoint;
    private Vector2 direction;
    private float length;

    public override Bounds Bounds => Bounds.Around((Start + End) / 2, Vector2.Abs(End - Start) + new Vector2(GlowWidth));

    public Vector2 Start => triggerPoint.Value?.DrawPosition ?? Position;

    public Vector2 End => Start + direction * length;

    public static void Register(Templates templates) => templates.Add(
        Address, () => new SceneObject { Components = [new AimLine { DrawLayer = DrawLayers.Shots, Order = -1 }] }, isReused: true);

    /// <summary>Shows the line, or changes it.</summary>
    public void SetUp(SceneObject triggerPoint, Vector2 direction, float length)
    {
        (this.triggerPoint, this.direction, this.length) = (triggerPoint.Ref(), direction, length);
        Object.Teleport(triggerPoint.Position);
        Object.SetActive(true);
    }

    /// <summary>Returns the line to its pool.</summary>
    public void Hide() => Object.SetActive(false);

    public override void Draw(Batch batch)
    {
        if (Start == End)
            return;

        ReadOnlySpan<Vector2> line = [Start, End];
        float pulse = 0.3f + 0.1f * (float)Math.Sin(Clock.Now * PulseSpeed);
        batch.Line(Matrix3x2.Identity, line, GlowWidth, ElementShades.Enemy.Base.Faded(pulse));
        batch.Line(Matrix3x2.Identity, line, CoreWidth * 2.5f, ElementShades.Enemy.Base);

        // Red alone is no lighter than the dark worlds' skies.
        batch.Line(Matrix3x2.Identity, line, CoreWidth, ElementShades.Enemy.Light);
    }
}
