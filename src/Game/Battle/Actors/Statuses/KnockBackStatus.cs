using System.Numerics;

namespace Game.Battle;

/// <summary>Throws its target back. The target cannot walk until it is over.</summary>
public sealed class KnockBackStatus : BaseStatus
{
    public void AddForce(Vector2 force) => Target?.MoveHandler?.AddForce(force);
}
