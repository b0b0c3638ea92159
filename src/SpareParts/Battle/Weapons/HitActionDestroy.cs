using Game.Core;

namespace Game.Battle;

/// <summary>Returns its object to the pool at the first hit.</summary>
public sealed class HitActionDestroy : Component, IHitTriggerAction
{
    public void Action(Collider collider) => PoolManager.Despawn(Object);
}
