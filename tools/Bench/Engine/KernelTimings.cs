/*
 * Puts two loads on one host: a standing crowd whose components do nothing, and copies of a
 * template that are taken and given up in each frame. EmptySteps clears its crowd away before
 * Copies begins, so that the second load is measured without the first.
 */
using Engine;

namespace Bench.Engine;

/// <summary>What the kernel costs when nothing happens, and when much comes and goes.</summary>
internal static class KernelTimings
{
    public static void Run(Report report)
    {
        using Host host = new();
        report.AtMost("a frame of 10,000 components with an empty frame step", EmptySteps(host), 0.1, "ms");
        report.AtMost("full collections in a second with 10,000 reusable copies", Copies(host), 0, "");
    }

    private static double EmptySteps(Host host)
    {
        // 1,000 objects of 10 components each hang below one parent, so that a single Destroy
        // removes all 10,000.
        SceneObject crowd = Scenes.Current.Add(new SceneObject());
        for (int i = 0; i < 1000; i++)
        {
            SceneObject one = crowd.Add(new SceneObject());
            for (int j = 0; j < 10; j++)
                one.Add(new Idler());
        }

        double time = Measure.Milliseconds(host.Frame, runs: 2000, warmUp: 2000);
        crowd.Destroy();
        // One more frame after Destroy, so that whatever is left to do for the removed crowd does
        // not fall into the next measurement.
        host.Frame();
        return time;
    }

    private static int Copies(Host host)
    {
        host.Templates.Add("Bench/Spark", () => new SceneObject { Components = [new Idler(), new Idler()] }, isReused: true);
        // The first second creates the copies and is not counted; the measured one can then take
        // those that were given up.
        Second();
        return Measure.FullCollections(Second);

        void Second()
        {
            // 50 frames of 200 copies make the 10,000 of the report.
            for (int frame = 0; frame < 50; frame++)
            {
                SceneObject[] taken = new SceneObject[200];
                for (int i = 0; i < taken.Length; i++)
                {
                    taken[i] = host.Copies.Take("Bench/Spark");
                    taken[i].SetActive(true);
                }

                host.Frame();
                // Switching a copy off is what ends its use here. Nothing destroys it, so it can
                // be taken again.
                foreach (SceneObject one in taken)
                    one.SetActive(false);
            }
        }
    }

    private sealed class Idler : Component
    {
        /// <summary>
        /// Overridden although it is empty, so that the kernel has a frame step to call for each
        /// component.
        /// </summary>
        protected override void OnUpdate(float delta)
        {
        }
    }
}
