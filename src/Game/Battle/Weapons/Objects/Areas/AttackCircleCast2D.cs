using System.Numerics;

namespace Game.Battle;

/// <summary>Finds the living actors in a circle for explosions and other area attacks, nearest first.</summary>
/// <param name="maxTargetNumber">The most colliders that one cast reports.</param>
public sealed class AttackCircleCast2D(int maxTargetNumber)
{
    private readonly List<Hit> hits = [];

    /// <summary>Raised once for each collider that belongs to an actor.</summary>
    public event Action<ActorBase>? OnSuccess;

    /// <param name="direction">The circle is moved this way by its radius; zero leaves it where it is.</param>
    public void DealDamage(Vector2 start, Vector2 direction, float radius, int layerMask)
    {
        Physics.CircleCastAll(start, radius, direction.Unit() * radius, hits, layerMask);
        for (int i = 0, reported = 0; i < hits.Count && reported < maxTargetNumber; i++)
        {
            if (hits[i].Collider.Object.FindAbove<ActorBase>() is not { IsDead: false } actor)
                continue;

            reported++;
            Listeners.Call(OnSuccess, actor);
        }
    }
}
