namespace Game.Battle;

/// <summary>A node of a state graph. It is a template: the handler runs the copy that <see cref="Init"/> makes.</summary>
public abstract class BaseGraphState
{
    /// <summary>Two states with the same id are the same state.</summary>
    public int Id { get; init; }

    public string Name { get; init; } = "";

    public bool CompareTo(BaseGraphState? other) => other?.Id == Id;

    public abstract BaseGraphState Init(StateMachineHandler handler);

    public virtual void OnStart(StateMachineHandler handler)
    {
    }

    public virtual void Execute(StateMachineHandler handler)
    {
    }

    public virtual void OnEnd(StateMachineHandler handler)
    {
    }
}
