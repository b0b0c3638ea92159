namespace Game.Battle;

/// <summary>Drives an enemy by a graph of states, once per frame. It is independent of the actor's own state machine.</summary>
public sealed class StateMachineHandler(BaseGraphState initState) : Component
{
    public bool Active { get; set; } = true;

    public ActorBase Actor => field ??= Get<ActorBase>();

    /// <summary>The running copy. Setting null, the current id or <see cref="RemainInState"/> has no effect.</summary>
    public BaseGraphState? CurrentState
    {
        get;
        set
        {
            if (value is null or RemainInState || value.CompareTo(field))
                return;

            field?.OnEnd(this);
            field = value.Init(this);
            field.OnStart(this);
        }
    }

    public void Execute() => CurrentState?.Execute(this);

    protected override void OnEnabled() => CurrentState = initState;

    protected override void OnUpdate(float delta)
    {
        if (Active)
            Execute();
    }
}
