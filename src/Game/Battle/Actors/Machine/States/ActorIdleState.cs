namespace Game.Battle;

/// <summary>Stands in the idle pose, with its health bar shown.</summary>
public sealed class ActorIdleState : BaseState
{
    public override void Enter()
    {
        base.Enter();
        HealthBarHandler.Instance?.Get(Character)?.SetActive(true);
        Character.AnimationHandler?.SetIdle();
    }
}
