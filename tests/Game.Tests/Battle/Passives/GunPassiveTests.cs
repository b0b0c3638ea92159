using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class GunPassiveTests : IDisposable
{
    private readonly Arena arena = new();

    private Host Host => arena.Host;

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(ERarity.Rare, 0)]
    [InlineData(ERarity.Epic, 3)]
    [InlineData(ERarity.Legendary, 6)]
    public void A_saw_leaves_one_shadow_per_throw(ERarity rarity, int shadowHits)
    {
        PlayerController hero = arena.AddWearer(rarity, "Boomerang");
        int hits = 0;
        arena.AddEnemy(health: 1e6f).OnGetHit += (_, dealer) => hits += dealer is ShadowBoomerangImpactHandler ? 1 : 0;

        FireOnce(hero);
        Host.Run(3);
        Assert.Equal(shadowHits, hits);
    }

    [Fact]
    public void A_saw_that_ends_on_its_way_reports_back_once()
    {
        PlayerController hero = arena.AddWearer(ERarity.Common, "Boomerang");
        arena.AddEnemy(x: 8, health: 1e6f);
        int reports = 0;
        BulletBase.OnBulletDeactivate += (_, _) => reports++;

        FireOnce(hero).OnVisible(false);
        Host.Run(3);
        Assert.Equal(1, reports);
    }

    [Theory]
    [InlineData(ERarity.Common, 2.1, 2)]
    [InlineData(ERarity.Common, 7, 4)]
    [InlineData(ERarity.Legendary, 1.6, 3)]
    public void The_flamethrower_speeds_up_while_its_wearer_stands(ERarity rarity, double seconds, float bonus)
    {
        PlayerController hero = arena.AddWearer(rarity, "FlameThrower");
        float rate = hero.GetStatValue(StatKey.FireRate);

        Host.Run(seconds);
        Assert.Equal(rate + bonus, hero.GetStatValue(StatKey.FireRate));
        hero.MoveHandler!.Move(Vector2.UnitX);
        Host.Frame();
        Assert.Equal(rate, hero.GetStatValue(StatKey.FireRate));
    }

    [Theory]
    [InlineData(ERarity.Epic, 0)]
    [InlineData(ERarity.Legendary, 0.01f)]
    public void A_legendary_shuriken_heals_for_a_kill(ERarity rarity, float share)
    {
        PlayerController hero = arena.AddWearer(rarity, "Shuriken");
        hero.HealthHandler!.SetHealth(1);
        Character enemy = arena.AddEnemy(health: 1);

        Assert.True(Host.RunUntil(() => enemy.IsDead, atMost: 2));
        Assert.Equal(1 + (int)(share * hero.HealthHandler.GetMaxHP()), hero.GetHealthPoint());
    }

    [Theory]
    [InlineData(ERarity.Rare, ETag.EnemyGround, false, false)]
    [InlineData(ERarity.Epic, ETag.EnemyGround, true, false)]
    [InlineData(ERarity.Legendary, ETag.EnemyGround, true, true)]
    [InlineData(ERarity.Legendary, ETag.MiniBoss, true, false)]
    public void The_explosion_of_a_shark_that_kills_depends_on_its_rarity(ERarity rarity, ETag neighbourKind, bool isHurt, bool isPulled)
    {
        PlayerController hero = arena.AddWearer(rarity, "SharkGun");
        arena.AddEnemy(x: 4, health: 1);
        Character neighbour = arena.AddEnemy(x: 5.3f, health: 1e6f);
        neighbour.Tagger.AddTag(neighbourKind);

        FireOnce(hero);
        Host.Run(1);
        Assert.Equal((isHurt, isPulled), (neighbour.GetHealthPoint() < 1e6f, neighbour.Position.X < 4.5f));
    }

    [Fact]
    public void A_bouncing_shark_runs_out_of_bounces()
    {
        PlayerController hero = arena.AddWearer(ERarity.Common, "SharkGun");
        arena.AddGround(3, 2, 1, 4);
        arena.AddGround(-3, 2, 1, 4);
        BulletBase? shark = null;
        Messenger.AddListener(EventKey.PreFire, (_, bullet, shot) => (shark, shot.Bounce!.Value) = (bullet, 2));

        hero.WeaponHandler!.CurrentWeapon!.Trigger(hero.GetMidTransform(), null, Vector2.UnitX, null, null);
        Host.Run(0.8);
        Assert.True(shark!.IsEnabled);
        Host.Run(0.8);
        Assert.False(shark.IsEnabled);
    }

    [Fact]
    public void The_ballista_recharges_only_after_a_hit_or_with_the_next_stage()
    {
        arena.AddWearer(ERarity.Epic, "ElectricBallista");
        arena.AddEnemy(health: 1e6f);
        Assert.True(NextBall(out ElectricBallObject? ball));

        ball!.Object.SetActive(false);
        Assert.False(NextBall(out _));
        Messenger.Broadcast(EventKey.StageStart);
        Assert.True(NextBall(out _));
        Host.Run(2.5);
        Assert.True(NextBall(out _));

        bool NextBall(out ElectricBallObject? found)
        {
            Host.RunUntil(() => FlyingBall() != null, atMost: 6);
            return (found = FlyingBall()) != null;
        }

        static ElectricBallObject? FlyingBall()
        {
            List<Collider> shots = [];
            Physics.OverlapCircle(Vector2.Zero, 20, shots, Layers.HeroProjectile);
            return shots.Select(shot => shot.Find<ElectricBallObject>()).FirstOrDefault(found => found != null);
        }
    }

    private BulletBase FireOnce(PlayerController hero)
    {
        BulletBase? fired = null;
        Messenger.AddListener(EventKey.PreFire, (_, bullet, _) => fired = bullet);
        Assert.True(Host.RunUntil(() => fired != null, atMost: 2));
        hero.Locks.Gun.Hold();
        return fired!;
    }
}
