using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Anvilbrow: calls its summons onto the ground near the target, where they act at once.</summary>
public sealed class Enemy7002Skill3SummonTask : ActorSummonTask, INeedsRoom
{
    public int Ground { get; init; } = Layers.Solid;

    public string? FindMissing(MapLayout map, SceneObject enemy) => GroundNearTarget.FindMissing(map);

    protected override async Task Spawn(int index, Vector2 position)
    {
        if (GroundNearTarget.Find(Caster, Ground) is not { } point)
            return;

        ShowEffect(World7Shots.Dust, point);
        if (await new Offspring(Caster, EnemyId).Spawn(point) is { } summon)
            EnemyMini = summon;
    }
}
