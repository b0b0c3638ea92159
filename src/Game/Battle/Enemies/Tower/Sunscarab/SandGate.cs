using System.Numerics;

namespace Game.Battle;

/// <summary>A whirl of sand that grows open when it is switched on.</summary>
public sealed class SandGate : Graphic
{
    private const float OpenSeconds = 0.3f;
    private const float RadiansPerSecond = -4;

    /// <summary>The whirl is seen at a slant, like a door.</summary>
    private static readonly Vector2 Shape = new(0.95f, 1.15f);

    private readonly Sprite whirl = Sprites.Get("tower-objects/gate");
    private double openedAt;

    public override Bounds Bounds => BoundsOf(Bounds.Around(Vector2.Zero, new Vector2(5)));

    public override void Draw(Batch batch)
    {
        float age = (float)(GameTime.Now - openedAt);
        float openness = Ease.OutBack.At(Math.Clamp(age / OpenSeconds, 0, 1));
        batch.Sprite(whirl, Matrix3x2.CreateRotation(age * RadiansPerSecond) * Matrix3x2.CreateScale(Shape * openness) * Object.DrawMatrix);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        openedAt = GameTime.Now;
    }
}
