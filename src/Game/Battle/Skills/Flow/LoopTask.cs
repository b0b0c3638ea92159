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
    public int CurrentTaskId { get; set; }

    /// <summary>Passes still to run, the current one included.</summary>
    public int PassesLeft { get; set; }

    public override IEnumerable<BaseTask> Children => Meanwhile.Concat(Tasks);

    protected override async Task Act()
    {
        for (PassesLeft = TotalLoop.IntFor(Caster); PassesLeft > 0 && !IsCompleted; PassesLeft--)
        {
            for (; CurrentTaskId < Tasks.Count && !IsCompleted; CurrentTaskId++)
                await RunStep(Tasks[CurrentTaskId]);

            CurrentTaskId = 0;
            if (PassesLeft > 1)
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
