/*
 * Measures a step with 40 walkers and flyers built from the templates that RangeController
 * registers. Run must register them before AddRoom, which creates them by name and puts them on
 * one wide ground. The two measurements then follow on the same host.
 */
using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Bench.Hero;

/// <summary>Forty targets that walk about a hero.</summary>
internal static class CrowdFigures
{
    public static void Run(Report report)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false });
        RangeController.Register(host.Templates);
        AddRoom();
        // The 1500 steps before the measurement let the crowd spread out and the code warm up. The
        // garbage is measured right after them and needs no warm-up of its own.
        report.AtMost("step of 40 walkers and flyers that look for nobody", Measure.Milliseconds(host.Frame, runs: 1000, warmUp: 1500), 0.25, "ms");
        report.AtMost("garbage of such a step, when some set off or stop", Measure.Garbage(host.Frame, runs: 1000, warmUp: 0), 200, "bytes");
    }

    public static void AddRoom(int targets = 40)
    {
        Scenes.Current.Add(new SceneObject("Ground")
        {
            Layer = Game.Core.LayerId.Ground,
            LocalPosition = new Vector2(0, -0.5f),
            Components = [new BoxCollider(400, 1)],
        });

        // Every fourth target is a flyer and starts at height 3. The row runs in steps of 0.8 from
        // -16 to 15.2.
        for (int i = 0; i < targets; i++)
        {
            SceneObject built = Host.Current.Templates.Create(i % 4 == 0 ? "Range/Enemy22" : "Range/Enemy0");
            built.LocalPosition = new Vector2(i * 0.8f - 16, i % 4 == 0 ? 3 : 0);
            Scenes.Current.Add(built);
            Character actor = built.Get<Character>();
            // The stats come before StartBehaviours, so that the behaviours find a speed when they
            // begin. The health is far too high for a target to die.
            actor.SetUp(new StatGroup().SetBaseValue(StatKey.Hp, 1e9f).SetBaseValue(StatKey.SpeedMove, 2));
            actor.PropertyHandler.AddProperty(EActorProperty.Vulnerable, 1);
            actor.StartBehaviours();
        }
    }
}
