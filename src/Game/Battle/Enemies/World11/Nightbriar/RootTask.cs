namespace Game.Battle;

/// <summary>A step that works on the roots of the room. In a room without any it is given up.</summary>
public abstract class RootTask : SkillTask, INeedsRoom
{
    public static bool IsUsedBy(SceneObject enemy) =>
        (enemy.Find<SkillEngine>()?.AllSkills ?? []).OfType<MultiTaskSkill>().Any(static skill => skill.Steps.OfType<RootTask>().Any());

    public override void Check(SkillCheck check) => check.Template(Enemy11003_Thorn.Address);

    public string? FindMissing(MapLayout map, SceneObject enemy) =>
        map.CellsOf(ERoomObject.Root).Count() < RootsNeeded(enemy) ? $"roots (at least {RootsNeeded(enemy)})" : null;

    protected virtual int RootsNeeded(SceneObject caster) => 1;

    protected Enemy11003_TangledRootPack RequireRoots() => Enemy11003_TangledRootPack.Instance ?? throw GiveUp("needs a room with roots");
}
