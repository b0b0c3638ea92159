namespace Game.Battle;

/// <summary>Whirls its picture, whichever way the thing itself looks.</summary>
public sealed class SpinningPicture(float degreesPerSecond) : Component
{
    public override TimeKind Time => TimeKind.Game;

    protected override void OnAnimate(float delta) => Object.LocalRotation -= degreesPerSecond * delta;
}
