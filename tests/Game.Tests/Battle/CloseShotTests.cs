using Game.Battle;
using Game.Data;

namespace Game.Tests;

/// <summary>Shots that touch something at the muzzle, fired from within a fixed step as in a battle.</summary>
public sealed class CloseShotTests : IDisposable
{
    private readonly Arena arena = new();

    public static TheoryData<string> AllGuns { get; } = [.. Guns.Ids];

    public void Dispose() => arena.Dispose();

    /// <summary>At such a distance the barrel points into the floor.</summary>
    [Theory]
    [MemberData(nameof(AllGuns))]
    public void A_low_enemy_at_the_heros_feet_is_hurt_as_much_as_a_distant_one(string gun)
    {
        PlayerController hero = arena.AddGunner(gun, ERarity.Legendary);
        hero.SetBaseStat(StatKey.CritRate, 0);
        hero.Locks.Damage.Hold();
        float[] damage = [.. new[] { 3, 0.8f, 0.9f, 1, 1.2f }.Select(MeasureDamage)];

        Assert.All(damage, value => Assert.True(value > damage[0] * 0.8f, string.Join(", ", damage)));
    }

    /// <summary>The barrels of some guns reach through the wall. The ball of the storm ballista is a passive that may pass it.</summary>
    [Theory]
    [MemberData(nameof(AllGuns))]
    public void A_bouncing_shot_does_not_pass_a_wall_at_the_muzzle(string gun)
    {
        arena.AddGround(0.9f, 3, 1, 6);
        PlayerController hero = arena.AddGunner(gun);
        hero.BuffHandler.Cast(EBuff.BouncingAmmo, save: false);

        foreach (float place in new[] { 0, -0.3f, -0.6f, -0.9f })
        {
            hero.SetPosition(new(place, 0));
            Assert.Equal(0, CountHits(seconds: 8, 8)[0]);
        }
    }

    /// <summary>The saw stays where it hits, so it has nothing that could jump on.</summary>
    [Theory]
    [MemberData(nameof(AllGuns))]
    public void A_shot_jumps_on_from_an_enemy_at_arms_length(string gun)
    {
        PlayerController hero = arena.AddGunner(gun);
        hero.Locks.Damage.Hold();
        hero.BuffHandler.Cast(EBuff.Ricochet, save: false);
        int[] straight = CountHits(seconds: 4, 1, -2.5f);
        hero.BuffHandler.Cast(EBuff.TrackingBullet, save: false);
        int[] homing = CountHits(seconds: 4, 1, -2.5f);

        Assert.True(gun == "Boomerang" || Math.Min(straight[1], homing[1]) > straight[0] * 0.3f, $"{string.Join(", ", straight)}; homing {string.Join(", ", homing)}");
    }

    /// <summary>The lower of the two shots flies closely above the floor.</summary>
    [Theory]
    [MemberData(nameof(AllGuns))]
    public void A_small_hero_hits_with_both_barrels(string gun)
    {
        PlayerController hero = arena.AddGunner(gun);
        hero.SetBaseStat(StatKey.CritRate, 0);
        hero.Locks.Damage.Hold();
        hero.BuffHandler.Cast(EBuff.DoubleBarrel, save: false);
        float usual = MeasureDamage(3) + MeasureDamage(7);

        hero.BuffHandler.Cast(EBuff.TinyOne, save: false);
        arena.Host.Run(1);

        Assert.InRange(MeasureDamage(3) + MeasureDamage(7), usual * 0.95f, float.MaxValue);
    }

    /// <summary>The muzzle is lower than the middle of the hero, and the middle of this enemy is lower still.</summary>
    [Theory]
    [MemberData(nameof(AllGuns))]
    public void Return_fire_hits_a_low_attacker(string gun)
    {
        PlayerController hero = arena.AddGunner(gun);
        hero.BuffHandler.Cast(EBuff.Porcupine, save: false);
        Character enemy = arena.AddEnemy(3.5f, 1e6f);
        enemy.Object.LocalScale = new(0.4f);
        arena.Host.Run(1);
        hero.Stats.Modify(StatKey.FireRate, EStatMod.Percent, 0.001f, this);
        arena.Host.Run(2);

        float health = enemy.GetHealthPoint();
        hero.GetHit(new DamageSource(enemy, hero, 1, null), null);
        arena.Host.Run(2);

        Assert.True(enemy.GetHealthPoint() < health);
    }

    private float MeasureDamage(float place)
    {
        Character enemy = arena.AddEnemy(place, 1e6f);
        arena.Host.Run(8);
        float damage = 1e6f - enemy.GetHealthPoint();
        enemy.Object.Destroy();
        arena.Host.Run(0.5);
        return damage;
    }

    /// <summary>The hits that enemies at these places take.</summary>
    private int[] CountHits(double seconds, params float[] places)
    {
        int[] hits = new int[places.Length];
        Character[] enemies = [.. places.Select(place => arena.AddEnemy(place, 1e6f))];
        for (int i = 0; i < enemies.Length; i++)
        {
            int index = i;
            enemies[i].OnGetHit += (_, _) => hits[index]++;
        }

        arena.Host.Run(seconds);
        foreach (Character enemy in enemies)
            enemy.Object.Destroy();
        arena.Host.Run(0.5);
        return hits;
    }
}
