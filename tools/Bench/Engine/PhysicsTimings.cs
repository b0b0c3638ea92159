/*
 * Builds an arena with walls, platforms, walkers and bullets, lets it run for a second, and then
 * reports the time and garbage of a frame and the time of 1,000 rays. Layers decide who meets
 * whom. Patrol and Flight turn their objects round at obstacles, so that the movement goes on
 * through all measured frames, and Target gives the hit boxes a listener to call.
 */
using System.Numerics;
using Engine;

namespace Bench.Engine;

/// <summary>A full battle's worth of moving things, and nothing else.</summary>
internal static class PhysicsTimings
{
    /// <summary>
    /// Layer numbers, which also serve as bit positions in the masks: 1 &lt;&lt; Bullet is 16. Code
    /// that compares Object.Layer needs the bare number.
    /// </summary>
    private const int Ground = 0, Platform = 1, Walker = 2, HitBox = 3, Bullet = 4;

    public static void Run(Report report)
    {
        using Host host = new();
        Build();
        host.Run(1);

        PhysicsWorld world = Physics.World;
        report.AtMost("a step of 500 bullets, 60 hit boxes, 60 walkers, 40 platforms", Measure.Milliseconds(host.Frame, runs: 2000, warmUp: 3000), 0.2, "ms");
        report.AtMost("garbage of a step of the physics", Measure.Garbage(host.Frame, runs: 1000), 0, "bytes");
        report.AtMost("1,000 rays among 660 bodies", Measure.Milliseconds(Rays, runs: 500), 1, "ms");
    }

    private static void Build()
    {
        // Walkers meet the ground and platforms only, a mask of 1 + 2 = 3. Bullets and hit boxes
        // name each other, while bullets pass through platforms and walkers' own boxes.
        Physics.World.SetCollisions(Walker, 1 << Ground | 1 << Platform);
        Physics.World.SetCollisions(HitBox, 1 << Bullet);
        Physics.World.SetCollisions(Bullet, 1 << Ground | 1 << HitBox);

        // Four rows of ten platforms, from -18 to 18 across and at heights 2, 4.2, 6.4 and 8.6.
        for (int i = 0; i < 40; i++)
            Add(Platform, i % 10 * 4 - 18, 2 + i / 10 * 2.2f, new BoxCollider(2.5f, 0.3f) { IsOneWay = true });

        Add(Ground, 0, -1, new BoxCollider(60, 2));
        Add(Ground, -21, 5, new BoxCollider(2, 14));
        Add(Ground, 21, 5, new BoxCollider(2, 14));

        for (int i = 0; i < 60; i++)
        {
            SceneObject walker = Add(Walker, i % 30 * 1.2f - 17, i / 30 * 5 + 1, new Body(), new BoxCollider(0.8f, 1.8f), new Patrol());
            // The hit box is a child, so it moves with its walker, yet has a layer of its own, so
            // that bullets touch it and not the walker's solid box.
            walker.Add(new SceneObject { Layer = HitBox, Components = [new BoxCollider(1, 2) { IsTrigger = true }, new Target()] });
        }

        for (int i = 0; i < 500; i++)
            Add(Bullet, i * 0.08f - 19, i % 40 * 0.25f + 0.5f, new CircleCollider(0.1f) { IsTrigger = true, IsSwept = true }, new Flight(i));
    }

    private static SceneObject Add(int layer, float x, float y, params Component[] components) =>
        Scenes.Current.Add(new SceneObject { Layer = layer, LocalPosition = new Vector2(x, y), Components = components });

    /// <summary>
    /// The rays start at height 4, from -20 to 19.96 across, and point steeply down. Their mask
    /// leaves out walkers and bullets.
    /// </summary>
    private static void Rays()
    {
        for (int i = 0; i < 1000; i++)
            Physics.Ray(new Vector2(i * 0.04f - 20, 4), new Vector2(1, -5), 1 << Ground | 1 << Platform | 1 << HitBox);
    }

    private sealed class Patrol : Component
    {
        private float speed = 3;

        /// <summary>
        /// Looked up at the first use and then kept, so that later steps do no search.
        /// </summary>
        private Body Body => field ??= Get<Body>();

        protected override void OnFixedUpdate(float step)
        {
            // Turns before the velocity is set, so the new direction counts in this same step.
            // Only X is replaced, which leaves falling to the physics.
            if (Body.IsBlockedLeft || Body.IsBlockedRight)
                speed = -speed;

            Body.Velocity = Body.Velocity with { X = speed };
        }
    }

    private sealed class Flight(int number) : Component, ITriggerListener
    {
        private Vector2 speed = new(number % 2 == 0 ? 20 : -20, 0);

        /// <summary>
        /// Moves the object itself, without a Body. With 50 steps a second a bullet covers 0.4 a
        /// step, twice its own width, which is why its collider is swept.
        /// </summary>
        protected override void OnFixedUpdate(float step) => Position += speed * step;

        public void OnTriggerBegin(Collider other)
        {
            // Only the ground turns a bullet back; it flies on through hit boxes.
            if (other.Object.Layer == Ground)
                speed = -speed;
        }
    }

    private sealed class Target : Component, ITriggerListener
    {
        private int hits;

        public void OnTriggerBegin(Collider other) => hits++;
    }
}
