namespace Game.Battle;

/// <summary>Inside a <see cref="LoopTask"/>: ends the loop here in the pass in which so many passes are left.</summary>
public sealed class ConditionLoopIndexTask(int loopCount) : InstantSkillTask
{
    protected override void Apply()
    {
        BaseTask? holder = Parent;
        while (holder is not (null or LoopTask))
            holder = holder.Parent;

        LoopTask loop = holder as LoopTask ?? throw GiveUp("stands in no loop");
        if (loop.TotalLoop1 == loopCount)
            loop.CompleteNow();
    }
}
