using System.Numerics;

namespace Game.Battle;

/// <summary>An orb whose curve is fixed at launch; it moves in every frame.</summary>
public sealed class ItemOrb : CurveOrb
{
    public const string Address = "ItemOrb";

    private const float MostAcceleration = 4;

    private Vector2 middlePoint;

    public void SetUp(SceneObject start, SceneObject? target, float speed, Action<ItemOrb>? onArrived) =>
        SetUp(start.Position, target, speed, onArrived);

    public void SetUp(Vector2 start, SceneObject? target, float speed, Action<ItemOrb>? onArrived)
    {
        Launch(start, target, speed, () => onArrived?.Invoke(this));
        middlePoint = (start + (target?.Position ?? start)) / 2 + Bow;
        Find<Particles>()?.Play();
    }

    protected override void OnUpdate(float delta)
    {
        if (Target is { } target)
            Fly(target, middlePoint, delta, MostAcceleration);
    }
}
