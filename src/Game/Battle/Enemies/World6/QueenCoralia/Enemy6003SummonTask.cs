using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Queen Coralia: tops up the caster's towers at spaced random points of the floor between the walls. The towers outlive their summoner.</summary>
public sealed class Enemy6003SummonTask : SkillTask
{
    private const float RayLength = 1000;
    private const float WallGap = 0.5f;
    private const float ProbeHeight = 0.5f;

    /// <summary>The draw that is taken even if it is too close, so that a narrow room still gets its points.</summary>
    private const int LastDraw = 11;

    private readonly List<ActorBase> summoned = [];
    private Vector2? groundPos;
    private float? leftLimit;
    private float? rightLimit;

    /// <summary>A row of the enemy table.</summary>
    public required string EnemyId { get; init; }

    public required string AnimationSkill { get; init; }

    public string VfxSummon { get; init; } = "VFX_6003_Summon";

    /// <summary>With this many living towers the step does nothing.</summary>
    public ValueConfigSearch MaxSummon { get; init; } = new("[{0}]Polyps_Most");

    /// <summary>A cast tops the living towers up to this number.</summary>
    public ValueConfigSearch SummonInSkill { get; init; } = new("[{0}]Polyps_Amount");

    public ValueConfigSearch DistanceBtwTower { get; init; } = new("[{0}]Polyps_Distance");

    public int GroundMask { get; init; } = Layers.Ground | Layers.Barrier;

    private int Living
    {
        get
        {
            summoned.RemoveAll(static tower => tower.IsDead || !tower.IsEnabled);
            return summoned.Count;
        }
    }

    /// <summary>Random points at the height of <paramref name="starting"/> that keep their distance from each other and from the taken ones.</summary>
    /// <param name="range">The least and the greatest x.</param>
    public static List<Vector2> GetRandomPositionWithoutOverlapping(Vector2 starting, Vector2 range, float distance, int count, IEnumerable<Vector2> taken)
    {
        List<Vector2> points = [.. taken];
        int first = points.Count;

        for (int draws = 1; points.Count - first < count; draws++)
        {
            Vector2 candidate = new(Dice.Range(range.X, range.Y), starting.Y);
            if (draws < LastDraw && points.Exists(point => Vector2.Distance(point, candidate) <= distance))
                continue;

            if (points.Count > 0)
                draws = 0;
            points.Add(candidate);
        }

        return points[first..];
    }

    public bool HasTask() => GetNearest() != null && Living < MaxSummon.IntFor(Caster);

    public override void Check(SkillCheck check)
    {
        check.Animation(AnimationSkill, StepAnimation.ATTACK_TRACKING);
        check.Template($"Enemy/{EnemyId}");
        check.Template(VfxSummon);
    }

    protected override async Task Act()
    {
        PrepareBoundMap();
        if (HasTask())
            await Play(AnimationSkill).OnAttack(() => BattleFlows.Current.Run(SpawnMiniBoss(Caster))).UntilOver();
    }

    /// <summary>A ray that misses keeps the value of an earlier cast.</summary>
    private void PrepareBoundMap()
    {
        groundPos = Probe(Caster.Position, -Vector2.UnitY) ?? groundPos;
        if (groundPos is not { } ground)
            return;

        leftLimit = Probe(ground, -Vector2.UnitX)?.X + WallGap ?? leftLimit;
        rightLimit = Probe(ground, Vector2.UnitX)?.X - WallGap ?? rightLimit;
    }

    private Vector2? Probe(Vector2 from, Vector2 direction) => Physics.Ray(from + Vector2.UnitY * ProbeHeight, direction * RayLength, GroundMask)?.Point;

    private async Task SpawnMiniBoss(ActorBase queen)
    {
        if (groundPos is not { } ground || GameController.Instance?.GetEnemySpawnHandler() is not { } spawner)
            return;

        int wanted = SummonInSkill.IntFor(queen);
        float distance = DistanceBtwTower.For(queen);
        Vector2 range = new(leftLimit ?? ground.X - distance, rightLimit ?? ground.X + distance);
        IEnumerable<Vector2> towers = spawner.Enemies.Where(enemy => enemy.ActorSpawner != null).Select(tower => tower.Position with { Y = 0 });
        Offspring offspring = new(queen, EnemyId);

        foreach (Vector2 point in GetRandomPositionWithoutOverlapping(ground, range, distance, wanted, towers).Take(wanted - Living))
        {
            Vector2 place = Probe(point, -Vector2.UnitY) ?? point;
            ShowEffect(VfxSummon, place);
            if (await offspring.Spawn(place) is not { } tower)
                return;

            tower.ActorSpawner = queen;
            summoned.Add(tower);
        }
    }
}
