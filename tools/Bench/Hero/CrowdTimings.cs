/*
 * Measures a step with 40 spawned enemies that have nobody to fight, first its time and then its
 * garbage. AddRoom lays one wide ground and places the enemies on and above it through AddTarget.
 * BulletTimings uses AddTarget too, so a change to its stats shifts the bullet figures as well.
 */
using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Data;

namespace Bench.Hero;

/// <summary>Forty targets that walk about a hero.</summary>
internal static class CrowdTimings
{
    public static void Run(Report report)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false });
        AddRoom();
        // The long warm-up serves both measurements, as the second goes on with the same moving
        // crowd.
        report.AtMost("a step of 40 walkers and flyers without a target", Measure.Milliseconds(host.Frame, runs: 1000, warmUp: 1500), 0.25, "ms");
        report.AtMost("garbage of a step in which some of them set off or stop", Measure.Garbage(host.Frame, runs: 1000, warmUp: 0), 200, "bytes");
    }

    public static void AddRoom(int targets = 40)
    {
        Scenes.Current.Add(new SceneObject("Ground")
        {
            Layer = Game.Core.LayerId.Ground,
            LocalPosition = new Vector2(0, -0.5f),
            Components = [new BoxCollider(400, 1)],
        });

        // Ten of 40 are flyers, at indices 0, 4, 8 and so on, and start at height 3.
        for (int i = 0; i < targets; i++)
            AddTarget(isFlyer: i % 4 == 0, new Vector2(i * 0.8f - 16, i % 4 == 0 ? 3 : 0));
    }

    /// <summary>A real enemy that moves about and never dies.</summary>
    public static void AddTarget(bool isFlyer, Vector2 place) => Actors.Spawn(
        isFlyer ? "Enemy/Enemy22" : "Enemy/Enemy0", place, new StatGroup().SetBaseValue(StatKey.Hp, 1e9f).SetBaseValue(StatKey.SpeedMove, 2));
}
