using Game.Data;

namespace Game.Battle;

/// <summary>Rivetgun: a burst that scatters around the aim of its first bullet. It ends with the step.</summary>
public sealed class Enemy27SkillTask : SkillTaskShotBullet
{
    private Task burst = Task.CompletedTask;

    public ValueConfigSearch NumberBullet { get; init; } = new("[{0}]NumberBullet");

    /// <summary>Seconds after each bullet.</summary>
    public ValueConfigSearch DelayShot { get; init; } = new("[{0}]DelayShot");

    /// <summary>The most degrees by which a bullet misses the aim.</summary>
    public ValueConfigSearch AngleZone { get; init; } = new("[{0}]AngleZone");

    /// <summary>The fewest degrees by which a scattered bullet misses the aim.</summary>
    public ValueConfigSearch MinAngleBullet { get; init; } = new("[{0}]MinAngleBullet", 0);

    /// <summary>Completes with the animation, not with the burst.</summary>
    public bool IsFinishByCompleteAnim { get; init; }

    protected override async Task Attack()
    {
        if (IsFinishByCompleteAnim)
            await base.Attack();
        else if (await StartAnimation().UntilEvent())
            await Join(burst);
    }

    protected override void ReleaseBullet() => Run(burst = Scatter());

    private async Task Scatter()
    {
        float aim = GetAngleToTarget();
        float least = MinAngleBullet.For(Caster);
        float offset = 0;
        for (int i = 0; i < NumberBullet.IntFor(Caster); i++)
        {
            ReleaseBullet(aim + offset);
            offset = ShotSpread.Draw(least, least + ShotSpread.Reach, AngleZone.For(Caster)) ?? offset;
            await Wait(DelayShot.For(Caster));
        }
    }
}
