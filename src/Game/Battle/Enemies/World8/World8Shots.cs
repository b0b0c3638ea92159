namespace Game.Battle;

/// <summary>The shots and beams that the enemies and bosses of the barrow share.</summary>
internal static class World8Shots
{
    /// <summary>Adds a shot that points where it flies.</summary>
    public static void Add(Templates templates, string address, string picture) => templates.Add(
        address,
        () => EnemyShots.Pointing(EnemyShots.Picture($"world8-shots/{picture}")),
        isReused: true);

    /// <summary>A line and its beam, whose rows start with the prefix. The caster keeps its place, so that the two agree.</summary>
    public static LaserAttackTask Beam(string prefix, ShotPoint source, string clip, string loop) => new()
    {
        AnimationSkill = clip,
        IdleSkill = loop,
        Pos = source,
        LaserSize = new($"[{{0}}]{prefix}LaserSize"),
        LaserDmg = new($"[{{0}}]{prefix}LaserDmg"),
        LaserAimDuration = new($"[{{0}}]{prefix}LaserAimDuration"),
        LaserDelay = new($"[{{0}}]{prefix}LaserDelay"),
        LaserDuration = new($"[{{0}}]{prefix}LaserDuration"),
        LaserAttackRate = new($"[{{0}}]{prefix}LaserAttackRate"),
        Meanwhile = [new ActorSetLockMovementTask()],
    };
}
