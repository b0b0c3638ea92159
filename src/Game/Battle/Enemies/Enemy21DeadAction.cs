namespace Game.Battle;

/// <summary>Bursts a dying enemy into a figure of bullets. They stand for a moment before they fly.</summary>
public sealed class Enemy21DeadAction : IStateEnterCallback
{
    private const float StandSeconds = 0.1f;

    /// <summary>The address of a template with a <see cref="PatternBulletHellBase"/>.</summary>
    public required string PatternTemplate { get; init; }

    public required SkillBullet Bullet { get; init; }

    /// <summary>The bullets get their numbers at once, because the actor may be gone when they fly.</summary>
    public void Action(ActorBase actor)
    {
        PatternBulletHellBase pattern = SkillBullet.Place<PatternBulletHellBase>(PatternTemplate, actor.GetMidPos());
        pattern.Prepare(Bullet.Prefab, actor);
        pattern.Arm(Bullet, actor);
        pattern.Delay(StandSeconds, pattern.Play);
    }
}
