/*
 * Puts damage areas, bullets and movers into a scene, runs simulated time and then checks hits,
 * events, positions and whether the object is still active. AddArea builds a damage area with its
 * hit trigger and gives it the hero as caster, while Moving places a single mover and leaves the
 * call of Move to the test. Many run times lie just before or just after an expected moment, so a
 * change of duration has to be matched in the runs that follow it.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class SkillObjectTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly PlayerController hero;

    /// <summary>
    /// xUnit creates a new instance for each case, so each one gets its own arena and hero.
    /// </summary>
    public SkillObjectTests() => hero = arena.AddHero();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// With an interval of 0.5 and no wait, hits fall at 0, 0.5, 1, 1.5 and 2, which makes 5 in 2.1
    /// seconds. A wait of 1.2 leaves 1.2 and 1.7, and the next at 2.2 comes too late. A limit of -1
    /// means no limit; a positive limit ends the area once it is used up.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 1, false)]
    [InlineData(3, 0.5f, 0, 3, false)]
    [InlineData(-1, 0.5f, 0, 5, true)]
    [InlineData(-1, 0.5f, 1.2f, 2, true)]
    public void An_area_hits_the_actors_inside_it(int maxHit, float interval, float wait, int expected, bool lives)
    {
        (BulletSimpleDamageObject area, InvokeHitByTrigger trigger) = AddArea();
        Character enemy = arena.AddEnemy(3, 1e6f);
        int hits = 0;
        enemy.OnGetHit += (_, _) => hits++;

        area.Play();
        area.SetMaxHit(maxHit);
        // Far above the 5 hits expected at most, so the limit for a single target cannot decide
        // the result.
        area.SetMaxHitToTarget(100);
        trigger.SetIntervalTime(interval);
        trigger.SetTimeWaitForBegin(wait);
        arena.Host.Run(2.1);

        Assert.Equal((expected, lives), (hits, area.Object.IsActive));
    }

    [Fact]
    public void Without_a_caster_an_object_ends_at_its_first_contact_and_does_nothing_else()
    {
        (BulletSimpleDamageObject area, InvokeHitByTrigger trigger) = AddArea();
        area.Caster = null;
        int heard = 0;
        trigger.OnTrigger += (_, _) => heard++;
        // Room for five hits, so the end at the first contact comes from the missing caster and
        // not from a used up limit.
        trigger.SetMaxHit(5);

        trigger.ActionImmediate();
        Assert.Equal((0, false), (heard, area.Object.IsActive));
    }

    [Fact]
    public void A_fuse_triggers_once_and_independently_of_others()
    {
        (BulletSimpleDamageObject first, InvokeHitByTrigger trigger) = AddArea(new AutoDestroyBulletHitTrigger { Duration = new("", 1), DurationStartAction = new("", 0.4f) });
        (BulletSimpleDamageObject second, _) = AddArea(new AutoDestroyBulletHitTrigger { Duration = new("", 1) });
        int bursts = 0;
        trigger.SetIsFullTimeHit(true);
        trigger.OnTrigger += (_, _) => bursts++;
        // Switching off the second area must neither stop nor set off the fuse of the first.
        second.Object.SetActive(false);

        // At 0.96 the start time of 0.4 has passed but the duration of 1 has not, and nothing may
        // have burst yet. By 1.96 exactly one burst has come, and it leaves the object active.
        arena.Host.Run(0.96);
        Assert.Equal(0, bursts);
        arena.Host.Run(1);
        Assert.Equal((1, true), (bursts, first.Object.IsActive));
    }

    [Fact]
    public void A_lifetime_can_come_from_the_configuration_of_the_template()
    {
        // The {0} in the key is filled with the object's TemplateId, giving
        // [RailGun]Lazer_Duration. The configured value has to lie between 0.9 and 1.1 seconds for
        // the checks below to hold.
        AutoDestroyObjectViaConfig life = new(new("[{0}]Lazer_Duration")) { IsAutoDestroy = true };
        Scenes.Current.Add(new SceneObject { TemplateId = "RailGun", Components = [life] });
        int ends = 0;
        life.OnComplete += () => ends++;

        arena.Host.Run(0.9);
        Assert.Equal((0, true), (ends, life.Object.IsActive));
        arena.Host.Run(0.2);
        Assert.Equal((1, false), (ends, life.Object.IsActive));
    }

    [Fact]
    public void A_self_destructing_bullet_explodes_once_and_ends()
    {
        SmallBullet bullet = new();
        Scenes.Current.Add(new SceneObject
        {
            LocalPosition = new Vector2(0, 3),
            Components = [bullet, new NullMoveHandler(), new InstantImpactHandler { IgnoreGround = true }, new SelfDestructHandler { Seconds = new("", 0.5f) }],
        });
        int bursts = 0;
        Messenger.AddListener(EventKey.OnBulletImpact, (_, _) => bursts++);
        bullet.SetUp(Guns.Get("RifleGun").SetUp(hero), new Vector2(0, 3), Vector2.UnitX, 0, null, 0);

        // Just short of the 0.5 seconds of the self-destruction. The longer run after it would
        // also reveal a second explosion.
        arena.Host.Run(0.46);
        Assert.Equal((0, true), (bursts, bullet.Object.IsActive));
        arena.Host.Run(1);
        Assert.Equal((1, false), (bursts, bullet.Object.IsActive));
    }

    [Fact]
    public void A_spiralling_bullet_circles_once_flies_on_and_stops_when_disabled()
    {
        BulletMoveSpiralHandler spiral = Moving(new BulletMoveSpiralHandler { RotateSpeed = 720 });
        // The mover gets its target rotation through the event it raises, so the listener is
        // registered before the flight starts.
        Messenger.AddListener(EventKey.OnBulletMove, mover => ((BulletMoveSpiralHandler)mover).TargetRotation = 180);
        spiral.Move(new Stat(5), Vector2.UnitX);
        // At 720 degrees a second, half a second covers one full circle and brings the bullet back
        // near x 0. Straight flight at speed 5 would have taken it to 2.5.
        arena.Host.Run(0.5);
        Assert.InRange(spiral.Position.X, -1.3f, 0.2f);

        arena.Host.Run(1);
        Assert.True(spiral.Position.X > 2);
        // Switching off must clear the movement, because switching on again does not call Move. A
        // bullet that kept it would fly on in the next half second.
        spiral.Object.SetActive(false);
        spiral.Object.SetActive(true);
        Vector2 end = spiral.Position;
        arena.Host.Run(0.5);
        Assert.Equal(end, spiral.Position);
    }

    [Fact]
    public void A_curve_flight_calls_back_once_on_arrival()
    {
        BezierMoveHandler curve = Moving(new BezierMoveHandler());
        SceneObject goal = Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(4, 5) });
        int arrivals = 0;
        curve.Move(goal, () => arrivals++);
        // Longer than the flight takes, so a callback that repeats after arrival would be counted.
        arena.Host.Run(3);
        Assert.Equal(1, arrivals);
        Assert.True(Vector2.Distance(goal.Position, curve.Position) < 0.3f);
    }

    /// <summary>Each wave is one unit high.</summary>
    [Fact]
    public void Waving_bullets_keep_their_speed_and_their_height()
    {
        // Both settings give a height of 1 by different sums. The first amplitude is a distance,
        // 0.5 up and 0.5 down. The second acts as a sideways speed, so the distance is amplitude
        // divided by frequency, Tau / (2 * Tau) = 0.5 each way.
        BulletMoveHandler[] waves =
        [
            Moving(new BulletMoveSinPathHandler { Amplitude = new("", 0.5f), Frequency = new("", 2) }),
            Moving(new BulletMoveSineHandler { Amplitude = new("", MathF.Tau), Frequency = new("", 2 * MathF.Tau) }),
        ];
        foreach (BulletMoveHandler wave in waves)
            wave.Move(new Stat(4), Vector2.UnitX);
        List<Vector2>[] ways = [[], []];
        // Positions are taken after each frame because the height needs the extremes in between
        // and not just the end. The 50 frames make one second, in which speed 4 has to give x 4.
        for (int i = 0; i < 50; i++)
        {
            arena.Host.Frame();
            for (int wave = 0; wave < 2; wave++)
                ways[wave].Add(waves[wave].Position);
        }

        Assert.All(ways, way => Assert.Equal(4, way[^1].X, 0.1f));
        Assert.All(ways, way => Assert.Equal(1, way.Max(at => at.Y) - way.Min(at => at.Y), 0.1f));
    }

    [Fact]
    public void Accelerating_movers_follow_their_curve()
    {
        Curve ramp = Curve.Straight((0, 0), (1, 1));
        IMove[] movers = [Moving(new BulletAccelerateMoveForwardHandler { AccelerationRate = ramp }), Moving(new AutoMoveObjectDirectCurve { Curve = ramp })];
        foreach (IMove mover in movers)
            mover.Move(new Stat(4), Vector2.UnitX);
        // The ramp lifts the speed from 0 to 4 within this second, so the average is 2 and the
        // distance is 2. A mover that ignored its curve would reach 4.
        arena.Host.Run(1);

        Assert.All(movers, mover => Assert.Equal(2, ((Component)mover).Position.X, 0.1f));
    }

    [Fact]
    public void Feedbacks_play_when_a_skill_object_starts_and_at_its_last_hit()
    {
        List<string> played = [];
        Feedback start = new() { Steps = [new CallStep(() => played.Add("start"))] };
        Feedback end = new() { Steps = [new CallStep(() => played.Add("end"))] };
        (BulletSimpleDamageObject area, InvokeHitByTrigger trigger) = AddArea(start, new FeedbackPlayOnPlayObject(), new FeedbackPlayWhenDespawn(end));
        // The closing feedback sits on a child and is handed to its player by reference, whereas
        // the opening one lies beside its player on the area itself.
        area.Object.Add(new SceneObject { Components = [end] });
        trigger.SetMaxHit(2);

        area.Play();
        // The first of two allowed hits must not play the closing feedback yet.
        trigger.ActionImmediate();
        Assert.Equal(["start"], played);
        trigger.ActionImmediate();
        Assert.Equal(["start", "end"], played);
    }

    /// <summary>
    /// Starts at x 0, so an x read later is also the distance flown.
    /// </summary>
    private static T Moving<T>(T mover) where T : Component
    {
        Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(0, 3), Components = [mover] });
        return mover;
    }

    /// <summary>
    /// The extra components are part of the object before it enters the scene. Caster and damage
    /// follow, and a test can still change the caster or the limits before it plays the area or
    /// fires its trigger.
    /// </summary>
    private (BulletSimpleDamageObject, InvokeHitByTrigger) AddArea(params Component[] more)
    {
        BulletSimpleDamageObject area = new();
        InvokeHitByTrigger trigger = new();
        Scenes.Current.Add(new SceneObject
        {
            Layer = LayerId.HeroProjectile,
            LocalPosition = new Vector2(3, 1),
            Components = [area, trigger, new BoxCollider(2, 1) { IsTrigger = true }, .. more],
        });
        area.SetCaster(hero);
        area.DmgStat = new Stat(10);
        return (area, trigger);
    }
}
