namespace Game.UI;

/// <summary>Turns its widget without end.</summary>
public sealed class Spinner : UIEntityBehaviour
{
    /// <summary>25 in a sixtieth of a second.</summary>
    public float DegreesPerSecond { get; init; } = 1500;

    protected override void OnUpdate(float delta) => Effect.Rotation = (Effect.Rotation + DegreesPerSecond * delta) % 360;
}
