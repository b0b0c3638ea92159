using Game.Data;

namespace Game.Battle;

/// <summary>Runs its own steps one after another, so many times, with a pause between the passes.</summary>
public sealed class LoopTask : SkillTask
{
    public required IReadOnlyList<BaseTask> Tasks { get; init; }

    public required ValueConfigSearch TotalLoop { get; init; }

    /// <summary>Seconds between two passes.</summary>
    public ValueConfigSearch DelayTime { get; init; } = 0;

    /// <summary>The index of the running step. A loop that was stopped in a pass goes on there when it begins again.</summary>
    public int CurrentTaskID { get; set; }

    /// <summary>Passes still to run, the current one included.</summary>
    public int TotalLoop1 { get; set; }

    public override IEnumerable<BaseTask> Children => Meanwhile.Concat(Tasks);

    protected override async Task Act()
    {
        for (TotalLoop1 = TotalLoop.IntFor(Caster); TotalLoop1 > 0 && !IsCompleted; TotalLoop1--)
        {
            for (; CurrentTaskID < Tasks.Count && !IsCompleted; CurrentTaskID++)
                await RunStep(Tasks[CurrentTaskID]);

            CurrentTaskID = 0;
            if (TotalLoop1 > 1)
                await Wait(DelayTime.For(Caster));
        }
    }

    private async Task RunStep(BaseTask step)
    {
        // Throws if the step before has stopped the chain.
        await NextStep();
        step.Begin();
        try
        {
            while (!step.IsCompleted)
            {
                await NextStep();
                step.Tick();
            }
        }
        finally
        {
            step.End();
        }
    }
}
