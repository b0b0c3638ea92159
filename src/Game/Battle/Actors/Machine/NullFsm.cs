namespace Game.Battle;

/// <summary>The machine of an actor that has none. It holds no states and does nothing.</summary>
public sealed class NullFsm : IFsm
{
    public ActorBase? Actor { get; set; }

    public void Initialize(ActorBase actor) => Actor = actor;

    public bool IsCurrentState(Type type) => false;

    public bool IsCurrentState<T>(bool allowBaseType = false) where T : class, IState => false;

    public T? GetState<T>() where T : class, IState => null;

    public bool AddState<T>(T state) where T : class, IState => false;

    public bool AddState(IState state) => false;

    public bool AddState(Type type) => false;

    public bool HasState(Type type) => false;

    public void Ticks() { }

    public void BackToDefaultState() { }

    public void ChangeToEmptyState() { }

    public void SetInitialState(Type type) { }

    public void ChangeState(Type type) { }

    public void RemoveState(Type type) { }

    public void RemoveAllStates() { }

    public void Reset() { }
}
