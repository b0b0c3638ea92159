using Game.Data;

namespace Game.Battle;

/// <summary>Drops a bomb straight down at each attack event. It needs no target.</summary>
public sealed class ActorDropBombTask : AnimatedAttackTask
{
    private const float Down = -90;

    public ActorDropBombTask() => TrackAnimation = 1;

    /// <summary>Its template has an <see cref="IRadiusRequire"/>, such as a <see cref="BombObject"/>.</summary>
    public required SkillBullet Bomb { get; init; }

    public ShotPoint DropPos { get; init; }

    public ValueConfigSearch ExplosionRadius { get; init; } = new("[{0}]ExplosionRadius");

    /// <summary>Drops one more bomb as soon as the step starts.</summary>
    public bool IsRunOnStart { get; init; }

    protected override Task Act()
    {
        if (IsRunOnStart)
            OnAttack();
        return Attack();
    }

    protected override void OnAttack()
    {
        BulletSimpleDamageObject bomb = Bomb.Spawn(Caster, DropPos.On(Caster), Down);
        bomb.Get<IRadiusRequire>().Radius = new Stat(ExplosionRadius.For(Caster));
        SpawnVFXMuzzle(bomb.Position);
        bomb.Play();
    }
}
