/*
 * Measures the time and garbage of a step while about 300 bullets fly among 40 targets in a walled
 * range. Run builds the range, adds the listeners and lets the local Step fill the air before
 * anything is measured. Step shoots the bullets that are due, runs a frame and counts those in
 * flight. It shares its counters with Run, and the hit listener adds to one of them.
 */
using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Bench.Hero;

/// <summary>A step with the bullets of a late run, which have the effects of many cards, and with forty moving targets.</summary>
internal static class BulletTimings
{
    private const int Bullets = 300;
    private const int Targets = 40;
    /// <summary>
    /// How long a bullet is taken to fly. With Bullets it sets the rate: 300 in 5 s are 60 a
    /// second, or 1.2 in a step of 0.02 s.
    /// </summary>
    private const float Seconds = 5;

    // Added to each new bullet: speed, pierces, bounces, tracking, ricochets.
    private static readonly StatModifier[] Cards =
    [
        new(EStatMod.PercentAdd, 0.1f), new(EStatMod.Flat, 2), new(EStatMod.Flat, 2), new(EStatMod.Flat, 0.002f), new(EStatMod.Flat, 1),
    ];

    public static void Run(Report report)
    {
        using Host host = Startup.Start(new HostOptions { Seed = 1 });
        Character hero = AddRange();
        WeaponBase gun = Guns.Get("RifleGun").SetUp(hero);
        // Cards are taken by index, so their order must match these lines. A stat that a bullet
        // lacks is null and is passed over.
        Messenger.AddListener(EventKey.PreFire, (_, _, shot) =>
        {
            shot.Speed.AddModifier(Cards[0]);
            shot.Piercing?.AddModifier(Cards[1]);
            shot.Bounce?.AddModifier(Cards[2]);
            shot.Tracking?.AddModifier(Cards[3]);
            shot.Ricochet?.AddModifier(Cards[4]);
        });

        float due = 0;
        int flying = 0;
        int records = 0;
        Messenger.AddListener(EventKey.GetHit, (_, _) => records++);
        // 1500 steps are 30 s, six times the flight time, so the number of bullets has levelled
        // out. They also warm up the code, which is why the measurements below ask for no warm-up.
        for (int i = 0; i < 1500; i++)
            Step();

        double step = Measure.Milliseconds(Step, runs: 3000, warmUp: 0);
        // Proves that the step was measured under load: fewer than 270 bullets would make its time
        // look too good.
        report.AtLeast("bullets in flight", flying, Bullets * 0.9, "");
        report.AtMost("a step with all of them and 40 moving targets", step, 0.5, "ms");

        // Only the hits during the 2000 steps measured next may count.
        records = 0;
        double garbage = Measure.Garbage(Step, runs: 2000, warmUp: 0) * 2000;
        // Garbage returns an average, so it was multiplied back to a total. That is shared among
        // the hits and the bullets shot in this time: 2000 steps of 0.02 s at 60 a second are 2400
        // bullets.
        report.AtMost("garbage for each bullet or hit", garbage / (records + 2000 * 0.02 * Bullets / Seconds), 1500, "B");

        void Step()
        {
            // The remainder is carried over to the next step. At 1.2 a step, most steps shoot one
            // bullet and about every fifth shoots two.
            for (due += Bullets / Seconds * 0.02f; due >= 1; due--)
                Shoot(gun);
            host.Frame();
            flying = host.Copies.CountInUse("Bullet/RifleGun");
        }
    }

    private static void Shoot(WeaponBase gun)
    {
        BulletBase bullet = GameObjectSpawner.Get<BulletBase>("Bullet/RifleGun", EPool.Projectile);
        bullet.Velocity = 1.9f;
        bullet.SetUp(gun, new Vector2(Dice.Range(-9, 9), Dice.Range(0.5f, 6)), new Vector2(Dice.Chance(0.5f) ? 1 : -1, Dice.Range(-0.3f, 0.3f)), 0, null, 0);
    }

    /// <summary>
    /// Builds floors at three heights, 5 apart, and a wall at either side, so that bullets meet
    /// something to bounce off in each direction. The hero cannot be hurt and so outlasts the
    /// measurements.
    /// </summary>
    private static Character AddRange()
    {
        for (int i = 0; i < 3; i++)
            AddGround(0, -0.5f + i * 5, 20, 1);
        AddGround(-10, 3, 1, 10);
        AddGround(10, 3, 1, 10);

        // Two rows of 20 stand 0.9 apart from -9 to 8.1, one at height 0 and one at 5. Walkers and
        // flyers alternate.
        for (int i = 0; i < Targets; i++)
            CrowdTimings.AddTarget(isFlyer: i % 2 == 1, new Vector2(i % 20 * 0.9f - 9, i < 20 ? 0 : 5));

        Character hero = Actors.Spawn(HeroTemplates.AddressOf(EHero.NormalHero), Vector2.Zero, HeroFactory.GetHeroStat(EHero.NormalHero, 0, 0), start: false);
        hero.IsVulnerable = false;
        return hero;
    }

    private static void AddGround(float x, float y, float width, float height) => Scenes.Current.Add(new SceneObject("Ground")
    {
        Layer = LayerId.Ground,
        LocalPosition = new Vector2(x, y),
        Components = [new BoxCollider(width, height)],
    });
}
