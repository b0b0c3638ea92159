using System.Numerics;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Game.Tests;

/// <summary>Fires the exhibits of the range from (9, 2) towards a hero at x 0.</summary>
public sealed class HitActionTests : IDisposable
{
    private readonly Duel duel = new();
    private readonly Character caster;

    public HitActionTests()
    {
        RangeExhibits.Register(duel.Host.Templates);
        caster = duel.SpawnStanding("Enemy0", 9);
    }

    public void Dispose() => duel.Dispose();

    [Fact]
    public void A_ball_bounces_as_often_as_configured_in_every_flight()
    {
        duel.Arena.AddGround(0, 4.5f, 200, 1);
        duel.Hero.SetPosition(new Vector2(40, 0));
        for (int flight = 0; flight < 2; flight++)
        {
            SceneObject ball = Show("Bounce")!;
            List<int> directions = [];
            duel.RunUntil(() =>
            {
                if (ball.IsActive)
                    directions.Add(MathF.Sign(ball.Get<IMove>().GetDirection().Y));
                return !ball.IsActive;
            });

            Assert.Equal([-1, 1, -1], directions.Where((direction, index) => index == 0 || direction != directions[index - 1]));
        }
    }

    /// <summary>The centre of the ball is on its way to the wall when its edge meets the floor.</summary>
    [Fact]
    public void A_ball_that_meets_the_floor_in_front_of_a_wall_does_not_sink_into_it()
    {
        duel.Arena.AddGround(5.7f, 1, 1, 2);
        duel.Hero.SetPosition(new Vector2(40, 0));
        SceneObject ball = Show("Bounce")!;

        float lowest = ball.Position.Y;
        duel.RunUntil(() =>
        {
            lowest = MathF.Min(lowest, ball.Position.Y);
            return !ball.IsActive;
        });

        Assert.InRange(lowest, 0, 1);
    }

    [Theory]
    [InlineData("Ring", EnemyShots.Ball, 6)]
    [InlineData("Burst", "Exhibit/Arrow", 10)]
    [InlineData("Pattern", EnemyShots.Burr, 8)]
    [InlineData("Explode", EnemyShots.Explosion, 1)]
    [InlineData("Mother", EnemyShots.WeaponBall, 1)]
    public void An_exhibit_releases_its_bullets(string name, string released, int count)
    {
        Show(name);

        duel.RunUntil(() => duel.InUse(released).Count > 0, seconds: 1);

        Assert.Equal(count, duel.InUse(released).Count);
    }

    [Theory]
    [InlineData("Destroy", 0.8)]
    [InlineData("Fuse", 0.7)]
    [InlineData("Return", 1.2)]
    public void An_exhibit_returns_to_the_pool(string name, double seconds)
    {
        SceneObject ball = Show(name)!;
        duel.Host.Run(0.5);
        Assert.True(ball.IsActive);

        duel.RunUntil(() => !ball.IsActive, seconds - 0.5);
    }

    [Fact]
    public void A_status_ball_freezes_the_hero()
    {
        Show("Freeze");

        duel.RunUntil(duel.Hero.StatusEngine.HasStatus<FreezeStatus>, seconds: 3);
    }

    [Fact]
    public void Mini_bullets_move_to_their_orbit_and_deal_a_share_of_the_damage()
    {
        BulletSimpleDamageObjectHasMiniBullet bullet = Show("Satellites")!.Get<BulletSimpleDamageObjectHasMiniBullet>();
        duel.Host.Run(0.6);

        Assert.All(bullet.MiniBullets, mini => Assert.Equal((1, 12), (mini.Object.LocalPosition.Length(), MathF.Round(mini.DmgStat.Value))));
        Assert.NotEqual(170, bullet.Rotation, 1f);
    }

    [Fact]
    public void A_thorn_hurts_and_pushes_the_hero_away_from_its_caster()
    {
        duel.Hero.SetPosition(new Vector2(5, 0));
        Show("Thorn");
        duel.Host.Run(0.4);

        Assert.Equal(40, Assert.Single(duel.Hits).Value);
        Assert.True(duel.Hero.Position.X < 4.5f);
    }

    [Fact]
    public void The_sky_shooter_hurts_enemies()
    {
        Show("SkyShooter");

        duel.RunUntil(() => caster.HealPercent < 1, seconds: 3);
    }

    [Fact]
    public void A_new_stage_replaces_the_timer_of_the_last()
    {
        int calls = 0;
        Scenes.Current.Add(new SceneObject { Components = [new AutoInvokeGameObjectDungeonTimer(new ValueConfigSearch("", 3), () => calls++)] });
        RangeController.StartStage();
        duel.Host.Run(1);
        RangeController.StartStage();
        duel.Host.Run(6.5);

        Assert.Equal(4, calls);
    }

    private SceneObject? Show(string name) => RangeExhibits.Show(name, caster, new Vector2(9, 2));
}
