namespace Game.Battle;

/// <summary>A condition that, while its test fails, either waits for ever or gives up after a number of checks.</summary>
public abstract class HasConditional : ActorNode
{
    private int checks;

    public enum CheckType
    {
        /// <summary>Fails at the last of <see cref="Count"/> checks.</summary>
        Time = 0,

        Forever = 1,
    }

    public CheckType Check { get; init; }

    public int Count { get; init; } = 1;

    protected NodeState SuccessOrFallback(bool isMet)
    {
        if (isMet)
            return NodeState.Success;
        if (Check == CheckType.Forever || ++checks < Count)
            return NodeState.Running;

        checks = 0;
        return NodeState.Failure;
    }
}
