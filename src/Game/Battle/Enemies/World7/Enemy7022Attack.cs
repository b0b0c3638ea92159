using Game.Data;

namespace Game.Battle;

/// <summary>Kettlespout: a burst whose bullets leave below the aim, along it and above it in turn. The turn carries over from cast to cast.</summary>
public sealed class Enemy7022Attack : RangeShotTask
{
    private const int Turns = 3;

    private Task burst = Task.CompletedTask;
    private int currentIndex;

    /// <summary>Degrees.</summary>
    public ValueConfigSearch AngleOffset { get; init; } = new("[{0}]AngleOffset");

    /// <summary>Completes with the burst, however long the animation is.</summary>
    protected override async Task Attack()
    {
        if (await StartAnimation().UntilEvent())
            await Join(burst);
    }

    protected override Task Shot(ShotPoint pos, ITarget target) => burst = base.Shot(pos, target);

    protected override BulletSimpleDamageObject ReleaseBullet(ShotPoint pos, float angle)
    {
        float turn = (currentIndex - 1) * AngleOffset.For(Caster);
        currentIndex = (currentIndex + 1) % Turns;
        return base.ReleaseBullet(pos, angle + turn);
    }
}
