using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class StatusTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly PlayerController hero;
    private readonly Character enemy;

    public StatusTests()
    {
        hero = arena.AddHero();
        hero.SetBaseStat(StatKey.CritRate, 0);
        hero.Locks.Gun.Hold();
        enemy = arena.AddEnemy(health: 1000);
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void Poison_deals_damage_in_intervals_and_runs_once_for_each_cause()
    {
        BaseStatus poison = enemy.StatusEngine.AddStatus(hero, EStatus.Poison, "card")!;
        poison.SetDuration(1.1f);
        poison.SetCooldown(0.48f);
        poison.SetDmgMul(0.5f);
        Assert.Null(enemy.StatusEngine.AddStatus(hero, EStatus.Poison, "card"));
        Assert.NotNull(enemy.StatusEngine.AddStatus(hero, EStatus.Poison, "another card"));

        arena.Host.Run(2);
        float damage = MathF.Truncate(hero.GetStatValue(StatKey.Dmg) * 0.5f);
        Assert.Equal(1000 - 2 * damage, enemy.GetHealthPoint());
        Assert.False(enemy.StatusEngine.HasStatus<PoisonStatus>());
        Assert.NotNull(enemy.StatusEngine.AddStatus(hero, EStatus.Poison, "card"));
    }

    [Fact]
    public void Freeze_status_slows_while_it_lasts()
    {
        enemy.SetBaseStat(StatKey.SpeedMove, 4);
        ((FreezeStatus)enemy.StatusEngine.AddStatus(hero, EStatus.Freeze, this)!).AddFreezeStat([new AttributeStatModifier("SpeedMove;PercentMul;-0.5", 1)]);
        Assert.Equal(2, enemy.MoveHandler!.MoveSpeed);

        arena.Host.Frame();
        Assert.Equal(4, enemy.MoveHandler.MoveSpeed);
    }

    /// <summary>A new wave clears the projectiles. A status in the same pool would pass to another enemy, and the first one would stay slow.</summary>
    [Fact]
    public void Each_enemy_keeps_its_own_slow_when_a_new_wave_begins()
    {
        Character[] both = [enemy, arena.AddEnemy(x: 5)];
        foreach (Character one in both)
        {
            one.SetBaseStat(StatKey.SpeedMove, 4);
            StatStatus slow = (StatStatus)one.StatusEngine.AddStatus(hero, EStatus.Freeze, this)!;
            slow.SetDuration(1);
            slow.AddFreezeStat([new AttributeStatModifier("SpeedMove;PercentMul;-0.5", 1)]);
            GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: false);
        }

        Assert.All(both, one => Assert.Equal(2, one.MoveHandler!.MoveSpeed));
        arena.Host.Run(1.1);
        Assert.All(both, one => Assert.Equal(4, one.MoveHandler!.MoveSpeed));
    }

    [Theory]
    [InlineData(EStatus.Flame)]
    [InlineData(EStatus.Freeze)]
    public void A_frozen_enemy_keeps_its_tint_when_a_shorter_status_ends(EStatus shorter)
    {
        Figure figure = enemy.AnimationHandler!.Anim!;
        enemy.StatusEngine.AddStatus(hero, EStatus.Freeze, this)!.SetDuration(4);
        Color frost = figure.Cover;
        enemy.StatusEngine.AddStatus(hero, shorter, "another card")!.SetDuration(1);
        arena.Host.Run(0.9);
        int bare = 0;
        arena.Host.RunUntil(() => (bare += figure.Cover.A == 0 ? 1 : 0) < 0, 2);
        Assert.Equal((frost, 0), (figure.Cover, bare));

        arena.Host.Run(3);
        Assert.Equal(0, figure.Cover.A);
    }

    [Fact]
    public void Immune_actors_take_no_hit_and_dead_actors_no_status()
    {
        enemy.StatusEngine.AddStatus(hero, EStatus.Immune, this)!.SetDuration(0.5f);
        Assert.False(enemy.GetHit(new DamageSource(hero, enemy, 10, hero), hero));
        arena.Host.Run(0.6);
        Assert.True(enemy.GetHit(new DamageSource(hero, enemy, 5000, hero), hero));
        Assert.Null(enemy.StatusEngine.AddStatus(hero, EStatus.Flame, this));
    }

    [Fact]
    public void Frozen_hero_regains_control_at_the_first_weapon_hit()
    {
        hero.StatusEngine.AddStatus(enemy, EStatus.FreezeControl, this)!.SetDuration(5);
        hero.MoveHandler!.Move(System.Numerics.Vector2.UnitX);
        arena.Host.Run(0.3);
        Assert.Equal(0, hero.Position.X);

        hero.GetHit(new DamageSource(enemy, hero, 10, enemy), enemy);
        hero.MoveHandler.Move(System.Numerics.Vector2.UnitX);
        arena.Host.Run(0.3);
        Assert.True(hero.Position.X > 1);
    }
}
