using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class HeroPassiveTests : IDisposable
{
    private readonly Arena arena = new();

    private Host Host => arena.Host;

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(EHero.JumpHero, StatKey.JumpCount, 3)]
    [InlineData(EHero.NinjaHero, StatKey.ClimbDrag, 20)]
    [InlineData(EHero.NinjaHero, StatKey.DodgeRate, 0.08f)]
    [InlineData(EHero.AngelHero, StatKey.Revive, 1)]
    public void A_passive_counts_once_also_after_a_restore(EHero kind, StatKey stat, float value)
    {
        PlayerController hero = arena.AddHero(hero: kind);
        hero.BuffHandler.Restore(new DungeonBuffData());

        Assert.Equal(value, hero.GetStatValue(stat));
    }

    [Fact]
    public void The_cowboy_multiplies_the_fire_rate()
    {
        PlayerController hero = arena.AddHero(hero: EHero.CowboyHero);
        hero.SetBaseStat(StatKey.FireRate, 5);
        hero.BuffHandler.Cast(EBuff.FastHand, save: true);

        Assert.Equal(5 * 1.1f * 1.1f, hero.GetStatValue(StatKey.FireRate), 0.001f);
    }

    [Fact]
    public void The_toad_poisons()
    {
        PlayerController hero = arena.AddHero(hero: EHero.PoisonHero);
        Character enemy = arena.AddEnemy(x: 30);
        Strike(hero, enemy, 1);

        Assert.True(enemy.StatusEngine.HasStatus<PoisonStatus>());
    }

    [Fact]
    public void Frozen_enemies_fire_slower_shots()
    {
        PlayerController hero = arena.AddHero(hero: EHero.FrozenHero);
        Character enemy = arena.AddEnemy(x: 30);
        Assert.Equal(8, ShotSpeed(enemy));

        Strike(hero, enemy, 1);
        Assert.Equal(6, ShotSpeed(enemy));
    }

    [Fact]
    public void The_bat_heals_for_a_kill()
    {
        PlayerController hero = arena.AddHero(hero: EHero.EvilHero);
        hero.SetBaseStat(StatKey.LifestealMul, 0.01f);
        hero.HealthHandler!.SetHealth(100);
        Strike(hero, arena.AddEnemy(x: 30), 1000);

        Assert.Equal(100 + (int)(hero.HealthHandler.GetMaxHP() * 0.02f), hero.GetHealthPoint());
    }

    [Fact]
    public void The_veil_blocks_one_hit_leaves_other_immunity_alone_and_returns()
    {
        PlayerController hero = arena.AddHero(hero: EHero.ShinigamiHero);
        hero.StatusEngine.AddStatus(hero, EStatus.Immune, this)!.SetDuration(1);
        Assert.False(Strike(null, hero, 10) || Strike(null, hero, 10));

        Host.Run(1.1);
        Assert.True(Strike(null, hero, 10));
        Host.Run(29.1);
        Assert.False(Strike(null, hero, 10));
        Assert.True(Strike(null, hero, 10));
    }

    [Fact]
    public void The_angel_hero_revives_once_per_run()
    {
        PlayerController hero = arena.AddHero(hero: EHero.AngelHero);
        DungeonBuffData run = new();
        hero.BuffHandler.Restore(run);
        hero.HealthHandler!.SetHealth(0);
        Assert.True(Host.RunUntil(() => !hero.IsDead, 5));

        PlayerController resumed = arena.AddHero(x: 5, EHero.AngelHero);
        resumed.BuffHandler.Restore(run);
        Assert.Equal(0, hero.GetStatValue(StatKey.Revive) + resumed.GetStatValue(StatKey.Revive));

        run.Clear(save: false);
        resumed.BuffHandler.Restore(run);
        Assert.Equal(1, resumed.GetStatValue(StatKey.Revive));
    }

    [Fact]
    public void The_jetpack_burns_until_its_fuel_is_gone()
    {
        PlayerController hero = arena.AddHero(hero: EHero.RocketHero);
        hero.BuffHandler.Restore(new DungeonBuffData());
        JetPackEffect flame = hero.Object.FindBelow<JetPackEffect>()!;
        Assert.Single(hero.MoveHandler!.AddOns);

        hero.MoveHandler.Jump();
        Assert.True(Host.RunUntil(() => flame.IsBurning, 1));
        Assert.True(Host.RunUntil(() => !flame.IsBurning, 1.5));
        Assert.False(hero.MoveHandler.IsGrounded);
    }

    private static bool Strike(ActorBase? attacker, ActorBase defender, float damage) =>
        defender.GetHit(new DamageSource(attacker, defender, damage, attacker), attacker);

    private static float ShotSpeed(ActorBase shooter)
    {
        ShotModifiers shot = new(new ModifierSource(8f));
        Messenger.Broadcast(EventKey.PreFire, shooter, (BulletBase?)null, shot);
        return shot.Speed.Value;
    }
}
