namespace Game.Battle;

/// <summary>Runs steps side by side and completes when all of them have.</summary>
public sealed class ParallelTask : BaseTask
{
    public ParallelTask(params IReadOnlyList<BaseTask> tasks) => (Meanwhile, CompleteWhenAllChildrenStop) = (tasks, true);

    protected override async Task Act() => await UntilEnded();
}
