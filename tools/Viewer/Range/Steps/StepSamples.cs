using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Viewer;

/// <summary>
/// Every shared step in a short skill on a borrowed figure, as the templates "Sample/NAME". The viewer shows them, and the
/// reliability script disturbs them. They also show how each step is written.
/// </summary>
public static class StepSamples
{
    public const string Prefix = "Sample/";

    public static IReadOnlyDictionary<string, Func<EnemyTemplate>> All { get; } = new OrderedDictionary<string, Func<EnemyTemplate>>(
        [.. ShotSamples.All, .. WeaponSamples.All, .. MovementSamples.All, .. SummonSamples.All, .. StateSamples.All, .. EffectSamples.All]);

    public static void Register(Templates templates)
    {
        foreach ((string name, Func<EnemyTemplate> describe) in All)
            templates.Add(Prefix + name, () => describe().Build());
    }

    /// <summary>Samples have no table row, so they all get the same stats. The caller starts the behaviours.</summary>
    public static Character Spawn(string address, Vector2 position)
    {
        IStatGroup stats = new StatGroup()
            .SetBaseValue(StatKey.Hp, 1000)
            .SetBaseValue(StatKey.Dmg, 20)
            .SetBaseValue(StatKey.SpeedMove, 3)
            .SetBaseValue(StatKey.Level, 1);
        return Actors.Spawn(address, position, stats, start: false);
    }
}
