namespace Game.Battle;

/// <summary>Sets off an explosion with each hit.</summary>
public sealed class HitActionSpawnExplode(SpawnExplodeAction explosion) : BaseHitTriggerAction
{
    protected override void OnHit(Collider collider, ActorBase caster) => explosion.SetOff(caster, Position);
}
