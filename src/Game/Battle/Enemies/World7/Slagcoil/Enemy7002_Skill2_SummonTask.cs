using System.Numerics;

namespace Game.Battle;

/// <summary>Slagcoil: calls its summons at the caster's position. They are not thrown, and act at once.</summary>
public sealed class Enemy7002_Skill2_SummonTask : ActorSummonTask
{
    protected override async Task Spawn(int index, Vector2 position)
    {
        if (await new Offspring(Caster, EnemyId).Spawn(Caster.GetPosition(), start: false) is not { } summon)
            return;

        EnemyMini = summon;
        summon.StartBehaviours();
    }
}
