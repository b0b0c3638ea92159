namespace Game.Battle;

/// <summary>Spins its picture, independent of the object's own rotation.</summary>
public sealed class SpinningPicture(float degreesPerSecond) : Component
{
    public override TimeKind Time => TimeKind.Game;

    protected override void OnAnimate(float delta) => Object.LocalRotation -= degreesPerSecond * delta;
}
