namespace Game.Battle;

/// <summary>Stops a stunned enemy whatever controls it: its skill is interrupted, and it neither moves nor casts.</summary>
public sealed class StopWhileStunned : CharacterBehaviour
{
    private IDisposable? movement;

    public override void OnUpdate(ActorBase actor)
    {
        if (actor is not Character { IsStun: true, IsDead: false })
        {
            OnDestroy(actor);
            return;
        }

        actor.SkillEngine.Lock = true;
        if (movement != null)
            return;

        actor.SkillEngine.CancelAllSkill();
        actor.MoveHandler?.Stop();
        movement = actor.Locks.Movement.Hold();
    }

    public override void OnDestroy(ActorBase actor)
    {
        if (movement == null)
            return;

        movement.Dispose();
        movement = null;
        actor.SkillEngine.Lock = false;
    }
}
