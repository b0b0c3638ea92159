/*
 * Plays single attacks of bosses against an unarmed hero and checks their order, marks, shots and
 * hits. Most tests let the duel cast one skill with the boss's own behaviour tree switched off,
 * wait for a moment such as a mark or a beam to appear, move the hero or interrupt, and then count
 * what is in use and what has hit. Hits are gathered by the duel; shots and casts are counted
 * through the messenger, whose listeners must be added before the cast.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

/// <summary>What each attack of the first three bosses does. <see cref="SkillTrialTests"/> interrupts them.</summary>
public sealed class BossTests : IDisposable
{
    private readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData("Boss_10", 20)]
    [InlineData("Boss_20", 12)]
    [InlineData("Boss_30", 25)]
    public void Two_attacks_take_turns_until_the_clock_brings_the_third(string id, float from)
    {
        List<(int Skill, double At)> casts = [];
        duel.Hero.Locks.Damage.Hold();
        Character boss = duel.Spawn(id, 6);
        // The event reports casts of any actor, so an empty list is added for casters other than
        // this boss.
        Messenger.AddListener(EventKey.OnCastSkill, (caster, _, _, skill) => casts.AddRange(caster == boss ? [(skill, Clock.Now)] : []));

        duel.RunUntil(() => casts.Exists(cast => cast.Skill == 2), seconds: 45);

        // The cast that ended the wait is left out; the earlier ones must read 0, 1, 0, 1 and so
        // on, which is their index modulo 2.
        Assert.All(casts.SkipLast(1).Index(), cast => Assert.Equal(cast.Index % 2, cast.Item.Skill));
        // The third attack waits for its time and then for the running attack to end, hence the
        // margin of 14 seconds. The latest case ends at 25 + 14 = 39, within the 45 seconds of the
        // wait.
        Assert.InRange(casts[^1].At, from, from + 14);
    }

    [Fact]
    public void A_boss_is_neither_seen_nor_aimed_at_before_its_entrance()
    {
        EnemyEntity row = DataManager.Base.Enemy.Get("Boss_10")!;
        // The behaviours are started by hand further down, which leaves a second in which the boss
        // exists but has not made its entrance.
        Character boss = Actors.SpawnEnemy(row, EnemyStats.Create(row, level: 1), new Vector2(6, 0));
        duel.Host.Run(1);
        Assert.Equal((false, false), (boss.AnimationHandler!.Anim!.IsEnabled, boss.CanFocusOn));

        boss.StartBehaviours();
        duel.Host.Run(0.1);
        Assert.Equal((true, true), (boss.AnimationHandler.Anim.IsEnabled, boss.CanFocusOn));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_boss_growls_after_ten_seconds_unless_it_is_dead(bool dies, int growls)
    {
        CountedSounds sounds = new();
        EnemyBoss boss = new() { SoundData = new CharacterSoundData { GrowSFXs = sounds } };
        duel.Spawn(EnemyFamilies.Boss(new EnemyBody("Mossback", 1.1f, 1.1f)) with { Actor = boss }, x: 15);

        // The first check falls just before the ten seconds and the second at 10.4, so a growl
        // that comes early or late fails. The death lies between the two.
        duel.Host.Run(9.9);
        Assert.Equal(0, sounds.Played);
        if (dies)
            boss.Dead();

        duel.Host.Run(0.5);
        Assert.Equal(growls, sounds.Played);
    }

    [Theory]
    [InlineData("Boss_10", 1.8f, 0, true)]
    [InlineData("Boss_10", 2.3f, 0, false)]
    [InlineData("Boss_10", 1.8f, 1, false)]
    [InlineData("Boss_20", 3.5f, 0, true)]
    [InlineData("Boss_20", 4.2f, 0, false)]
    public void A_blow_on_the_ground_hurts_inside_its_mark(string id, float fromMiddle, float height, bool hurts)
    {
        Character boss = duel.Cast(id, skill: 0, x: 2);
        duel.RunUntil(() => Marks().Count > 0);
        // The hero is placed relative to the mark and not to the boss, so the case measures the
        // reach of the blow itself. A hero above the floor needs the body lock, or he would fall
        // back into the blow before it lands.
        duel.Hero.SetPosition(Marks()[0].Position + new Vector2(-fromMiddle, height));
        using IDisposable? hanging = height > 0 ? duel.Hero.Locks.Body.Hold() : null;

        duel.Finish(boss);
        Assert.Equal(hurts ? 1 : 0, duel.Hits.Count);

        // Bosses announce their blows with either kind of mark, so both are searched.
        List<SceneObject> Marks() => [.. duel.InUse(LandingMark.Address), .. duel.InUse(AreaMark.Address)];
    }

    [Theory]
    [InlineData("Boss_10", 0)]
    [InlineData("Enemy2003", 1)]
    public void The_mark_of_a_leap_stays_until_the_landing_in_slow_motion_too(string id, int skill)
    {
        GameTime.TIME_SCALE = 0.4f;
        Character boss = duel.Cast(id, skill, x: 2);
        // Without this first wait the next one would succeed at once, as there is no mark before
        // the leap.
        duel.RunUntil(() => duel.InUse(LandingMark.Address).Count > 0);

        duel.RunUntil(() => duel.InUse(LandingMark.Address).Count == 0);

        // The mark must vanish when the boss is back near the floor; a mark timed without regard
        // to the time scale would go while it is still in the air.
        Assert.Equal(0, boss.Position.Y, 1f);
    }

    [Fact]
    public void A_strum_sends_three_rings_and_the_first_ball_of_each_hits_a_standing_hero_once()
    {
        int balls = 0;
        Messenger.AddListener(EventKey.PreFire, (_, _, _) => balls++);

        duel.Finish(duel.Cast("Boss_10", skill: 1));
        // The cast ends before the last balls have flown out, so the battle runs on until the
        // rings are gone.
        duel.Host.Run(16);

        // Three rings of eight balls make 24.
        Assert.Equal(24, balls);
        // At most one hit for each ring; one of the three may miss.
        Assert.InRange(duel.Hits.Count, 2, 3);
        Assert.Empty(duel.InUse("BossObject/StrumRing"));
    }

    [Theory]
    [InlineData("Boss_10", 1)]
    [InlineData("Boss_30", 4)]
    public void Beams_start_where_their_warning_lines_stopped(string id, int count)
    {
        duel.Cast(id, skill: 2);
        duel.RunUntil(() => duel.InUse(BossObjects.Line).Count == count);
        // The hero leaves for the far side of the boss, so a beam that took new aim at him would
        // not match its line.
        duel.Hero.SetPosition(new Vector2(12, 0));
        float[] lines = [];

        duel.RunUntil(() =>
        {
            // Keeps the last angles seen while lines were shown, because the lines may be gone in
            // the frame in which the beams appear.
            lines = Angles(BossObjects.Line) is [_, ..] shown ? shown : lines;
            return Angles(BossObjects.Beam).Length == count;
        });

        Assert.Equal(lines, Angles(BossObjects.Beam), (line, beam) => MathF.Abs(line - beam) < 2);

        // Sorted, since copies in use come in no promised order and lines and beams are compared
        // pair by pair.
        float[] Angles(string address) => [.. duel.InUse(address).Select(spoke => GameUtility.GetAngle(spoke.Forward)).Order()];
    }

    [Theory]
    [InlineData("Boss_10", false)]
    [InlineData("Boss_10", true)]
    [InlineData("Boss_30", false)]
    [InlineData("Boss_30", true)]
    public void A_stump_stops_beams(string id, bool hasStump)
    {
        // The block is 1 wide and 2 high with its middle at (1, 1), so it stands on the floor
        // between the hero at 0 and the boss at 6.
        if (hasStump)
            Scenes.Current.Add(new SceneObject { Layer = LayerId.Ground, LocalPosition = new Vector2(1, 1), Components = [new BoxCollider(1, 2)] });

        duel.Finish(duel.Cast(id, skill: 2));
        Assert.Equal(hasStump, duel.Hits.Count == 0);
    }

    [Fact]
    public void Tuberosa_lifts_one_child_at_a_time_whose_ring_misses_a_standing_hero()
    {
        Character boss = duel.Cast("Boss_20", skill: 2);
        duel.Finish(boss);
        ActorBase child = Assert.Single(duel.Enemies, enemy => enemy != boss);
        Assert.True(child.Position.Y > boss.GetMidPos().Y + 2);

        // Once the five balls of the ring are out, 14 seconds give them time to pass the hero.
        duel.RunUntil(() => duel.InUse(EnemyShots.Ball).Count == 5);
        duel.Host.Run(14);
        Assert.Empty(duel.Hits);
        // The living child blocks the next summon; its death frees the skill again.
        Assert.False(boss.SkillEngine.GetSkill(2)!.CanCast);

        duel.Kill(child);
        duel.RunUntil(() => boss.SkillEngine.GetSkill(2)!.CanCast);
    }

    [Fact]
    public void A_summon_that_is_stopped_while_it_charges_brings_nobody()
    {
        Character boss = duel.Cast("Boss_20", skill: 2);
        // The loop on track 0 is the charging part, so the interruption comes before the child
        // does.
        duel.RunUntil(() => boss.AnimationHandler!.Anim!.Current(0)?.Name == "summon/loop");
        boss.SkillEngine.InterruptCurrentSkill();

        // The wait is meant to time out: for three seconds neither the summoning animation on
        // track 1 nor a second enemy may appear.
        Assert.False(duel.Host.RunUntil(() => boss.AnimationHandler!.Anim!.Current(1)?.Name == "summon" || duel.Enemies.Count > 1, 3));
    }

    [Fact]
    public void Flying_leaves_of_a_spin_can_be_cleared()
    {
        Character boss = duel.Cast("Boss_20", skill: 1);
        // Several leaves must be in flight first, or the empty list at the end would prove
        // nothing.
        duel.RunUntil(() => duel.InUse("BossObject/Leaf").Count >= 3);

        ((MultiTaskSkill)boss.SkillEngine.GetSkill(1)!).Steps.OfType<Boss20Skill3Task>().Single().DestroyAllLeafAvailable();

        Assert.Empty(duel.InUse("BossObject/Leaf"));
    }

    [Fact]
    public void A_thrown_bud_follows_its_curve_and_explodes_where_it_was_sent()
    {
        Boss20Skill2BourgeonObject bud = SkillBullet.Place<Boss20Skill2BourgeonObject>(Tuberosa.Bud, new Vector2(6, 2));
        // The caster stands far off at 20, so the one hit that is counted comes from the bud.
        bud.SetCaster(duel.SpawnStanding("Enemy0", 20));
        (bud.DmgStat, bud.RadiusStat) = (new Stat(25), new Stat(1.5f));
        bud.Setup(new Vector2(1, 0.3f));
        // The curve stays at 0 for its first half and then rises to 1, so after 0.4 seconds the
        // bud has not yet left x 6.
        bud.SetCurve(Curve.Straight((0, 0), (0.5f, 0), (1, 1)));
        bud.Play();

        duel.Host.Run(0.4);
        Assert.Equal(6, bud.Position.X, 0.01f);

        duel.Host.Run(1.1);
        Assert.Equal(25, Assert.Single(duel.Hits).Value);
        Assert.Empty(duel.InUse(Tuberosa.Bud));
    }

    [Theory]
    [InlineData("Boss_20", 1, 22)]
    [InlineData("Boss_30", 0, 4)]
    public void A_volley_has_its_number_of_shots(string id, int skill, int expected)
    {
        int shots = 0;
        Messenger.AddListener(EventKey.PreFire, (_, _, _) => shots++);

        duel.Finish(duel.Cast(id, skill));
        Assert.Equal(expected, shots);
    }

    [Theory]
    [InlineData(1.8f, 1)]
    [InlineData(0.1f, 0)]
    public void A_mine_explodes_at_the_end_of_its_fuse_and_takes_its_mark_along(float fuse, int marks)
    {
        // From (1, 1) to the hero's feet it is about 1.41, just inside the radius of 1.5.
        SkillBullet.Place<LotusMine>("BossObject/Lotus", new Vector2(1, 1)).Plant(duel.SpawnStanding("Enemy0", 20), fuse, radius: 1.5f, damageFactor: 2);

        // Stops shortly before the end of the fuse. With 1.8 seconds the mark is visible by then;
        // with 0.1 only 0.04 seconds have passed and there is none yet.
        duel.Host.Run(fuse - 0.06);
        Assert.Equal((0, marks), (duel.Hits.Count, duel.InUse(AreaMark.Address).Count));

        duel.Host.Run(1);
        Assert.Equal(80, Assert.Single(duel.Hits).Value);
        Assert.Empty(duel.InUse(AreaMark.Address));
    }

    /// <summary>Counts how often one of its sounds is picked.</summary>
    private sealed class CountedSounds : IReadOnlyList<string>
    {
        public int Played { get; private set; }

        public int Count => 1;

        /// <summary>
        /// Reading an element is what counts as playing, so the boss must fetch its sound by index
        /// and not more than once for a growl.
        /// </summary>
        public string this[int index]
        {
            get
            {
                Played++;
                return "Boss/Roar";
            }
        }

        /// <summary>
        /// Throws so that a caller that walks through the list fails the test instead of going
        /// uncounted.
        /// </summary>
        public IEnumerator<string> GetEnumerator() => throw new NotSupportedException();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
