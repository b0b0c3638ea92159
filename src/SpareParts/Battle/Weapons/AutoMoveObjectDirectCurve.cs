namespace Game.Battle;

/// <summary>A direct mover whose speed follows a curve.</summary>
public sealed class AutoMoveObjectDirectCurve : AutoMoveObjectDirect
{
    private float time;

    /// <summary>The factor of the speed over the seconds of the flight.</summary>
    public required Curve Curve { get; init; }

    public override void Move()
    {
        base.Move();
        time = 0;
    }

    protected override void Step(float speed, float step)
    {
        if (speed == 0 || !IsActive)
            return;

        base.Step(speed * Curve.At(time), step);
        time += step;
    }
}
