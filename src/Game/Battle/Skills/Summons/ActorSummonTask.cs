using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Throws minions out of the caster. The step completes before they exist, and stopping it does not call them back.</summary>
public class ActorSummonTask : SkillTask
{
    /// <summary>What a minion must not be placed in.</summary>
    protected const int IgnoreMask = Layers.Ground;

    private const float ThrowPower = 11;

    /// <summary>Seconds for which a thrown minion does nothing.</summary>
    private const float HoldSeconds = 1;

    /// <summary>A row of the enemy table.</summary>
    public required string EnemyId { get; init; }

    public int Amount { get; init; } = 1;

    /// <summary>Shown at the middle of the caster; empty for none.</summary>
    public string EffectRef { get; init; } = "";

    /// <summary>The direction of each throw. With more minions than directions, the list starts again.</summary>
    public IReadOnlyList<Vector2> Forces { get; init; } = [new(-1, 1), new(1, 1)];

    /// <summary>The last minion, for a later step that awaits its fate. Only steps that summon such a minion record it.</summary>
    public ActorBase? EnemyMini { get; set; }

    public override void Check(SkillCheck check)
    {
        check.Template($"Enemy/{EnemyId}");
        check.Template(EffectRef);
    }

    protected override Task Act()
    {
        if (TryGetTarget(out _))
            SpawnMini();
        return Task.CompletedTask;
    }

    /// <summary>One batch.</summary>
    protected virtual void SpawnMini()
    {
        ShowEffect(EffectRef, Caster.GetMidPos());
        for (int i = 0; i < Amount; i++)
            BattleFlows.Current.Run(Spawn(i, Caster.GetPosition()));
    }

    /// <summary>One minion. The flow belongs to the battle, so it must not wait through the step.</summary>
    protected virtual async Task Spawn(int index, Vector2 position)
    {
        if (await new Offspring(Caster, EnemyId).Spawn(position, start: false) is { } mini)
            mini.SkillWork.Run(Throw(mini, Forces[index % Forces.Count] * ThrowPower));
    }

    private static async Task Throw(Character mini, Vector2 force)
    {
        mini.MoveHandler?.AddForce(force);
        using (mini.Locks.Movement.Hold())
            await mini.SkillWork.Wait(HoldSeconds);
        mini.StartBehaviours();
    }
}
