using System.Numerics;
using Game.UI;

namespace Game.Battle;

/// <summary>The part of a boss's bar that was lost with a hit. It falls and fades.</summary>
public readonly record struct HitDropEffect(float From, float To, double Start)
{
    private const float DropTime = 0.45f;
    private const float DropHeight = 0.9f;

    /// <summary>The smallest width, because a small hit would be thinner than a pixel.</summary>
    private const float MinWidth = 0.05f;

    public bool IsOver => Progress >= 1;

    private float Progress => (float)(RealTime.Now - Start) / DropTime;

    /// <param name="bar">The area of the full bar.</param>
    public void Draw(Batch batch, Bounds bar)
    {
        float fallen = Progress * Progress;
        Vector2 corner = bar.Min + new Vector2(bar.Size.X * From, -DropHeight * fallen);
        Vector2 size = new(MathF.Max(bar.Size.X * (To - From), MinWidth), bar.Size.Y);
        batch.Rectangle(Matrix3x2.Identity, new Bounds(corner, corner + size), Color.White.Mixed(Kit.Bad, Progress).WithAlpha(1 - fallen));
    }
}
