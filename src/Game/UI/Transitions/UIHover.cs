using System.Numerics;

namespace Game.UI;

/// <summary>Moves its widget up and down.</summary>
public sealed class UIHover : UIEntityBehaviour
{
    private const float RadiansPerSecond = 2;

    /// <summary>The distance to either side, in design pixels.</summary>
    public float Distance { get; init; } = 8;

    protected override void OnUpdate(float delta) => Effect.Shift = new Vector2(0, Distance * (float)Math.Sin(RealTime.Now * RadiansPerSecond));
}
