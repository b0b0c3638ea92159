/*
 * Checks the skills of a witch, an obelisk and a third boss, and the shots of two lesser enemies,
 * by running them against a hero in a duel. CurseHeroAt and CastAsPrismarch bring the duel to the
 * state from which several tests start. From there a test waits for objects by address, lets
 * simulated time pass and compares positions, health or hits. Numbers such as 8.1 or 0.9 seconds
 * sit just beside a duration under test, so changing a skill's timing means changing them too.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

/// <summary>What the enemies and bosses of Prism Hollow do. <see cref="SkillTrialTests"/> interrupts their attacks.</summary>
public sealed class World10Tests : IDisposable
{
    private const string Curse = "BossObject/Curse";
    private const string Lance = "BossObject/PrismLance";
    private const string Pillar = "BossObject/FirePillar";
    private const string Splinter = "PrismShot/Splinter";

    private readonly Duel duel = new();

    /// <summary>
    /// Current and maximum health in one value, so that one assertion covers both.
    /// </summary>
    private (float Health, float Maximum) Life => (duel.Hero.GetHealthPoint(), duel.Hero.HealthHandler!.GetMaxHP());

    public void Dispose() => duel.Dispose();

    [Fact]
    public void A_curse_lends_a_quarter_and_leaves_the_maximum_lowered_until_its_caster_dies()
    {
        Character witch = CurseHeroAt(800);
        // A quarter of 800 is 200, which leaves 600, and the maximum is lowered to the same value.
        // At the end of the curse the 200 return and both stand at 800. Only the death of the
        // witch restores the maximum of 1000.
        Assert.Equal((600, 600), Life);

        duel.RunUntil(() => duel.InUse(Curse).Count == 0, seconds: 8.1);
        Assert.Equal((800, 800), Life);

        duel.Kill(witch);
        duel.Host.Run(0.05);
        Assert.Equal((800, 1000), Life);
    }

    [Fact]
    public void The_death_of_the_caster_stops_a_running_curse()
    {
        duel.Kill(CurseHeroAt(100));
        duel.Host.Run(0.05);

        Assert.Equal((100, 1000), Life);
        Assert.Empty(duel.InUse(Curse));
    }

    [Fact]
    public void A_curse_that_is_stopped_twice_gives_back_once()
    {
        CurseHeroAt(800);
        duel.Hero.HealthHandler!.AddHealth(-100);
        duel.InUse(Curse)[0].Get<TheWeakenedCurseObject>().Stop();
        duel.Host.Run(9);

        // The hero had 600, lost 100 and got the lent 200 back at Stop, which makes 700. The nine
        // seconds outlast the curse's own end, and a second return would have made 900.
        Assert.Equal((700, 700), Life);
    }

    [Fact]
    public void A_curse_gives_nothing_to_a_hero_who_has_died_under_it()
    {
        CurseHeroAt(800);
        duel.Hero.HealthHandler!.SetHealth(0);
        duel.Host.Run(1);
        Assert.Equal((0, 1000), Life);

        _ = duel.Hero.Revive(Vector2.Zero);
        // Health 300 below the maximum leaves room for a late return of the lent 200 to show. At
        // full health it would go unnoticed.
        duel.Hero.HealthHandler.AddHealth(-300);
        duel.Host.Run(9);
        Assert.Equal((700, 1000), Life);
    }

    [Fact]
    public void The_curse_waits_one_cooldown_at_first_and_another_from_then_on()
    {
        Character witch = duel.Spawn("Enemy10001", 6);
        // With the tree off, the witch casts nothing by herself, and the cooldown is seen without
        // interference.
        witch.BehaviourTree!.IsOn = false;
        BaseSkill curse = witch.Get<SkillEngine>().AllSkills[2];
        // One second short of the first cooldown of 12, so the skill must still refuse. After the
        // cast the cooldown reads 16.
        duel.Host.Run(11);
        Assert.Equal((false, 12), (curse.CanCast, curse.GetCoolDown()));

        duel.RunUntil(() => witch.SkillEngine.CastSkill(2));
        duel.Finish(witch);
        Assert.Equal((false, 16), (curse.CanCast, curse.GetCoolDown()));
    }

    [Fact]
    public void Ten_shards_form_a_star_whose_carrier_ends_a_second_after_them()
    {
        duel.Cast("Enemy10001", skill: 0, x: 9);
        duel.RunUntil(() => duel.InUse("BossObject/ShardStar").Count == 1);
        duel.Host.Run(0.8);

        Vector2 centre = duel.InUse("BossObject/ShardStar")[0].Position;
        List<SceneObject> shards = duel.InUse("BossObject/StarShard");
        // Distances become whole hundredths so that they can serve as keys for counting: five
        // shards at 0.63 and five at 1.40 from the centre are the inner and outer corners of the
        // star.
        Assert.Equal([(63, 5), (140, 5)], shards.CountBy(shard => (int)MathF.Round(Vector2.Distance(shard.Position, centre) * 100)).Select(ring => (ring.Key, ring.Value)).Order());

        // The shards are ended by hand to fix the moment from which the carrier's last second
        // counts: still there after 0.9, gone after 1.1.
        shards.ForEach(shard => shard.SetActive(false));
        duel.Host.Run(0.9);
        Assert.Single(duel.InUse("BossObject/ShardStar"));
        duel.Host.Run(0.2);
        Assert.Empty(duel.InUse("BossObject/ShardStar"));
    }

    [Fact]
    public void An_escort_keeps_its_distance_from_the_gem()
    {
        duel.Hero.SetPosition(new Vector2(-9, 0));
        CastAsPrismarch(skill: 0);
        duel.RunUntil(() => duel.InUse("PrismShot/Gem").Count == 1);
        duel.Host.Run(1);

        Vector2 gem = duel.InUse("PrismShot/Gem")[0].Position;
        Assert.Equal(6, duel.InUse(Splinter).Count);
        Assert.All(duel.InUse(Splinter), splinter => Assert.Equal(1, Vector2.Distance(splinter.Position, gem), tolerance: 0.15f));
    }

    [Fact]
    public void A_column_stands_at_the_right_wall_and_leaves_from_the_top_down()
    {
        CastAsPrismarch(skill: 1);
        duel.RunUntil(() => duel.InUse(Lance).Count == 5);
        // Sorted once from top to bottom and kept as an array, so an index stays with its lance
        // after the lances start to move.
        SceneObject[] column = [.. duel.InUse(Lance).OrderByDescending(lance => lance.Position.Y)];
        float x = column[0].Position.X;
        Assert.InRange(x, 7.3f, 8);
        // The lances stand 1.4 apart, from 0.7 up to 0.7 + 4 * 1.4 = 6.3.
        Assert.Equal([6.3f, 4.9f, 3.5f, 2.1f, 0.7f], column.Select(lance => MathF.Round(lance.Position.Y, 1)));

        duel.RunUntil(() => column[0].Position.X < x - 3);
        duel.Host.Run(0.2);
        // The top lance is in flight, the second follows about 2.7 behind it, and the third has
        // not left the wall yet.
        Assert.Equal(2.7f, column[1].Position.X - column[0].Position.X, tolerance: 0.35f);
        Assert.Equal(x, column[2].Position.X, tolerance: 0.01f);
    }

    [Fact]
    public void A_second_cast_does_not_strand_the_column_that_is_being_stacked()
    {
        duel.Hero.Locks.Damage.Hold();
        Character obelisk = CastAsPrismarch(skill: 1);
        duel.RunUntil(() => duel.InUse(Lance).Count == 1);
        ((MultiTaskSkill)obelisk.Get<SkillEngine>().AllSkills[1]).CastStep(2);
        // Ten lances are two full columns: the first went on being stacked although the step was
        // cast again after its first lance.
        duel.RunUntil(() => duel.InUse(Lance).Count == 10);
        duel.Host.Run(3);

        // Columns are stacked at x of 7.3 or more, so a lance still there after three seconds
        // would have been left behind.
        Assert.All(duel.InUse(Lance), lance => Assert.True(lance.Position.X < 6.5f));
    }

    [Fact]
    public void Bombs_beside_the_hero_raise_pillars_and_the_one_that_hits_raises_none()
    {
        duel.Cast("Enemy10003", skill: 0, x: 9);
        duel.RunUntil(() => duel.InUse("BossObject/MagmaBomb").Count == 3);
        duel.RunUntil(() => duel.InUse("BossObject/MagmaBomb").Count == 0);

        SceneObject[] pillars = [.. duel.InUse(Pillar).OrderBy(pillar => pillar.Position.X)];
        Assert.Single(duel.Hits);
        // Three bombs fell, one of them on the hero. The other two leave pillars 8 apart.
        Assert.Equal(8, pillars[1].Position.X - pillars[0].Position.X, tolerance: 0.5f);
        Assert.All(pillars, pillar => Assert.Equal(4, pillar.Get<BoxCollider>().Bounds.Size.Y, tolerance: 0.01f));

        duel.Hero.SetPosition(pillars[0].Position with { Y = 0 });
        duel.RunUntil(() => duel.InUse(Pillar).Count == 0, seconds: 3.1);
        // One of these hits is the bomb's, so the pillar itself accounts for two to six.
        Assert.InRange(duel.Hits.Count, 3, 7);
    }

    [Fact]
    public void A_glint_rebounds_twice_and_breaks_at_the_third_wall()
    {
        // Two walls with the glint released between them, so that it meets them in turn.
        duel.Arena.AddGround(2, 5, 0.4f, 10);
        duel.Arena.AddGround(6, 5, 0.4f, 10);
        Character glintling = duel.SpawnStanding("Enemy10021", -7);
        glintling.BehaviourTree!.IsOn = false;
        BulletSimpleDamageObject glint = new SkillBullet("PrismShot/Glint").Release(glintling, new Vector2(4, 3), angle: 0);

        List<float> sides = [];
        duel.RunUntil(() =>
        {
            // The direction is sampled in each frame while the glint is enabled. Signs such as 1,
            // 1, -1, -1, 1 contain two changes, which are the two rebounds.
            if (glint.IsEnabled)
                sides.Add(MathF.Sign(glint.Movement.GetDirection().X));
            return !glint.IsEnabled;
        }, seconds: 2);
        Assert.Equal(2, sides.Zip(sides.Skip(1)).Count(pair => pair.First != pair.Second));
    }

    [Fact]
    public void Moon_dust_slows_once_and_wears_off()
    {
        Character moth = duel.SpawnStanding("Enemy10023", 8, 3);
        moth.BehaviourTree!.IsOn = false;
        float speed = duel.Hero.MoveHandler!.MoveSpeed;

        for (int i = 0; i < 2; i++)
            new SkillBullet("PrismShot/MoonDust").Release(moth, new Vector2(1 + i, 1), angle: 180);
        duel.Host.Run(1);
        // Both shots fly left towards the hero. Slowing twice would leave 0.65 * 0.65 = 0.42 of
        // the speed instead of 0.65.
        Assert.Equal(speed * 0.65f, duel.Hero.MoveHandler.MoveSpeed, tolerance: 0.01f);
        duel.Host.Run(2);
        Assert.Equal(speed, duel.Hero.MoveHandler.MoveSpeed);
    }

    [Theory]
    [InlineData("Curse_Duration")]
    [InlineData("Pillar_Length")]
    [InlineData("at least one point")]
    [InlineData("fire point")]
    public void The_check_names_what_a_step_or_its_object_lacks(string lack)
    {
        // All faulty steps sit in one skill of one caster, and each row looks for one phrase. A
        // check that stopped at the first problem would therefore fail the other rows.
        BaseTask[] steps =
        [
            new Boss10001Skill2Task { WeakenedCurseTemplate = Curse, PositionCurse = Vector2.Zero },
            new Enemy10003Skill2Task { Bullet = new("BossObject/MagmaBomb") },
            new StarOfShardsTask { CarrierTemplate = "", Bullet = new(), Points = 0 },
            new Enemy10002RangeShotSkill2 { Bullet = new(Lance) },
        ];
        SceneObject caster = EnemyFamilies.Boss(new("Hexagem", 1, 1), new MultiTaskSkill(0) { Steps = steps }).Build();

        Assert.Contains(SkillCheck.ProblemsOf(caster), problem => problem.Contains(lack));
    }

    private Character CurseHeroAt(float health)
    {
        // Modifiers are cleared before the base value is set, so that the maximum is exactly 1000,
        // and health is set last, against that maximum. The method returns as soon as the curse is
        // in the scene.
        duel.Hero.Stats.GetStat(StatKey.Hp)!.ClearModifiers();
        duel.Hero.SetBaseStat(StatKey.Hp, 1000);
        duel.Hero.HealthHandler!.SetHealth(health);
        Character witch = duel.Cast("Enemy10001", skill: 2);
        duel.RunUntil(() => duel.InUse(Curse).Count == 1);
        return witch;
    }

    private Character CastAsPrismarch(int skill)
    {
        Character obelisk = duel.Cast("Enemy10002", skill, x: 5);
        // Moved only after the cast has begun. The heights and distances in the tests that use
        // this belong to a caster at (5, 3).
        obelisk.SetPosition(new Vector2(5, 3));
        return obelisk;
    }
}
