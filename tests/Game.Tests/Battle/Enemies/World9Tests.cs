/*
 * Casts single skills of the Stormcrown enemies in a simulated duel and checks the shots,
 * positions and damage that follow. A test names an enemy and a skill index, lets the duel run
 * until a condition on the objects in use holds, and then compares headings, counts or places. The
 * order matters: shots are found by their address while in use, so the waiting comes before the
 * reading. The duel is a field, and since xUnit builds a new instance for every test case, no
 * shots or enemies carry over.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

/// <summary>What the enemies and bosses of Stormcrown do. <see cref="SkillTrialTests"/> interrupts their attacks.</summary>
public sealed class World9Tests : IDisposable
{
    private const string Bead = "StormShot/Bead";
    private const string Ray = "StormShot/Ray";

    private readonly Duel duel = new();

    /// <summary>
    /// A million health keeps the hero alive through the attacks, so a duel is not cut short by his
    /// death.
    /// </summary>
    public World9Tests() => duel.Hero.HealthHandler!.Reset(1e6f, 0);

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData(8, -1)]
    [InlineData(-8, 1)]
    public void A_dash_follows_its_lane_and_strikes_once(float x, float side)
    {
        Character boss = duel.Cast("Enemy9001", skill: 1, x);
        duel.RunUntil(() => duel.InUse(DashLane.Address).Count == 1);
        duel.Host.Run(0.5);
        Assert.Equal(side, duel.InUse(DashLane.Address)[0].Get<DashLane>().Side);

        duel.Finish(boss);
        // The boss must end beyond the hero on the far side: from x = 8 with side -1 that means
        // left of -4.
        Assert.True(boss.Position.X * side > 4);
        // Assert.Single hands back the one hit, so this line checks both the count and the damage
        // of 1.1 times the boss's own.
        Assert.Equal(boss.GetStatValue(StatKey.Dmg) * 1.1f, Assert.Single(duel.Hits).Damage.Value, 0.01f);
        Assert.Equal(2, boss.GetStatValue(StatKey.SpeedMove));
        Assert.Empty(duel.InUse(DashLane.Address));
    }

    [Fact]
    public void A_dash_ends_before_a_wall_and_the_next_one_leaves_it()
    {
        duel.Hero.Locks.Damage.Hold();
        duel.Arena.AddGround(-9, 5, 2, 10);
        Character boss = duel.Cast("Enemy9001", skill: 2, x: 8);
        duel.RunUntil(() => duel.InUse("StormShot/Gust").Count > 0);
        Assert.Equal([0, 60, 120, 180, 240, 300], Headings("StormShot/Gust"));

        duel.Finish(boss);
        // The wall is centred on -9 and 2 wide, so its near face is at -8 and the boss stops 1.4
        // to 2.6 before it.
        Assert.InRange(boss.Position.X, -6.6f, -5.4f);

        duel.Hero.Position = new Vector2(4, 0);
        // The cast right below must succeed, so this value makes the skill ready; it is not a wait
        // of 1000 seconds.
        boss.SkillEngine.GetSkill(2)!.SetCoolDown(1e3f);
        Assert.True(boss.SkillEngine.CastSkill(2));
        duel.RunUntil(() => boss.Position.X > 4);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(8, -1, -1)]
    public void The_second_fan_of_knives_mirrors_the_first_to_the_back_or_downwards(float heroHeight, int sideways, int upwards)
    {
        // The block is 0.5 high and its centre lies 0.25 below the given height, so its top is
        // exactly where the hero stands.
        duel.Arena.AddGround(0, heroHeight - 0.25f, 1, 0.5f);
        duel.Hero.Position = new Vector2(0, heroHeight);
        duel.Cast("Enemy9001", skill: 0, x: 7);
        duel.RunUntil(() => duel.InUse("StormShot/Knife").Count == 6);

        // Mirrored fans cancel out along one axis: X when the second fan goes to the back, Y when
        // it goes downwards.
        Vector2 sum = duel.InUse("StormShot/Knife").Aggregate(Vector2.Zero, (total, knife) => total + knife.Forward);
        Assert.Equal(0, upwards == 0 ? sum.X : sum.Y, 0.01f);
        Assert.Equal(3, duel.InUse("StormShot/Knife").Count(knife => MathF.Sign(knife.Forward.X) == sideways && (upwards == 0 || knife.Forward.Y < 0)));
    }

    [Fact]
    public void The_marshal_fills_the_left_post_first_and_takes_his_soldiers_along()
    {
        Character boss = duel.Cast("Enemy9002", skill: 0);
        duel.RunUntil(() => duel.Enemies.Count == 3);
        Assert.Equal([-9, 9], duel.Enemies.Skip(1).Select(soldier => MathF.Round(soldier.Position.X)));

        duel.Finish(boss);
        boss.SkillEngine.GetSkill(0)!.SetCoolDown(1e3f);
        // With both soldiers alive the skill stays blocked although its cooldown is over.
        Assert.False(boss.SkillEngine.GetSkill(0)!.CanCast);

        ActorBase[] first = [.. duel.Enemies];
        // The dead soldier is the one that came at 9, yet the replacement must appear at -9,
        // because the left post is tried first.
        duel.Kill(first[2]);
        Assert.True(boss.SkillEngine.CastSkill(0));
        duel.RunUntil(() => duel.Enemies.Except(first).Any());
        Assert.Equal(-9, duel.Enemies.Except(first).Single().Position.X, 0.5f);

        duel.Kill(boss);
        duel.RunUntil(() => duel.Enemies.All(enemy => enemy.IsDead), seconds: 1);
    }

    [Fact]
    public void Rays_grow_downwards_then_turn_against_each_other_and_end_with_their_caster()
    {
        duel.Hero.Position = new Vector2(-12, 0);
        Character boss = duel.Cast("Enemy9003", skill: 2, x: 0);
        duel.RunUntil(() => duel.InUse(Bead).Count == 12);
        Assert.All(duel.InUse(Ray), ray => Assert.Equal(0, ray.LocalRotation));

        duel.Host.Run(1.1);
        Assert.Equal([-20, 20], duel.InUse(Ray).OrderBy(ray => ray.Position.X).Select(ray => MathF.Round(ray.LocalRotation / 5) * 5));
        // The second argument of Range is a count, so this means -6 to -1: six beads hang below
        // their ray, half of the twelve.
        Assert.Equal(Enumerable.Range(-6, 6), duel.InUse(Bead).Where(bead => bead.Parent == duel.InUse(Ray)[0]).Select(bead => (int)bead.LocalPosition.Y).Order());

        duel.Kill(boss);
        duel.Host.Run(0.05);
        Assert.Empty(duel.InUse(Ray).Concat(duel.InUse(Bead)));
    }

    [Fact]
    public void A_ray_ends_a_second_after_its_last_bead()
    {
        duel.Cast("Enemy9003", skill: 2, x: 0);
        // No beads exist before the first one either, so without this wait the next condition
        // would hold at once.
        duel.RunUntil(() => duel.InUse(Bead).Count > 0);
        duel.RunUntil(() => duel.InUse(Bead).Count == 0);
        duel.Host.Run(0.8);
        Assert.Equal(2, duel.InUse(Ray).Count);

        duel.Host.Run(0.3);
        Assert.Empty(duel.InUse(Ray));
    }

    [Fact]
    public void Hailstones_never_fly_upwards()
    {
        duel.Cast("Enemy9003", skill: 0);
        duel.RunUntil(() => duel.InUse("StormShot/Hail").Count >= 5);
        duel.Host.Run(0.06);

        Assert.All(Headings("StormShot/Hail"), angle => Assert.InRange(angle, 201, 339));
    }

    [Fact]
    public void A_feather_rises_then_darts_at_the_hero_and_its_turn_does_not_reach_a_later_flight()
    {
        const string feather = "StormShot/Feather";
        duel.Cast("Enemy9003", skill: 1);
        duel.RunUntil(() => duel.InUse(feather).Count == 1);
        SceneObject first = duel.InUse(feather)[0];
        // Cuts the first flight short before its turn. The same object is then used again, and a
        // turn left over from that flight would show as a heading other than 90 within the next
        // 0.9 seconds.
        first.SetActive(false);
        duel.RunUntil(() => first.IsActive);

        duel.Host.Run(0.9);
        Assert.All(Headings(feather), angle => Assert.Equal(90, angle));

        duel.Host.Run(0.15);
        IMove flight = first.Get<BulletSimpleDamageObject>().Movement;
        Assert.Equal(8.8f, flight.Speed!.Value, 0.01f);
        Assert.Equal(1, Vector2.Dot(flight.GetDirection(), (duel.Hero.GetMidPos() - first.Position).Unit()), 0.01f);
    }

    [Fact]
    public void A_vane_comes_back_to_its_thrower()
    {
        const string vane = "StormShot/Vane";
        duel.SpawnStanding("Enemy9022", 5, 4);
        duel.RunUntil(() => duel.InUse(vane).Count == 1);
        duel.Hero.Position = new Vector2(3, 0);
        SceneObject knife = duel.InUse(vane)[0];

        duel.RunUntil(() => knife.Position.Y < 0.6f);
        // The vane must still be active while it climbs back towards its thrower at height 4; the
        // hero has moved, so height alone tells the way back.
        duel.RunUntil(() => knife is { IsActive: true, Position.Y: > 2.5f }, seconds: 1.5);
    }

    /// <summary>
    /// Gives whole degrees from 0 to 359 in ascending order, so tests need not know the order of
    /// the shots: -60 becomes 300, and 90 is straight up.
    /// </summary>
    private IEnumerable<int> Headings(string shot) => duel.InUse(shot)
        .Select(bullet => ((int)MathF.Round(GameUtility.GetAngle(Vector2.Zero, bullet.Get<BulletSimpleDamageObject>().Movement.GetDirection())) + 360) % 360)
        .Order();
}
