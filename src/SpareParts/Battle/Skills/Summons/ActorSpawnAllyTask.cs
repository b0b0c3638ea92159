using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Splits allies off the caster one after another, and lets each glide to its place in a fan above the caster.</summary>
public sealed class ActorSpawnAllyTask : SkillTask
{
    private const float FirstSkillDelay = 2;
    private const float FanRadius = 4;
    private const float FanAngle = 60;
    private const float GlideShare = 0.2f;
    private const float ArrivalDistance = 1;

    /// <summary>An ally whose place lies in a wall never arrives.</summary>
    private const int MostGlideSteps = 50;

    /// <summary>A row of the enemy table.</summary>
    public required string AllyId { get; init; }

    public required ValueConfigSearch Total { get; init; }

    public string EffectId { get; init; } = "VFX_Enemy1_Split";

    public override void Check(SkillCheck check)
    {
        check.Template($"Enemy/{AllyId}");
        check.Template(EffectId);
    }

    /// <summary>The whole batch. It goes on if the step ends or the actor dies meanwhile.</summary>
    public async Task SpawnAlly(ActorBase character)
    {
        (Vector2 position, Vector2 middle, int total) = (character.GetPosition(), character.GetMidPos(), Total.IntFor(character));
        Offspring allies = new(character, AllyId);
        Messenger.Broadcast(EventKey.EnemyAllySpawn);
        ShowEffect(EffectId, middle);
        for (int i = 0; i < total; i++)
        {
            if (await allies.Spawn(position, delay: FirstSkillDelay) is { } ally)
                ally.SkillWork.Run(Move(ally, middle + Vector2.UnitY.Rotated((i - total / 2) * FanAngle) * FanRadius));
        }
    }

    protected override Task Act()
    {
        Task batch = SpawnAlly(Caster);
        BattleFlows.Current.Run(batch);
        return Join(batch);
    }

    private static async Task Move(ActorBase ally, Vector2 place)
    {
        for (int i = 0; i < MostGlideSteps && Vector2.Distance(ally.Position, place) > ArrivalDistance; i++)
        {
            await ally.SkillWork.NextStep();
            ally.Position = Vector2.Lerp(ally.Position, place, GlideShare);
        }
    }
}
