namespace Game.Battle;

/// <summary>Fires one bullet to the left at each attack event, and plays the animation again for the next.</summary>
public class RangeShotOverwriteAnimation : RangeShotTask
{
    protected const float Left = 180;

    private int number;

    private bool IsSpent => number >= BulletNumber.IntFor(Caster);

    protected override Task Attack()
    {
        number = 0;
        return RepeatAttack(() => IsSpent, BulletDelayBtwShot.For(Caster));
    }

    /// <summary>Without an animation there is nothing to count: one bullet, and the step does not complete by itself.</summary>
    protected override async Task AttackAtOnce()
    {
        OnAttackTracking(Pos);
        await UntilEnded();
    }

    protected override void OnEventTracking(string eventName)
    {
        if (IsSpent)
        {
            CompleteNow();
            return;
        }

        number++;
        base.OnEventTracking(eventName);
    }

    protected override void ReleaseBullet(ShotPoint pos)
    {
        if (BurstTarget != null)
            ReleaseBullet(pos, Left);
        else
            CompleteNow();
    }
}
