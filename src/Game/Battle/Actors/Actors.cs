using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Puts actors into the battle, with every step that an actor needs before it can fight.</summary>
public static class Actors
{
    /// <summary>The shared value that holds the position at which an enemy was spawned.</summary>
    public const string NpcPointKey = "NpcPoint";

    /// <summary>The shared value that holds an enemy's id.</summary>
    public const string EnemyKey = "Enemy";

    private const int HighestFirstSkillId = 6;

    /// <summary>Builds an actor, places it, sets it up with the stats, makes it vulnerable and announces it.</summary>
    /// <param name="start">False leaves the call of <see cref="ActorBase.StartBehaviours"/> to the caller.</param>
    public static Character Spawn(string address, Vector2 position, IStatGroup stats, bool start = true) =>
        Spawn(address, position, actor => actor.SetUp(stats), start);

    /// <summary>The same for actors that need more than stats, such as a hero with equipment.</summary>
    /// <param name="setUp">Must call <see cref="Character.SetUp(IStatGroup)"/>.</param>
    /// <param name="healthBarGroup">-1 gives the actor a health bar of its own.</param>
    public static Character Spawn(
        string address, Vector2 position, Action<Character> setUp, bool start = true, EPool pool = EPool.Temporary, int healthBarGroup = -1)
    {
        SceneObject built = GameObjectSpawner.Get(address, pool);
        built.Teleport(position);
        built.SetActive(true);

        Character actor = built.Get<Character>();
        setUp(actor);
        actor.IsVulnerable = true;
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)actor, true, healthBarGroup);
        if (start)
            actor.StartBehaviours();
        return actor;
    }

    /// <summary>Spawns the enemy of a table row with the row's tags, size and body kind. The caller starts its behaviours.</summary>
    /// <param name="firstSkillDelay">Seconds by which the enemy's first skill comes later.</param>
    public static Character SpawnEnemy(EnemyEntity row, IStatGroup stats, Vector2 position, float firstSkillDelay = 0, int healthBarGroup = -1)
    {
        return Spawn($"Enemy/{row.Id}", position, SetUp, start: false, healthBarGroup: healthBarGroup);

        void SetUp(Character enemy)
        {
            enemy.Object.Name = row.Id;
            Messenger.Broadcast(EventKey.SetupStatEnemy, (ActorBase)enemy, stats);
            enemy.SetUp(stats);
            enemy.Tagger.AddTags(row.MonsterTags);
            enemy.Object.LocalScale = new Vector2(row.BodySize);
            SetBodyKind(enemy, row.BodyType);
            TimeFirstSkill(enemy, firstSkillDelay, row.StartCooldown);
            enemy.Shared.SetShared(NpcPointKey, position);
            enemy.Shared.SetShared(EnemyKey, row.Id);
        }
    }

    /// <summary>The first actor of that type in the scene that is not tagged as an object and meets the condition.</summary>
    public static ActorBase? FindFirst(ECharacterType type, Predicate<ActorBase>? condition = null) =>
        Scenes.Current.FindAllBelow<ActorBase>().Find(actor =>
            actor.GetCharacterType() == type && !actor.Tagger.HasTag(ETag.Object) && condition?.Invoke(actor) != false);

    private static void SetBodyKind(Character enemy, BodyKind kind)
    {
        enemy.Locks.SetBodyKind(kind);
        if (kind != BodyKind.Kinematic)
            return;

        // Never released: such an enemy stays in its place for its whole life.
        enemy.GetBody().Velocity = Vector2.Zero;
        enemy.Locks.Movement.Hold();
    }

    /// <summary>The skill with the lowest id is ready one second after the start cooldown and the delay.</summary>
    private static void TimeFirstSkill(Character enemy, float delay, float startCooldown)
    {
        for (int id = 0; id <= HighestFirstSkillId; id++)
        {
            if (enemy.SkillEngine.GetSkill(id) is not { } skill)
                continue;

            skill.SetCoolDown(MathF.Max(skill.GetCoolDown() - delay - 1, 0));
            skill.SetStartCooldown(new Stat(startCooldown));
            return;
        }
    }
}
