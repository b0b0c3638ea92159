using System.Numerics;

namespace Game.Battle;

/// <summary>A question that a state graph asks about its actor.</summary>
public abstract class Decision
{
    public abstract bool Decide(StateMachineHandler handler);
}
