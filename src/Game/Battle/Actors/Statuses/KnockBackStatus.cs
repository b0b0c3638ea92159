using System.Numerics;

namespace Game.Battle;

/// <summary>Thrown back: walking waits until it is over.</summary>
public sealed class KnockBackStatus : BaseStatus
{
    public void AddForce(Vector2 force) => Target?.MoveHandler?.AddForce(force);
}
