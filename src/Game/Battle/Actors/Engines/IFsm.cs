namespace Game.Battle;

/// <summary>One thing that an actor can be busy with.</summary>
public interface IState
{
    ActorBase? Actor { get; set; }

    void InitializeStateMachine();

    void Enter();

    void Exit();

    void Execute();

    void Reset();
}

/// <summary>Holds an actor's states, one of which is current. A change is only asked for; the next step carries it out.</summary>
public interface IFsm
{
    ActorBase? Actor { get; set; }

    void Initialize(ActorBase actor);

    void Ticks();

    void BackToDefaultState();

    void ChangeToEmptyState();

    void ChangeState<T>() where T : class, IState;

    bool IsCurrentState<T>(bool allowBaseType = false) where T : class, IState;

    T? GetState<T>() where T : class, IState;

    bool HasState<T>() where T : class, IState;

    void Reset();
}

public sealed class NullFsm : IFsm
{
    public ActorBase? Actor { get; set; }

    public void Initialize(ActorBase actor) => Actor = actor;

    public void Ticks()
    {
    }

    public void BackToDefaultState()
    {
    }

    public void ChangeToEmptyState()
    {
    }

    public void ChangeState<T>() where T : class, IState
    {
    }

    public bool IsCurrentState<T>(bool allowBaseType = false) where T : class, IState => false;

    public T? GetState<T>() where T : class, IState => null;

    public bool HasState<T>() where T : class, IState => false;

    public void Reset()
    {
    }
}

/// <summary>Nothing to do any more: what an actor's death sets off hangs on entering it.</summary>
public sealed class ActorDeadState : IState
{
    public ActorBase? Actor { get; set; }

    public void InitializeStateMachine()
    {
    }

    public void Enter()
    {
    }

    public void Exit()
    {
    }

    public void Execute()
    {
    }

    public void Reset()
    {
    }
}
