namespace Game.Battle;

/// <summary>A state of a graph: its actions run in every frame, then its transitions.</summary>
public sealed class GraphState : BaseGraphState
{
    public List<StateAction> Actions { get; init; } = [];

    /// <summary>Shared with the running copies, and open to additions so that states can point at each other.</summary>
    public List<Transition> Transitions { get; init; } = [];

    public override BaseGraphState Init(StateMachineHandler handler) =>
        new GraphState { Id = Id, Name = Name, Actions = Actions.ConvertAll(action => action.Init(handler)), Transitions = Transitions };

    public override void OnStart(StateMachineHandler handler)
    {
        foreach (StateAction action in Actions)
            action.OnStart(handler);
    }

    /// <summary>All transitions are evaluated, also after one has switched, so the last effective one wins.</summary>
    public override void Execute(StateMachineHandler handler)
    {
        foreach (StateAction action in Actions)
            action.Execute(handler);
        foreach (Transition transition in Transitions)
            transition.Execute(handler);
    }

    public override void OnEnd(StateMachineHandler handler)
    {
        foreach (StateAction action in Actions)
            action.OnEnd(handler);
    }
}
