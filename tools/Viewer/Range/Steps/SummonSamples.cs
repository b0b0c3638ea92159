/*
 * Describes step chains that bring in further enemies, by count, around the caster or at a set
 * place. StepSamples merges them with the other sets, so a key must not occur in another one.
 */
using Game.Battle;
using static Viewer.StepCasters;

namespace Viewer;

/// <summary>Steps that bring further enemies.</summary>
internal static class SummonSamples
{
    /// <summary>
    /// Shared by the four samples that set EnemyId; SpawnAlly names its own figure.
    /// </summary>
    private const string Minion = "Cloverling";
    private const string Portal = "VFX_SpawnEnemy";

    /// <summary>
    /// SummonAround is cast by a Flyer, the others by a Walker. Calling an entry builds its steps
    /// anew.
    /// </summary>
    public static readonly Dictionary<string, Func<EnemyTemplate>> All = new()
    {
        ["Summon"] = () => Walker(new ActorSummonTask { EnemyId = Minion, Amount = 2, EffectRef = "VFX_Enemy1_Split" }),
        ["SummonLimit"] = () => Walker(new ActorSummonTaskLimit { EnemyId = Minion, MaxMiniEnemies = 2, VfxSpawn = Portal, IsUsePortal = false }),
        ["SummonAround"] = () => Flyer(new ActorSummonLimitAmountTask
        {
            EnemyId = Minion,
            VfxSpawn = Portal,
            MaxMiniEnemies = 5,
            NumberEnemy = 3,
            SpaceFromCenter = new("", "6;2"),
            DistanceBtwEnemy = 1.5f,
        }),
        ["SummonAtPlace"] = () => Walker(new ActorSummonLimitAmountCustomPositionTask
        {
            EnemyId = Minion,
            VfxSpawn = Portal,
            MaxMiniEnemies = 3,
            NumberEnemy = 3,
            SpaceFromCenter = new("", "4;1"),
            PositionCenterSpawn = new("", "9;5"),
        }),
        ["SpawnAlly"] = () => Walker(new ActorSpawnAllyTask { AllyId = "Enemy22", Total = 3 }),
    };
}
