using Engine;
using Game.App;
using Game.Battle;
using Game.Data;

namespace Content.Tables;

/// <summary>Builds every enemy and reports what its skills, poses and weapon ask for and do not find.</summary>
internal static class EnemyCheck
{
    private const string Prefix = "Enemy/";

    public static IReadOnlyList<Problem> Find(Workspace workspace)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false, IsStrict = false });
        string file = Path.Combine(workspace.Source, "tables", "Enemy.tsv");
        return
        [
            .. from address in host.Templates.Addresses
               where address.StartsWith(Prefix, StringComparison.Ordinal)
               from problem in ProblemsOf(host.Templates.Create(address))
               select new Problem(file, 1, 1, problem),
        ];
    }

    /// <param name="enemy">Built from its template, and not in the scene.</param>
    public static IEnumerable<string> ProblemsOf(SceneObject enemy) =>
        SkillCheck.ProblemsOf(enemy).Concat(BodyProblems(enemy).Select(problem => $"[Enemy] {enemy.TemplateId}: {problem}."));

    private static IEnumerable<string> BodyProblems(SceneObject enemy)
    {
        if (DataManager.Base.Enemy.Get(enemy.TemplateId) == null)
            yield return "the enemy table has no row for it";

        if (enemy.FindBelow<AttackWarning>() is { } warning && warning.Seconds.BoundTo(enemy).IsMissing)
            yield return $"its warning needs the configuration row \"{warning.Seconds.ConfigKey}\"";

        if (enemy.Find<EnemyAnimationHandler>() is not { } poses || enemy.FindBelow<Figure>()?.Skeleton is not { } skeleton)
            yield break;

        foreach (string pose in (string[])[poses.IdleAnim, poses.RunAnim, poses.DieAnim, poses.AppearAnim, poses.JumpAnim, poses.LandAnim])
        {
            if (pose != "" && !skeleton.Has(pose))
                yield return $"its figure lacks the animation \"{pose}\"";
        }

        bool waitsForEvent = enemy.FindBelow<WeaponHandler>()?.Loadout.Any(data => data.Weapon is EnemyWeapon { EventTriggerShot: true }) == true;
        if (waitsForEvent && poses is not Enemy5AnimationHandler && !skeleton.HasEvent(poses.AttackAnim, StepAnimation.AttackEvent))
            yield return $"its weapon needs the event \"{StepAnimation.AttackEvent}\", which \"{poses.AttackAnim}\" lacks";
    }
}
