namespace Game.Battle;

/// <summary>Bamboom: one volley from several muzzles, each aimed at the target from its own place.</summary>
public sealed class BG_WoodSkill1 : RangeShotTask
{
    public required IReadOnlyList<ShotPoint> BulletPos { get; init; }

    protected override void OnAttack()
    {
        if (GetNearest() is null or ActorBase { IsDead: true })
        {
            Skill?.Stop();
            return;
        }

        foreach (ShotPoint muzzle in BulletPos)
            ReleaseBullet(muzzle, GetAngleToTarget(muzzle.On(Caster)));
        CompleteNow();
    }
}
