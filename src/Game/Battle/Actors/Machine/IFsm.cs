namespace Game.Battle;

/// <summary>Holds an actor's states, one of which is current. A change is only requested; the next step carries it out.</summary>
public interface IFsm
{
    ActorBase? Actor { get; set; }

    void Initialize(ActorBase actor);

    void Ticks();

    /// <summary>Requests the starting state.</summary>
    void BackToDefaultState();

    void ChangeToEmptyState();

    void SetInitialState(Type type);

    /// <summary>Of several requests before a step, the last one wins.</summary>
    void ChangeState(Type type);

    /// <summary>Compares the exact class.</summary>
    bool IsCurrentState(Type type);

    bool IsCurrentState<T>(bool allowBaseType = false) where T : class, IState;

    T? GetState<T>() where T : class, IState;

    /// <summary>Registers the state under T. False if that class is registered already.</summary>
    bool AddState<T>(T state) where T : class, IState;

    /// <summary>Registers the state under its own class.</summary>
    bool AddState(IState state);

    /// <summary>Registers a new instance of the class.</summary>
    bool AddState(Type type);

    void RemoveState(Type type);

    bool HasState(Type type);

    void RemoveAllStates();

    /// <summary>Returns to the initial state and lets every state reset itself.</summary>
    void Reset();
}
