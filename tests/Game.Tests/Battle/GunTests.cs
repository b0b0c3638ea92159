/*
 * Fires guns in a simulated arena and checks rate, damage, shot patterns, passives and choice of
 * target. A hero from AddGunner shoots by himself while the arena runs, whereas a gun from Loose
 * fires when a test calls Trigger, which makes single shots countable. Results are read from
 * PreFire events, from hit events or from the health an enemy has lost. Enemies that must outlast
 * a long run get a million health.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class GunTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// The second value is the number of bullets in ten seconds: 50 stands for five a second.
    /// Matching rates that do not divide evenly into steps, such as 12.5, is why a margin of three
    /// is allowed.
    /// </summary>
    [Theory]
    [InlineData("RifleGun", 50)]
    [InlineData("Kunai", 90)]
    [InlineData("GatlingGun", 100)]
    [InlineData("ElectricBallista", 12.5)]
    [InlineData("FlameThrower", 120)]
    public void A_gun_keeps_its_rate_in_fixed_steps(string gun, double bullets)
    {
        // Passives go first, so that the count holds the gun's own fire and nothing they might
        // add.
        arena.AddGunner(gun).PassiveEngine.RemovePassives();
        arena.AddEnemy(health: 1e6f);
        int fired = 0;
        arena.Host.Run(1);
        // The event can arrive without a bullet; such calls are left out of the count.
        Messenger.AddListener(EventKey.PreFire, (_, bullet, _) => fired += bullet == null ? 0 : 1);

        arena.Host.Run(10);

        Assert.InRange(fired, bullets - 3, bullets + 3);
    }

    /// <summary>Each gun deals about the same, and none is idle: what makes them differ is how. The flamethrower is paid for standing close.</summary>
    [Theory]
    [InlineData("RifleGun")]
    [InlineData("Kunai")]
    [InlineData("Shuriken")]
    [InlineData("GatlingGun")]
    [InlineData("RailGun")]
    [InlineData("IcyGun")]
    [InlineData("FireGun")]
    [InlineData("Boomerang")]
    [InlineData("ElectricBallista")]
    [InlineData("FlameThrower", 1.8f)]
    [InlineData("SharkGun")]
    public void Every_gun_deals_about_its_holders_damage_a_second(string gun, float most = 1.4f)
    {
        PlayerController hero = arena.AddGunner(gun);
        // Without critical hits the measured damage does not depend on luck.
        hero.SetBaseStat(StatKey.CritRate, 0);
        Character enemy = arena.AddEnemy(x: 3.5f, health: 1e6f);

        // The first second is not measured, so the time until the first hits does not lower the
        // average.
        arena.Host.Run(1);
        float before = enemy.GetHealthPoint();
        arena.Host.Run(24);

        // Lost health per second, as a multiple of the holder's damage: 2880 lost in 24 seconds to
        // a hero of 100 damage gives 1.2. Rows without a second value use the default limit of
        // 1.4.
        float aSecond = (before - enemy.GetHealthPoint()) / 24 / hero.GetStatValue(StatKey.Dmg);
        Assert.True(aSecond > 0.8f && aSecond < most, $"{gun} deals {aSecond:0.00} of its holder's damage a second");
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.9f)]
    public void An_enemy_closer_than_the_muzzle_is_hit(float x)
    {
        arena.AddGunner();
        Character enemy = arena.AddEnemy(x);
        arena.Host.Run(1);
        Assert.True(enemy.GetHealthPoint() < 100);
    }

    [Fact]
    public void Every_shot_calls_back_once_even_if_its_gun_is_removed()
    {
        PlayerController hero = arena.AddHero();
        // One trigger sends three bullets, at 0, 0.3 and 0.6 seconds. The second trigger comes at
        // 0.2, so at 0.3 three bullets are out: two from the first shot and one from the second.
        // Both shots are then unfinished, and neither has called back.
        GunBase gun = Loose(hero, new Spread_ShootPattern { Loop = 3, LoopSpacing = 0.3f });
        int bullets = 0, ends = 0;
        Messenger.AddListener(EventKey.PreFire, (_, _, _) => bullets++);

        Assert.True(Shoot(gun));
        arena.Host.Run(0.2);
        Assert.True(Shoot(gun));
        Assert.Equal((2, 0), (bullets, ends));
        arena.Host.Run(0.1);
        // Destroying the gun must end both open shots at once: each calls back a single time, and
        // the bullets still due are dropped.
        gun.Destroy();
        Assert.Equal((3, 2), (bullets, ends));
        arena.Host.Run(1);
        Assert.Equal((3, 2), (bullets, ends));

        bool Shoot(GunBase gun) => gun.Trigger(hero.Object, null, Vector2.UnitX, null, () => ends++);
    }

    [Fact]
    public void Configuration_rows_of_a_holder_apply_only_to_its_instance_of_the_gun()
    {
        Host.Current.AllowMistake("[Somebody]");
        PlayerController hero = arena.AddHero();
        // The placeholder in these keys is filled with the template id of the holder, so one
        // definition reads different rows for different holders.
        Spread_ShootPattern pattern = new() { TotalBulletPerLoop = new("[{0}]MaxStack"), EmitSpacingTime = new("[{0}]Lazer_DmgInterval") };
        GunBase definition = new RifleGunWeapon
        {
            Id = "RifleGun",
            DamageMultiplier = new("[{0}]MaxStack", "1"),
            BulletVelocityConfig = new("[{0}]MaxStack"),
            ShootPatterns = [pattern],
            FireRate = 1,
        };

        // The id has to be set before SetUp, which looks up the rows. Changing it afterwards for
        // the second gun must leave the first one as it is.
        hero.Object.TemplateId = "RailGun";
        GunBase his = (GunBase)definition.SetUp(hero);
        hero.Object.TemplateId = "Somebody";
        GunBase other = (GunBase)definition.SetUp(hero);
        // Changing one gun's pattern shows whether the two guns share it: the other one must still
        // read 0.
        his.GetShootPattern()[0].AddStat(EPatternStat.Gravity, 2);

        // Dividing by the hero's damage leaves the bare multiplier: 6 from the row of RailGun, and
        // 1 for the holder without rows.
        Assert.Equal((6, 6), (his.GetBulletVelocity(), his.GetDamage() / (int)hero.GetStatValue(StatKey.Dmg)));
        Assert.Equal((1, 1), (other.GetBulletVelocity(), other.GetDamage() / (int)hero.GetStatValue(StatKey.Dmg)));
        Assert.Equal((6, 1), (((Spread_ShootPattern)his.GetShootPattern()[0]).BulletCount, ((Spread_ShootPattern)other.GetShootPattern()[0]).BulletCount));
        Assert.Equal(0, other.GetShootPattern()[0].GetStat(EPatternStat.Gravity));

        int bullets = 0;
        Messenger.AddListener(EventKey.PreFire, (_, _, _) => bullets++);
        his.Trigger(hero.Object, null, Vector2.UnitX, null, () => { });
        // Six bullets belong to this shot, but three have left after 0.26 seconds, so the pause
        // between bullets comes from the row too.
        arena.Host.Run(0.26);
        Assert.Equal(3, bullets);
    }

    /// <summary>
    /// Fractions are cut off, not rounded: 105 times 1.5 is 157.5 and gives 157, and 33.9 gives 33.
    /// </summary>
    [Theory]
    [InlineData(105, 1, 105)]
    [InlineData(105, 1.5f, 157)]
    [InlineData(33.9f, 1, 33)]
    public void Damage_is_a_whole_number(float damage, float factor, int expected)
    {
        PlayerController hero = arena.AddHero();
        hero.SetBaseStat(StatKey.Dmg, damage);
        // Modifiers that the hero brings along would change the product, so the base value must
        // stand alone.
        hero.Stats.GetStat(StatKey.Dmg)!.ClearModifiers();
        GunBase gun = Loose(hero, new Spread_ShootPattern());
        gun.SetDamageMultiply(factor);
        Assert.Equal(expected, gun.GetDamage());
    }

    [Fact]
    public void A_fan_is_centred_on_the_aim_and_card_changes_apply_from_the_next_shot()
    {
        PlayerController hero = arena.AddHero();
        GunBase gun = Loose(hero, new Spread_ShootPattern { BulletCount = 3, SpreadAngle = 15, CenterOnMiddleBullet = true });
        List<int> angles = [];
        Messenger.AddListener(EventKey.PreFire, (_, bullet, _) => angles.Add((int)MathF.Round(bullet!.Rotation)));

        gun.Trigger(hero.Object, null, Vector2.UnitY, null, () => { });
        // Three bullets 15 degrees apart around an aim of 90 degrees: one on the aim and one to
        // each side.
        Assert.Equal([75, 90, 105], angles);

        angles.Clear();
        ((Spread_ShootPattern)gun.GetShootPattern()[0]).BulletCount = 5;
        gun.AddShootPattern(new PlayerBasedDirection_Spread_ShootPattern());
        // The gun fires ten times a second, so 0.2 seconds are enough for it to be ready again.
        arena.Host.Run(0.2);
        hero.SetLookDirection(1, 0);
        gun.Trigger(hero.Object, null, Vector2.UnitX, null, () => { });
        // Five bullets come from the widened fan and one from the added pattern, which fires last.
        Assert.Equal(6, angles.Count);
        // The hero looks to the right and the last bullet goes left. Abs is needed because 180 and
        // -180 are the same heading.
        Assert.Equal(180, Math.Abs(angles[^1]));
    }

    [Fact]
    public void A_gun_without_passive_or_row_still_fires_and_an_unknown_id_gives_the_starter_gun()
    {
        Host.Current.AllowMistake("Lost");
        PlayerController hero = arena.AddHero();
        GunBase gun = (GunBase)new RifleGunWeapon
        {
            Id = "RifleGun",
            FireRate = -1,
            WeaponPassives = ["Equipment/Lost", "Equipment/FireGunPassive"],
            ShootPatterns = [new Spread_ShootPattern()],
        }.SetUp(hero);
        gun.SetItemEquipment(EquipmentFactory.Instance.CreateEquipment("RifleGun", 0, ERarity.Common));

        // The passive that cannot be found is skipped, and the one after it in the list is still
        // set up.
        Assert.IsType<FireGunPassive>(Assert.Single(gun.AllPassivesForThisWeapon));
        Assert.True(gun.CanTrigger());
        Assert.Equal("RifleGun", Guns.Get("Lost").Id);
    }

    [Fact]
    public void A_removed_passive_stops_listening()
    {
        PlayerController hero = arena.AddGunner("FireGun");
        Character enemy = arena.AddEnemy(health: 1e6f);
        Assert.True(arena.Host.RunUntil(() => enemy.StatusEngine.HasStatus<FlameStatus>(), atMost: 2));

        hero.PassiveEngine.RemovePassives();
        // The gun goes on shooting during this time, so a listener left behind would set the enemy
        // alight again, while the old flame has time to burn out.
        arena.Host.Run(3.2);
        Assert.False(enemy.StatusEngine.HasStatus<FlameStatus>());
    }

    [Fact]
    public void The_rail_gun_pauses_while_its_beam_damages_all_enemies_in_line()
    {
        PlayerController hero = arena.AddGunner("RailGun");
        Character[] row = [arena.AddEnemy(3, 1e6f), arena.AddEnemy(5, 1e6f), arena.AddEnemy(7, 1e6f)];
        Assert.True(arena.Host.RunUntil(() => !hero.AttackHandler!.IsActive, atMost: 6));
        // The snapshot is taken shortly after the pause begins, so the losses below belong to the
        // beam and not to anything before it.
        arena.Host.Run(0.1);
        float[] before = [.. row.Select(one => one.GetHealthPoint())];

        arena.Host.Run(0.5);
        Assert.All(row, one => Assert.InRange(before[Array.IndexOf(row, one)] - one.GetHealthPoint(), 80, 400));
        Assert.False(hero.AttackHandler!.IsActive);
        Assert.True(arena.Host.RunUntil(() => hero.AttackHandler.IsActive, atMost: 1.5));
    }

    [Theory]
    [InlineData("RifleGun", ERarity.Rare, 0)]
    [InlineData("RifleGun", ERarity.Epic, 3)]
    public void A_rifle_of_high_rarity_sends_rockets_after_its_shots(string gun, ERarity rarity, int rockets)
    {
        arena.AddGunner(gun, rarity);
        int fired = 0;
        // The rockets are told from the rifle's own bullets by their missing dealer.
        arena.AddEnemy(health: 1e6f).OnGetHit += (hit, _) => fired += hit.Dealer == null ? 1 : 0;
        arena.Host.Run(5);
        Assert.Equal(rockets, fired);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void An_epic_gatling_gun_ramps_up_on_one_target_despite_damage_reduction(float spared)
    {
        PlayerController hero = arena.AddGunner("GatlingGun", ERarity.Epic);
        hero.SetBaseStat(StatKey.CritRate, 0);
        Character enemy = arena.AddEnemy(health: 1e6f);
        enemy.SetBaseStat(StatKey.ReduceDmg, spared);
        List<float> hits = [];
        enemy.OnGetHit += (hit, _) => hits.Add(hit.Value);

        arena.Host.Run(3);
        // Ratios to the first hit are compared, since damage reduction shrinks all hits alike:
        // 100, 102 and finally 130 become 50, 51 and 65 when half is spared.
        Assert.Equal(1.02f, hits[1] / hits[0], 0.001f);
        Assert.Equal(1.3f, hits[^1] / hits[0], 0.001f);
    }

    [Fact]
    public void A_floating_gun_picks_another_target()
    {
        PlayerController hero = arena.AddGunner();
        Character[] both = [arena.AddEnemy(3, 1e6f), arena.AddEnemy(-4, 1e6f)];
        hero.WeaponHandler!.SetSupportWeapon(Guns.Get("Kunai").Floating());
        // A set of pairs drops repeated hits, so one wrong pairing of gun and target in two
        // seconds would show as an extra entry.
        HashSet<(Character, string)> hits = [];
        foreach (Character enemy in both)
            enemy.OnGetHit += (hit, _) => hits.Add((enemy, ((BulletBase)hit.Dealer!).WeaponBase!.Id));

        arena.Host.Run(2);
        Weapon view = hero.WeaponHandler.SupportWeapons[0].View!;
        Assert.Equal([(both[0], "RifleGun"), (both[1], "Kunai")], hits);
        // The floating gun hangs 1.5 above the hero's weapon handler and faces left, towards its
        // target at -4.
        Assert.Equal((1.5f, true), (MathF.Round(view.Position.Y - hero.WeaponHandler.Object.Position.Y, 2), view.Object.FacesLeft));
    }

    /// <summary>A gun that he carries besides his own: it fires only when the test says so.</summary>
    private static GunBase Loose(Character hero, ShootPatternBase pattern) =>
        (GunBase)new RifleGunWeapon { Id = "RifleGun", FireRate = 10, ShootPatterns = [pattern] }.SetUp(hero);
}
