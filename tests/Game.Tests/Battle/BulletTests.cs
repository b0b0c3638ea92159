using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class BulletTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly PlayerController hero;
    private readonly WeaponBase gun;

    public BulletTests()
    {
        hero = arena.AddHero();
        hero.SetBaseStat(StatKey.CritRate, 0);
        gun = Guns.Get("RifleGun").SetUp(hero);
    }

    public void Dispose() => arena.Dispose();

    /// <summary>Three stand in a row, two more stand behind the hero, and a wall ends the way.</summary>
    [Theory]
    [InlineData(0, 0, 0, "3")]
    [InlineData(1, 0, 0, "3 5")]
    [InlineData(5, 0, 0, "3 5 7")]
    [InlineData(0, 0, 1, "3 5")]
    [InlineData(0, 0, 9, "3 5 7")]
    [InlineData(3, 1, 0, "3 5 7 7")]
    [InlineData(9, 1, 0, "3 5 7 7 5 3 -3 -5")]
    public void Piercing_bounces_and_ricochets_extend_a_flight(int pierces, int bounces, int ricochets, string expected)
    {
        arena.AddGround(9, 2, 1, 4);
        List<string> hits = [];
        foreach (int x in new[] { 3, 5, 7, -3, -5 })
            arena.AddEnemy(x, 1e6f).OnGetHit += (_, _) => hits.Add($"{x}");

        Change(0, pierces, bounces, 0, ricochets);
        Shoot(new Vector2(0.5f, 0.6f), Vector2.UnitX);
        arena.Host.Run(3);

        Assert.Equal(expected, string.Join(" ", hits));
        Assert.Equal(0, arena.Host.Copies.CountInUse("Bullet/RifleGun"));
    }

    [Fact]
    public void A_zone_notices_a_bullet_and_lets_it_fly_on()
    {
        Scenes.Current.Add(new SceneObject { Layer = LayerId.Zone, LocalPosition = new Vector2(2, 3), Components = [new BoxCollider(1, 3) { IsTrigger = true }] });
        BulletBase bullet = Shoot(new Vector2(0, 3), Vector2.UnitX);
        arena.Host.Run(0.5);
        Assert.True(bullet.Object.IsActive);
    }

    [Fact]
    public void Modifiers_apply_to_one_flight_and_a_result_of_zero_is_ignored()
    {
        Change(0.5f, 2, 0, 0, 2);
        BulletBase first = Shoot(new Vector2(0, 3), Vector2.UnitX);
        Assert.Equal((15, 2, 2, true), (first.Velocity, first.MaxPiercing, first.MaxRicochet, first.CanRicochet));

        first.Object.SetActive(false);
        BulletBase second = Shoot(new Vector2(0, 3), Vector2.UnitX);
        Assert.Equal((15, 2, 2), (second.Velocity, second.MaxPiercing, second.MaxRicochet));

        Messenger.Cleanup(includePermanent: false);
        Messenger.AddListener(EventKey.PreFire, (_, _, shot) => shot.Speed.AddModifier(new StatModifier(EStatMod.Percent, 0)));
        Assert.Equal(10, Shoot(new Vector2(0, 3), Vector2.UnitX).Velocity);
    }

    [Fact]
    public void A_bullet_ends_when_it_leaves_the_screen()
    {
        BulletBase bullet = Shoot(new Vector2(0, 3), Vector2.UnitX);
        Assert.True(arena.Host.RunUntil(() => !bullet.Object.IsActive, atMost: 2));
        Assert.InRange(bullet.Position.X, 10, 11.5f);
    }

    [Fact]
    public void A_delayed_start_belongs_to_its_own_flight()
    {
        BulletBase bullet = Shoot(new Vector2(0, 3), Vector2.UnitX, delay: 0.3f);
        arena.Host.Run(0.2);
        Assert.Equal(0, bullet.Position.X);

        bullet.Object.SetActive(false);
        BulletBase again = Shoot(new Vector2(0, 3), -Vector2.UnitX);
        Assert.Same(bullet, again);
        arena.Host.Run(0.3);
        Assert.InRange(again.Position.X, -3.1f, -2.7f);
    }

    /// <summary>Who hears of a hit may fire at once: the bullet that has just ended is used again in the same step.</summary>
    [Fact]
    public void A_late_hit_does_not_act_on_the_reused_bullet()
    {
        List<Character> hit = [];
        foreach (float x in new[] { 3f, 3f, 3f })
        {
            Character enemy = arena.AddEnemy(x, 1e6f);
            enemy.OnGetHit += (_, _) => hit.Add(enemy);
        }

        BulletBase? again = null;
        Messenger.AddListener(EventKey.OnBulletImpact, (_, _) => again ??= Shoot(new Vector2(0, 4), Vector2.UnitX));
        BulletBase bullet = Shoot(new Vector2(0.5f, 0.6f), Vector2.UnitX);
        arena.Host.Run(0.3);

        Assert.Same(bullet, again);
        Assert.Single(hit);
        Assert.True(again!.Object.IsActive);
    }

    [Fact]
    public void A_bullet_keeps_its_shooter_after_the_gun_is_removed()
    {
        Character enemy = arena.AddEnemy(5);
        ActorBase? attacker = null;
        enemy.OnGetHit += (hit, _) => attacker = hit.Attacker;
        Shoot(new Vector2(0.5f, 0.6f), Vector2.UnitX);
        gun.Destroy();
        arena.Host.Run(1);
        Assert.Same(hero, attacker);
    }

    [Fact]
    public void Damage_follows_listeners_but_never_to_zero()
    {
        Character enemy = arena.AddEnemy(3, 1e6f);
        List<float> dealt = [];
        enemy.OnGetHit += (hit, _) => dealt.Add(hit.Value);
        float factor = 2;
        Messenger.AddListener(EventKey.BulletImpact, (_, damage) => damage.AddModifier(new StatModifier(EStatMod.Percent, factor)));

        Shoot(new Vector2(0.5f, 0.6f), Vector2.UnitX);
        arena.Host.Run(0.5);
        factor = 0;
        Shoot(new Vector2(0.5f, 0.6f), Vector2.UnitX);
        arena.Host.Run(0.5);

        Assert.Equal([gun.GetDamage() * 2, gun.GetDamage()], dealt);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void A_homing_bullet_bends_to_its_target_wherever_that_runs(float speed)
    {
        Character enemy = arena.AddEnemy(6, 1e6f);
        Change(0, 0, 0, 0.02f, 0);
        bool isHit = false;
        enemy.OnGetHit += (_, _) => isHit = true;
        Shoot(new Vector2(0, 4), Vector2.UnitX, enemy.GetMidTransform());

        double start = Clock.Now;
        arena.Host.RunUntil(() =>
        {
            enemy.SetPosition(new Vector2(6 + speed * (float)(Clock.Now - start), 0));
            return isHit;
        }, atMost: 1.4);
        Assert.True(isHit);
    }

    [Fact]
    public void A_saw_hits_repeatedly_and_returns()
    {
        Character enemy = arena.AddEnemy(5, 1e6f);
        int hits = 0;
        ActorBase? thrower = null;
        enemy.OnGetHit += (_, _) => hits++;
        BulletBase.OnBulletDeactivate += (_, actor) => thrower = actor;

        BulletBase saw = Shoot(new Vector2(1, 0.6f), Vector2.UnitX, enemy.GetMidTransform(), bullet: "Bullet/Boomerang");
        Assert.True(arena.Host.RunUntil(() => thrower == hero, atMost: 3));
        Assert.InRange(hits, 3, 5);
        Assert.False(saw.Object.IsActive);
    }

    [Fact]
    public void Enemy_projectiles_count_hits_whatever_their_damage()
    {
        EnemyProjectile shot = new() { MaxHit = 2 };
        Scenes.Current.Add(new SceneObject { Components = [shot, new NullMoveHandler()] });
        DamageSource hit = new(hero, null, 1000, hero);
        Assert.Equal([true, true, false], [shot.GetHit(hit, hero), shot.GetHit(hit, hero), shot.GetHit(hit, hero)]);

        shot.Object.SetActive(false);
        shot.Object.SetActive(true);
        Assert.False(shot.IsDead);
    }

    private static void Change(float speed, int pierces, int bounces, float tracking, int ricochets) =>
        Messenger.AddListener(EventKey.PreFire, (_, _, shot) =>
        {
            shot.Speed.AddModifier(new StatModifier(EStatMod.PercentAdd, speed));
            shot.Piercing!.AddModifier(new StatModifier(EStatMod.Flat, pierces));
            shot.Bounce!.AddModifier(new StatModifier(EStatMod.Flat, bounces));
            shot.Tracking!.AddModifier(new StatModifier(EStatMod.Flat, tracking));
            shot.Ricochet!.AddModifier(new StatModifier(EStatMod.Flat, ricochets));
        });

    private BulletBase Shoot(Vector2 from, Vector2 direction, SceneObject? target = null, float delay = 0, string bullet = "Bullet/RifleGun")
    {
        BulletBase shot = GameObjectSpawner.Get<BulletBase>(bullet, EPool.Projectile);
        shot.Velocity = 10;
        shot.SetUp(gun, from, direction, 0, target, delay);
        return shot;
    }
}
