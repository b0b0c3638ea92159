namespace Game.Battle;

/// <summary>Burrbelly and others: bursts a dying enemy into a figure of bullets. They stand for a moment before they fly.</summary>
public sealed class Enemy21DeadAction : IStateEnterCallback
{
    /// <summary>The address of a template with a <see cref="PatternBulletHellBase"/>.</summary>
    public required string PatternTemplate { get; init; }

    public required SkillBullet Bullet { get; init; }

    public void Action(ActorBase actor) => Bullet.ReleasePattern(actor, PatternTemplate, actor.GetMidPos());
}
