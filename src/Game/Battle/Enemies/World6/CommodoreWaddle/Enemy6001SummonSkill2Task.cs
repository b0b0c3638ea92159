using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Commodore Waddle: summons a row of enemies on each side of the caster, and completes when all have come. Enemies that do not fit on one
/// side go to the other.
/// </summary>
public sealed class Enemy6001SummonSkill2Task : SkillTask
{
    private const float ProbeRadius = 0.2f;
    private const float DropHeight = 0.5f;

    public required string Animation { get; init; }

    public string Event { get; init; } = StepAnimation.ATTACK_TRACKING;

    public string AnimationIdle { get; init; } = "idle";

    /// <summary>A row of the enemy table.</summary>
    public required string EnemyMiniId { get; init; }

    public ValueConfigSearch NumberEachSidePenguin { get; init; } = new("[{0}]Crew_EachSide");

    public ValueConfigSearch DistancePenguin { get; init; } = new("[{0}]Crew_Distance");

    public int GroundLayer { get; init; } = Layers.Ground | Layers.Barrier;

    /// <summary>Empty for the usual portal.</summary>
    public string VFX_Spawn { get; init; } = "";

    public override void Check(SkillCheck check)
    {
        check.Animation(Animation, Event);
        check.Animation(AnimationIdle);
        check.Template($"Enemy/{EnemyMiniId}");
    }

    protected override async Task Act()
    {
        StepAnimation call = Play(Animation);
        Queue(AnimationIdle, isLoop: true);
        if (!await call.UntilEvent(Event))
            return;

        Offspring crew = new(Caster, EnemyMiniId);
        Task arrival = Task.WhenAll([.. Places().Select(place => crew.Spawn(place, usePortal: true, vfxSpawn: VFX_Spawn))]);
        BattleFlows.Current.Run(arrival);
        await Join(arrival);
    }

    private IEnumerable<Vector2> Places()
    {
        int wanted = NumberEachSidePenguin.IntFor(Caster);
        int roomLeft = FreePlaces(-1, wanted * 2);
        int right = FreePlaces(1, wanted * 2 - Math.Min(roomLeft, wanted));
        int left = Math.Min(roomLeft, wanted * 2 - right);

        return Enumerable.Range(1, left).Select(place => -place).Concat(Enumerable.Range(1, right))
            .Select(place => Caster.Position + new Vector2(place * DistancePenguin.For(Caster), DropHeight));
    }

    /// <summary>The whole way is probed, since a door is thinner than the distance between two places.</summary>
    private int FreePlaces(float side, int most)
    {
        Vector2 spacing = new(side * DistancePenguin.For(Caster), 0);
        int free = 0;
        while (free < most && Physics.CircleCast(Caster.GetMidPos(), ProbeRadius, spacing * (free + 1), GroundLayer) == null)
            free++;
        return free;
    }
}
