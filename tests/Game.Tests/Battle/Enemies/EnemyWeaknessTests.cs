using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

/// <summary>Each enemy hits a hero who does nothing, and misses one who uses its weakness.</summary>
public sealed class EnemyWeaknessTests : IDisposable
{
    private readonly Duel duel = new();

    private MoveHandler Legs => duel.Hero.MoveHandler!;

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData("Enemy24", 0.5)]
    [InlineData("Enemy22", 0.6)]
    [InlineData("Enemy18", 0.7)]
    [InlineData("Enemy16", 1.2)]
    [InlineData("Enemy17", 0.8)]
    [InlineData("Enemy20", 0.6)]
    [InlineData("Enemy3", 0.6)]
    [InlineData("Enemy4", 0.6)]
    public void An_attack_is_announced_for_its_seconds_and_hits_a_hero_who_stands_still(string id, double warning)
    {
        Character enemy = duel.SpawnStanding(id, 6, id == "Enemy22" ? 3 : 0);
        AttackWarning sign = enemy.Object.FindBelow<AttackWarning>()!;

        duel.RunUntil(() => sign.IsWarning, 2.2);
        double start = Clock.Now;
        duel.RunUntil(() => !sign.IsWarning);
        Assert.Equal(warning, Clock.Now - start, 0.05);
        Assert.Empty(duel.Hits);

        duel.RunUntil(() => duel.Hits.Count > 0, 3);
        Assert.Equal(enemy.GetStatValue(StatKey.Dmg), duel.Hits[0].Value);
    }

    [Fact]
    public void No_enemy_attacks_from_more_than_ten_units_away()
    {
        string[] ids = ["Enemy24", "Enemy22", "Enemy4", "Enemy18", "Enemy16", "Enemy17", "Enemy20", "Enemy3", "Enemy46"];
        Camera.Main.Teleport(new Vector2(5, 3.2f));
        Character[] enemies = [.. ids.Select(id => duel.SpawnStanding(id, 10.1f))];

        Assert.False(duel.Host.RunUntil(() => enemies.Any(enemy => enemy.SkillEngine.IsBusy), 6));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_Mossback_comes_for_the_hero_and_can_be_jumped_over(bool jumps, int hits)
    {
        Character mossback = duel.Spawn("Enemy0", 4);
        duel.RunUntil(() => mossback.Position.X < 2.4f);
        if (jumps)
            Leap(1);

        duel.Host.Run(1);
        Assert.Equal(hits, duel.Hits.Count);
    }

    [Theory]
    [InlineData("Enemy24", EnemyShots.Ball, 2.2f)]
    [InlineData("Enemy17", EnemyShots.Wheel, 4)]
    public void A_straight_shot_and_a_wheel_can_be_jumped_over(string id, string shot, float takeOff)
    {
        duel.SpawnStanding(id, 8.5f);
        duel.RunUntil(() => duel.InUse(shot).Exists(one => one.Position.X < takeOff));
        Leap(id == "Enemy17" ? 1 : 0);

        duel.Host.Run(1.5);
        Assert.Empty(duel.Hits);
    }

    [Theory]
    [InlineData("Enemy24", 1)]
    [InlineData("Enemy16", 3)]
    [InlineData("Enemy17", 3)]
    public void A_wall_stops_the_shot(string id, float height)
    {
        duel.Arena.AddGround(2, height / 2, 1, height);
        Character enemy = duel.SpawnStanding(id, 7);
        duel.RunUntil(() => enemy.SkillEngine.IsBusy);

        duel.Host.Run(3);
        Assert.Empty(duel.Hits);
    }

    [Fact]
    public void The_homing_ball_bends_but_misses_a_hero_who_runs_below_it()
    {
        duel.SpawnStanding("Enemy22", 5, 4);
        duel.RunUntil(() => duel.InUse(EnemyShots.HomingBall).Count > 0);
        SceneObject ball = duel.InUse(EnemyShots.HomingBall)[0];
        Vector2 aim = ball.Forward;
        Legs.Move(Vector2.UnitX);

        duel.Host.Run(0.6);
        Assert.True(ball.Forward.X > aim.X + 0.1f);
        duel.Host.Run(2.5);
        Assert.Empty(duel.Hits);
    }

    [Fact]
    public void A_Cloverhead_splits_into_two_Cloverlings_of_its_level_that_roll_apart()
    {
        Character head = duel.Spawn("Enemy1", 30, level: 6);
        duel.Kill(head);
        duel.Host.Run(0.14);
        head.Object.Destroy();
        duel.Host.Run(1.5);

        Assert.All(duel.Enemies, child => Assert.Equal(("Cloverling", 110), (child.Object.TemplateId, child.GetHealthPoint())));
        Assert.True(duel.Enemies is [{ Position.X: < 27 }, { Position.X: > 33 }]);
    }

    [Fact]
    public void A_Roothorn_rushes_below_a_jumping_hero_and_then_stands_with_its_back_to_him()
    {
        Character roothorn = duel.SpawnStanding("Enemy4", 6);
        duel.RunUntil(() => roothorn.Position.X < 3);
        Leap(0);
        duel.RunUntil(() => !roothorn.MoveHandler!.IsMoving);
        Vector2 place = roothorn.Position;

        duel.Host.Run(2.9);
        Assert.Empty(duel.Hits);
        Assert.True(place.X < -2);
        Assert.Equal((place, -1), (roothorn.Position, roothorn.GetFacingDirection()));
    }

    [Fact]
    public void The_fan_leaves_room_for_the_hero_between_two_shots()
    {
        Character ferntail = duel.SpawnStanding("Enemy18", 8);
        duel.Arena.AddGround(0, 1.4f, 2, 0.2f, isPlatform: true);
        duel.RunUntil(() => ferntail.Object.FindBelow<AttackWarning>()!.IsWarning);
        duel.Hero.SetPosition(new Vector2(0, 1.55f));

        duel.Host.Run(3);
        Assert.Empty(duel.Hits);
    }

    [Fact]
    public void A_Burrbelly_runs_up_and_bursts_into_eight_burrs_that_outlive_it()
    {
        Character burrbelly = duel.Spawn("Enemy21", 8);
        duel.RunUntil(() => burrbelly.Position.X < 4, 2.5);
        duel.Kill(burrbelly);
        duel.Host.Run(0.06);
        Assert.Equal(8, duel.InUse(EnemyShots.Burr).Count);

        burrbelly.Object.Destroy();
        duel.RunUntil(() => duel.Hits.Count > 0, 1.5);
        Assert.Equal(40, duel.Hits[0].Value);
    }

    [Fact]
    public void A_Ringback_releases_three_rings_of_eight()
    {
        Character ringback = duel.SpawnStanding("Enemy20", 8);
        HashSet<SceneObject> rings = [];
        duel.RunUntil(() => ringback.SkillEngine.IsBusy);
        duel.RunUntil(() =>
        {
            foreach (SceneObject ring in duel.InUse(EnemyShots.Ring).Where(rings.Add))
                Assert.Equal(8, ring.Get<CirclePatternBulletSpawner>().Items.Count);
            return !ringback.SkillEngine.IsBusy;
        });

        Assert.Equal(3, rings.Count);
    }

    [Theory]
    [InlineData(3, 0)]
    [InlineData(8, 0)]
    [InlineData(5, 3)]
    public void The_nut_lands_on_its_mark_after_a_second_or_more(float distance, float heroHeight)
    {
        duel.Arena.AddGround(-2, heroHeight - 0.2f, 8, 0.4f, isPlatform: true);
        duel.Hero.SetPosition(new Vector2(0, heroHeight));
        duel.SpawnStanding("Enemy3", distance);
        duel.RunUntil(() => duel.InUse(LandingMark.Address).Count > 0);
        (Vector2 mark, double shown) = (duel.InUse(LandingMark.Address)[0].Position, Clock.Now);
        Legs.Move(-Vector2.UnitX);

        duel.RunUntil(() => duel.InUse(EnemyShots.Explosion).Count > 0);
        Assert.InRange(Clock.Now - shown, 1, 2.2);
        Assert.InRange(Vector2.Distance(mark, duel.InUse(EnemyShots.Explosion)[0].Position), 0, 0.4f);
        Assert.InRange(Vector2.Distance(mark, new Vector2(0, heroHeight)), 0, 1);
        Assert.Empty(duel.Hits);
        Assert.Empty(duel.InUse(LandingMark.Address));
    }

    [Fact]
    public void A_Reedlung_sweeps_six_of_seven_directions()
    {
        Character reedlung = duel.SpawnStanding("Enemy46", -8);
        List<int> places = [];
        Messenger.AddListener(EventKey.PreFire, (_, bullet, _) => places.Add((int)MathF.Round(GameUtility.GetAngle(bullet!.Forward) / 13)));
        duel.RunUntil(() => reedlung.SkillEngine.IsBusy);
        duel.RunUntil(() => !reedlung.SkillEngine.IsBusy);

        Assert.Equal(6, places.Count);
        Assert.Single(Enumerable.Range(-3, 7).Except(places));
    }

    /// <summary>One full jump, straight up or to a side.</summary>
    private void Leap(float side)
    {
        Legs.Move(new Vector2(side, 0));
        Legs.Jump();
        duel.Host.Run(0.75);
        Legs.Stop();
    }
}
