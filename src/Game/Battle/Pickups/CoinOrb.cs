using System.Numerics;

namespace Game.Battle;

/// <summary>An orb on a wide random curve that also follows its source. It moves in each fixed step.</summary>
public sealed class CoinOrb : CurveOrb
{
    public const string Address = "CoinOrb";

    private const float MostAcceleration = 1.8f;
    private const float Wobble = 7;

    private SceneObject? from;

    public void SetUp(SceneObject start, SceneObject? target, float speed, Action<CoinOrb>? onArrived)
    {
        from = start;
        Launch(start.Position, target, speed, () => onArrived?.Invoke(this));
        Bow += new Vector2(0, Dice.Range(-Wobble, Wobble));
    }

    protected override void OnFixedUpdate(float step)
    {
        if (Target is { } target && from != null)
            Fly(target, (from.Position + target.Position) / 2 + Bow, step, MostAcceleration);
    }
}
