namespace Game.Battle;

/// <summary>A state of an actor's state machine.</summary>
public interface IState
{
    ActorBase? Actor { get; set; }

    /// <summary>Called each time the machine is initialised.</summary>
    void InitializeStateMachine();

    void Enter();

    void Exit();

    /// <summary>Called in every fixed step while the state is current.</summary>
    void Execute();

    void Reset();
}
