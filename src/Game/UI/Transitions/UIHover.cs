using System.Numerics;

namespace Game.UI;

/// <summary>Lets its widget float up and down.</summary>
public sealed class UIHover : UIEntityBehaviour
{
    private const float RadiansPerSecond = 2;

    /// <summary>In design pixels, to either side.</summary>
    public float Distance { get; init; } = 8;

    protected override void OnUpdate(float delta) => Effect.Shift = new Vector2(0, Distance * (float)Math.Sin(RealTime.Now * RadiansPerSecond));
}
