using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>A marker that accelerates along a curve to a moving target, calls back on arrival and returns to its pool.</summary>
public abstract class CurveOrb : Component
{
    private const float FirstAcceleration = 0.1f;

    private Action? arrived;
    private float speed;
    private float progress;
    private float acceleration;

    protected SceneObject? Target { get; private set; }

    protected Vector2 StartPoint { get; private set; }

    /// <summary>The random offset of the curve's middle point.</summary>
    protected Vector2 Bow { get; set; }

    protected void Launch(Vector2 start, SceneObject? target, float flightSpeed, Action onArrived)
    {
        (StartPoint, Target, speed, arrived) = (start, target, flightSpeed, onArrived);
        (progress, acceleration) = (0, FirstAcceleration);
        Bow = Dice.InDisc * Vector2.Distance(start, target?.Position ?? start) * Dice.Range(0.05f, 0.1f);
        Object.Teleport(start);
        Object.SetActive(true);
    }

    protected void Fly(SceneObject target, Vector2 middle, float delta, float mostAcceleration)
    {
        if (progress >= 1)
        {
            arrived?.Invoke();
            Object.SetActive(false);
            return;
        }

        Position = GameUtility.CalculateBezierCurve(progress, StartPoint, middle, target.Position);
        progress += speed * acceleration * acceleration * delta;
        acceleration = MathF.Min(acceleration + delta, mostAcceleration);
    }
}
