namespace Game.Battle;

/// <summary>A step that works on the roots of the room. In a room without any it is given up.</summary>
public abstract class RootTask : SkillTask
{
    /// <summary>The number of roots that a room needs for this enemy, which need not be in the scene.</summary>
    public static int NeededBy(SceneObject enemy) => (enemy.Find<SkillEngine>()?.AllSkills ?? [])
        .OfType<MultiTaskSkill>()
        .SelectMany(static skill => skill.Steps.OfType<RootTask>())
        .Max(step => (int?)step.RootsNeeded(enemy)) ?? 0;

    public override void Check(SkillCheck check) => check.Template(Enemy11003_Thorn.Address);

    protected virtual int RootsNeeded(SceneObject caster) => 1;

    protected Enemy11003_TangledRootPack RequireRoots() => Enemy11003_TangledRootPack.Instance ?? throw GiveUp("needs a room with roots");
}
