namespace Game.UI;

/// <summary>Rotates its widget forever.</summary>
public sealed class Spinner : UIEntityBehaviour
{
    /// <summary>25 degrees per frame at 60 frames per second.</summary>
    public float DegreesPerSecond { get; init; } = 1500;

    protected override void OnUpdate(float delta) => Effect.Rotation = (Effect.Rotation + DegreesPerSecond * delta) % 360;
}
