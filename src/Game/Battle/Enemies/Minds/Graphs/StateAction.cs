namespace Game.Battle;

/// <summary>Something that a state of a graph does on entry, in every frame and on exit. Each entry works on a fresh copy.</summary>
public abstract class StateAction
{
    public StateAction Init(StateMachineHandler handler) => (StateAction)MemberwiseClone();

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
