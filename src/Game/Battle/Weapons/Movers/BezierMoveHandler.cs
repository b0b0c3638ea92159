using System.Numerics;

namespace Game.Battle;

/// <summary>Moves its object to a target along a curve, such as coins to the hero.</summary>
public sealed class BezierMoveHandler : Component
{
    private Vector2 startPoint;
    private Vector2 middlePoint;
    private SceneObject? target;
    private Action? onArrived;
    private float speed;
    private float t;

    /// <summary>The width of the curve.</summary>
    public float MiddlePointOffset { get; init; } = 1;

    /// <summary>The progress along the curve, from 0 to 1.</summary>
    public Curve MoveCurve { get; init; } = Curve.Straight((0, 0), (1, 1));

    public static Vector2 CalculatePoint(float t, Vector2 a, Vector2 b, Vector2 o) =>
        (1 - t) * (1 - t) * a + 2 * (1 - t) * t * b + t * t * o;

    /// <param name="onArrived">Called once.</param>
    public void Move(SceneObject target, Action onArrived)
    {
        (this.target, this.onArrived) = (target, onArrived);
        startPoint = Position;
        float bow = Vector2.Distance(startPoint, target.Position) * MiddlePointOffset * Dice.Range(0.05f, 0.1f);
        middlePoint = (startPoint + target.Position) / 2 + Dice.InDisc * bow;
        speed = Dice.Range(0.8f, 1.1f);
        t = 0;
    }

    protected override void OnDisabled() => target = null;

    protected override void OnFixedUpdate(float step)
    {
        if (target == null)
            return;

        if (t >= 1)
        {
            target = null;
            onArrived?.Invoke();
            return;
        }

        float along = MoveCurve.At(t * MoveCurve.Length);
        Object.LocalPosition = CalculatePoint(along, startPoint, middlePoint, target.Position);
        t += step * speed;
    }
}
