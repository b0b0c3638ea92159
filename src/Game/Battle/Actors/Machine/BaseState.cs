namespace Game.Battle;

/// <summary>The base of all actor states. States only steer the move and animation handlers; others decide when to change.</summary>
public abstract class BaseState : IState
{
    private bool hasRunCallbacks;

    public ActorBase? Actor { get; set; }

    /// <summary>Run on the first entry after the actor was enabled.</summary>
    public IReadOnlyList<IStateEnterCallback> ListStateEnterCallback { get; init; } = [];

    protected Character Character => (Character)Actor!;

    protected MoveHandler Mover => Character.MoveHandler ?? throw new InvalidOperationException($"{GetType().Name} needs a move handler.");

    public virtual void Enter()
    {
        if (hasRunCallbacks)
            return;

        hasRunCallbacks = true;
        foreach (IStateEnterCallback callback in ListStateEnterCallback)
            callback.Action(Actor!);
    }

    public virtual void Execute()
    {
    }

    public virtual void Exit()
    {
    }

    public virtual void Reset()
    {
    }

    public virtual void InitializeStateMachine()
    {
    }

    internal void RearmCallbacks() => hasRunCallbacks = false;
}
