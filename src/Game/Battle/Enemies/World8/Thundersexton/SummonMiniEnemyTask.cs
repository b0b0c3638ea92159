using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Drops a random mix of minions at free points around the caster. Flyers act at once, the others when they have landed.</summary>
public sealed class SummonMiniEnemyTask : AnimationRequireSkillTask
{
    /// <summary>Seconds after which a minion wakes even if it has not landed.</summary>
    private const float LongestFall = 4;

    /// <summary>The distance that a point keeps from walls, doors and the floor.</summary>
    private const float Clearance = 0.7f;

    private const int MostDraws = 20;

    /// <summary>Summons at once, and completes without waiting for the animation.</summary>
    public bool RunOnStart { get; init; }

    /// <summary>Rows of the enemy table, separated by ";". Each point draws one of them.</summary>
    public ValueConfigSearch EnemySummons { get; init; } = new("[{0}]Minions_Enemies");

    public ValueConfigSearch NumberEnemy { get; init; } = new("[{0}]Minions_Amount");

    /// <summary>"width;height" of the area around the caster's middle.</summary>
    public ValueConfigSearch SpaceFromCenter { get; init; } = new("[{0}]Minions_Area");

    public ValueConfigSearch DistanceBtwEnemy { get; init; } = new("[{0}]Minions_Distance");

    protected override string? RequiredEvent => RunOnStart ? null : StepAnimation.ATTACK_TRACKING;

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Summons(EnemySummons);
    }

    protected override Task Attack()
    {
        if (!RunOnStart)
            return base.Attack();

        Play(AnimationSkill, TrackAnimation);
        OnAttack();
        return Task.CompletedTask;
    }

    protected override void OnAttack()
    {
        string[] enemiesId = EnemySummons.BoundTo(Caster.Object).StringValue.Split(';');

        foreach (Vector2 point in PreparePosition())
        {
            string id = Dice.Pick(enemiesId);
            BattleFlows.Current.Run(Drop(new Offspring(Caster, id), point));
        }
    }

    /// <summary>Belongs to the battle, so that a minion wakes even after its summoner has died.</summary>
    private static async Task Drop(Offspring offspring, Vector2 point)
    {
        if (await offspring.Spawn(point, start: false, usePortal: true) is not { } minion)
            return;

        if (!minion.Tagger.HasTag(ETag.EnemyFly))
            await UntilLanded(minion);
        if (minion is { IsAlive: true, IsDead: false, IsActivated: false })
            minion.StartBehaviours();
    }

    private static async Task UntilLanded(Character minion)
    {
        bool hasLanded = false;

        minion.MoveHandler?.OnCharacterLanded += OnLanded;
        await BattleFlows.Current.Until(() => hasLanded, LongestFall);
        minion.MoveHandler?.OnCharacterLanded -= OnLanded;

        void OnLanded(MoveHandler mover) => hasLanded = true;
    }

    /// <summary>Only points that can be reached from the caster in a straight line count, since only those are sure to lie in the room.</summary>
    private List<Vector2> PreparePosition()
    {
        (Vector2 middle, int wanted, float spacing) = (Caster.GetMidPos(), NumberEnemy.IntFor(Caster), DistanceBtwEnemy.For(Caster));
        List<Vector2> points = [];

        for (int draw = 0; draw < MostDraws && points.Count < wanted; draw++)
        {
            foreach (Vector2 point in GameUtility.GetRandomPositionWithoutOverlapping(middle, SpaceFromCenter.PairFor(Caster), spacing, wanted, Layers.Ground))
            {
                bool isCrowded = draw < MostDraws / 2 && points.Exists(taken => Vector2.Distance(taken, point) <= spacing);
                if (!isCrowded && Physics.CircleCast(middle, Clearance, point - middle, Layers.Ground | Layers.Barrier) == null)
                    points.Add(point);
            }
        }

        return [.. points.Concat(Enumerable.Repeat(middle, wanted)).Take(wanted)];
    }
}
