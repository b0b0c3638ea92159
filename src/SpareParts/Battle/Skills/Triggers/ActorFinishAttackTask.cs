namespace Game.Battle;

/// <summary>Waits until a thrown weapon of the caster has come back, and plays the catch.</summary>
public sealed class ActorFinishAttackTask : SkillTask
{
    private const string CatchAnimation = "attack/combo_1_3";
    private const int Track = 1;

    private bool isBack;

    public override void Check(SkillCheck check) => check.Animation(CatchAnimation);

    protected override async Task Act()
    {
        isBack = false;
        BulletBase.OnBulletDeactivate += OnReturned;
        try
        {
            await Until(() => isBack);
            Play(CatchAnimation, Track);
        }
        finally
        {
            BulletBase.OnBulletDeactivate -= OnReturned;
        }
    }

    private void OnReturned(BulletBase bullet, ActorBase? thrower) => isBack |= thrower == Caster;
}
