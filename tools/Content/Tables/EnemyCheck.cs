using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Content.Tables;

/// <summary>Builds every enemy and reports missing animations, templates and values, and bosses without a portrait.</summary>
internal static class EnemyCheck
{
    private const string Prefix = "Enemy/";

    public static IReadOnlyList<Problem> Find(Workspace workspace)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false, IsStrict = false });
        string folder = Path.Combine(workspace.Source, "tables"), file = Path.Combine(folder, "Enemy.tsv");
        SceneObject[] enemies = [.. host.Templates.Addresses.Where(static address => address.StartsWith(Prefix, StringComparison.Ordinal)).Select(host.Templates.Create)];
        return
        [
            .. enemies.SelectMany(ProblemsOf).Concat(NeverMet(enemies, folder)).Select(problem => new Problem(file, 1, 1, problem)),
            .. GuildBossCheck.Find(DataManager.Base, host.Templates).Select(problem => new Problem(file, 1, 1, problem)),
            .. MissingPortraits(DataManager.Base).Select(problem => new Problem(file, 1, 1, problem)),
        ];
    }

    /// <param name="enemy">Built from its template, and not in the scene.</param>
    public static IEnumerable<string> ProblemsOf(SceneObject enemy) =>
        SkillCheck.ProblemsOf(enemy).Concat(BodyProblems(enemy).Concat(PartProblems(enemy)).Select(problem => $"[Enemy] {enemy.TemplateId}: {problem}."));

    /// <summary>Ordinary enemies come in waves, from a list among the values, or out of another enemy.</summary>
    private static IEnumerable<string> NeverMet(IReadOnlyCollection<SceneObject> enemies, string folder)
    {
        HashSet<string> named =
        [
            .. from file in Directory.EnumerateFiles(folder, "*Room*.tsv").Concat(Directory.EnumerateFiles(folder, "GeneralConfig*.tsv"))
               from word in File.ReadAllText(file).Split('\t', '\n', ';')
               select word,
            .. from enemy in enemies from word in EnemyParts.WordsOf(enemy) where word != enemy.TemplateId select word,
        ];
        return from enemy in DataManager.Base.Enemy.Rows
               where enemy.MonsterTags.Contains(ETag.Melee) || enemy.MonsterTags.Contains(ETag.Range)
               where !named.Contains(enemy.Id)
               select $"[Enemy] {enemy.Id}: it stands in no wave, and no other enemy brings it.";
    }

    private static IEnumerable<string> MissingPortraits(DatabaseManager tables) =>
        from world in BossRoom.AllIn(tables).DistinctBy(room => (room.Dungeon, room.Stage)).GroupBy(room => room.Dungeon + 1)
        from boss in world.Index()
        let portrait = $"{AtlasName.AvatarBoss}/boss_{boss.Index + 1}_map_{world.Key}"
        where world.Key > 0 && !Sprites.Has(portrait)
        select $"[Enemy] {boss.Item.Boss}: its portrait \"{portrait}\" does not exist.";

    /// <summary>Keys with "{0}" name a row only together with an enemy, so they are checked here and not by <see cref="NeededValues"/>.</summary>
    private static IEnumerable<string> PartProblems(SceneObject enemy)
    {
        IReadOnlyCollection<object> parts = EnemyParts.Of(enemy);
        IEnumerable<string> values =
            from value in parts.OfType<ValueConfigSearch>()
            where value.BoundTo(enemy).IsMissing
            select $"it needs the configuration row \"{value.ConfigKey}\"";
        IEnumerable<string> summons =
            from summoner in parts.OfType<ISummoner>()
            let id = summoner.SummonedId
            where !DataManager.Base.Enemy.Has(id) || !Host.Current.Templates.Has(Prefix + id)
            select $"it summons \"{id}\", which lacks a row or a template";

        return values.Concat(summons).Distinct();
    }

    private static IEnumerable<string> BodyProblems(SceneObject enemy)
    {
        if (DataManager.Base.Enemy.Get(enemy.TemplateId) == null)
            yield return "the enemy table has no row for it";

        if (enemy.Find<EnemyAnimationHandler>() is not { } poses || enemy.FindBelow<Figure>()?.Skeleton is not { } skeleton)
            yield break;

        if (!Figures.Names.Contains(skeleton.Name))
        {
            yield return $"there is no figure \"{skeleton.Name}\"";
            yield break;
        }

        foreach (string pose in (string[])[poses.IdleAnim, poses.RunAnim, poses.DieAnim, poses.AppearAnim, poses.JumpAnim, poses.LandAnim])
        {
            if (pose != "" && !skeleton.Has(pose))
                yield return $"its figure lacks the animation \"{pose}\"";
        }

        bool waitsForEvent = enemy.FindBelow<WeaponHandler>()?.WeaponDatas.Any(data => data.Weapon is EnemyWeapon { EventTriggerShot: true }) == true;
        if (waitsForEvent && !skeleton.HasEvent(poses.AttackAnim, StepAnimation.ATTACK_TRACKING))
            yield return $"its weapon needs the event \"{StepAnimation.ATTACK_TRACKING}\", which \"{poses.AttackAnim}\" lacks";
    }
}
