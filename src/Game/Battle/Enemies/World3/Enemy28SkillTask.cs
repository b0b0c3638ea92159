using Game.Data;

namespace Game.Battle;

/// <summary>Icicler: a burst of stretched bullets, each aimed anew. The burst goes on when the skill is stopped.</summary>
public sealed class Enemy28SkillTask : SkillTaskShotBullet
{
    private Task burst = Task.CompletedTask;

    public ValueConfigSearch NumberBullet { get; init; } = new("[{0}]NumberBullet");

    /// <summary>Seconds after each bullet.</summary>
    public ValueConfigSearch DelayBullet { get; init; } = new("[{0}]DelayBullet");

    /// <summary>"width;height" of each bullet, in place of its size.</summary>
    public ValueConfigSearch BulletSizeRect { get; init; } = new("[{0}]BulletSizeRect");

    protected override async Task Attack()
    {
        if (await StartAnimation().UntilEvent())
            await Join(burst);
    }

    protected override void ReleaseBullet() => burst = HandToCaster(Burst());

    private async Task Burst()
    {
        for (int i = 0; i < NumberBullet.IntFor(Caster); i++)
        {
            ReleaseBullet(GetAngleToTarget()).SetSize(BulletSizeRect.PairFor(Caster));
            await Caster.SkillWork.Wait(DelayBullet.For(Caster));
        }
    }
}
