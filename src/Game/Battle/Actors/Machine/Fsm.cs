namespace Game.Battle;

/// <summary>An actor's state machine. It runs the current state in every fixed step and carries out requested changes first.</summary>
/// <param name="ownStates">At most one of each class. A dead state is added if there is none.</param>
public sealed class Fsm(params IReadOnlyList<BaseState> ownStates) : Component, IFsm
{
    private readonly Dictionary<Type, IState> states = [];
    private readonly EmptyState nullState = new();
    private IState? failedState;
    private bool onEnter;

    public ActorBase? Actor { get; set; }

    /// <summary>The class of the state that is entered first; the empty state if null.</summary>
    public Type? StartingState { get; init; }

    public IState? InitialState { get; private set; }

    public IState? CurrentState { get; private set; }

    public IState? PreviousState { get; private set; }

    /// <summary>The state that the next step changes to, if a change is pending.</summary>
    public IState? NextState { get; private set; }

    public void Initialize(ActorBase actor)
    {
        Actor = actor;
        states.Clear();
        foreach (BaseState state in ownStates)
        {
            // A death always requests the base class, so its variants are registered under that.
            if (!Register(state is ActorDeadState ? typeof(ActorDeadState) : state.GetType(), state))
                throw new InvalidOperationException($"{Object.Name} has two states of the class {state.GetType().Name}.");
        }

        AddState(typeof(ActorDeadState));
        AddState(nullState);
        InitialState ??= StartingState == null ? nullState : states.GetValueOrDefault(StartingState);
        PreviousState = CurrentState = InitialState
            ?? throw new InvalidOperationException($"\n{Object.Name}.nextState is null on Initialize()!\tDid you forget to call SetInitialState()?\n");

        foreach (IState state in states.Values)
            state.InitializeStateMachine();
        (onEnter, NextState) = (true, null);
    }

    public void Ticks()
    {
        if (NextState != null)
        {
            CurrentState?.Exit();
            (PreviousState, CurrentState, NextState) = (CurrentState, NextState, null);
            onEnter = true;
        }

        if (onEnter)
        {
            onEnter = false;
            CurrentState?.Enter();
        }

        Execute();
    }

    public void BackToDefaultState() => ChangeState(StartingState ?? typeof(EmptyState));

    public void ChangeToEmptyState() => NextState = nullState;

    public void ChangeToIdleState() => ChangeState(typeof(ActorIdleState));

    public void SetInitialState(Type type) => InitialState = states[type];

    public void ChangeState(Type type)
    {
        if (states.TryGetValue(type, out IState? state))
            NextState = state;
        else
            Logger.LogError($"Missing state {type.Name} on machine {Object.Name}");
    }

    public bool IsCurrentState(Type type) => CurrentState?.GetType() == type;

    public bool IsCurrentState<T>(bool allowBaseType = false) where T : class, IState =>
        allowBaseType ? CurrentState is T : IsCurrentState(typeof(T));

    /// <param name="allowBaseType">Compares the direct base class of the previous state instead of its own.</param>
    public bool IsPreviousState<T>(bool allowBaseType = false) where T : class, IState =>
        (allowBaseType ? PreviousState?.GetType().BaseType : PreviousState?.GetType()) == typeof(T);

    public T? GetState<T>() where T : class, IState => (T?)GetState(typeof(T));

    public IState? GetState(Type type)
    {
        if (!states.TryGetValue(type, out IState? state))
            Logger.LogError($"Missing State: {type.FullName}");
        return state;
    }

    public bool AddState<T>(T state) where T : class, IState => Register(typeof(T), state);

    public bool AddState(IState state) => Register(state.GetType(), state);

    public bool AddState(Type type) => !HasState(type) && Register(type, (IState)Activator.CreateInstance(type)!);

    public void RemoveState(Type type) => states.Remove(type);

    public bool HasState(Type type) => states.ContainsKey(type);

    public void RemoveAllStates() => states.Clear();

    public void Reset()
    {
        PreviousState = CurrentState = InitialState;
        (onEnter, NextState) = (true, null);
        foreach (IState state in states.Values)
            state.Reset();
    }

    protected override void OnEnabled()
    {
        foreach (IState state in states.Values)
            (state as BaseState)?.RearmCallbacks();
    }

    private bool Register(Type key, IState state)
    {
        if (!states.TryAdd(key, state))
            return false;

        state.Actor = Actor;
        return true;
    }

    /// <summary>A failing state must not stop the actor's skills and statuses. It would fail in every step, so it is logged once.</summary>
    private void Execute()
    {
        try
        {
            CurrentState?.Execute();
        }
        catch (Exception error)
        {
            if (failedState != CurrentState)
                Logger.LogError(LogName, error);
            failedState = CurrentState;
        }
    }
}
