/*
 * Sends damage into heroes and enemies and checks what it does to health, armour, events, camera
 * and damage numbers. Most tests build a DamageSource, hand it to GetHit and read the result;
 * GetHit itself returns whether the hit counted. Several effects need time, such as the delayed
 * death or the hero's protection after a hit, so the arena is run between the hits. Critical hits
 * are switched off where luck could change an expected number.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Visuals;

namespace Game.Tests;

public sealed class HitTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// The stats column holds entries of owner, stat and value. A critical factor of 5 still only
    /// doubles 10 to 20, and a dodge beats a certain headshot. Armour takes whole points: 3.9
    /// removes 3 of 5, and 7.9 uses up all 5 without passing the rest on to health.
    /// </summary>
    [Theory]
    [InlineData("", 10, 0, 90, 0)]
    [InlineData("enemy ReduceDmg 0.5", 10, 0, 95, 0)]
    [InlineData("enemy ReduceDmg 1", 10, 0, 100, 0)]
    [InlineData("hero CritRate 1, hero CritDmg 1.5", 10, 0, 85, 0)]
    [InlineData("hero CritRate 1, hero CritDmg 5", 10, 0, 80, 0)]
    [InlineData("hero HeadshotRate 1", 1, 0, 0, 0)]
    [InlineData("hero HeadshotRate 1, hero CritRate 1, hero CritDmg 2, enemy DodgeRate 1", 10, 0, 100, 0)]
    [InlineData("", 7.9f, 5, 100, 0)]
    [InlineData("", 3.9f, 5, 100, 2)]
    [InlineData("", 0, 0, 100, 0)]
    public void Hit_reduces_armour_or_health_by_its_final_damage(string stats, float damage, int armour, float health, float armourLeft)
    {
        PlayerController hero = arena.AddHero();
        // Set before the loop, so that a row can switch critical hits on again.
        hero.SetBaseStat(StatKey.CritRate, 0);
        Character enemy = arena.AddEnemy(armour: armour);
        foreach (string[] stat in stats.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split(' ')))
            (stat[0] == "hero" ? hero : enemy).SetBaseStat(Enum.Parse<StatKey>(stat[1]), float.Parse(stat[2], Formats));

        enemy.GetHit(new DamageSource(hero, enemy, damage, hero), hero);

        Assert.Equal((health, armourLeft), (enemy.GetHealthPoint(), enemy.HealthHandler!.GetArmor()));
    }

    [Fact]
    public void Hit_events_are_raised_in_order_and_the_death_five_steps_later()
    {
        PlayerController hero = arena.AddHero();
        hero.SetBaseStat(StatKey.CritRate, 0);
        Character enemy = arena.AddEnemy();
        List<string> heard = [];
        Messenger.AddListener(EventKey.BeforeHit, (_, _, _) => heard.Add("before"));
        Messenger.AddListener(EventKey.BeforeHit2, (_, _, hit) => heard.Add($"final {hit.Value}"));
        Messenger.AddListener(EventKey.AttackEventByWeapon, (_, _) => heard.Add("survived"));
        Messenger.AddListener(EventKey.KilledBy, (attacker, _) => heard.Add($"killed by {attacker!.Object.Name}"));
        Messenger.AddListener(EventKey.GetHit, (_, _) => heard.Add("hit"));
        enemy.OnGetHit += (_, _) => heard.Add("own hit");
        ActorBase.OnDie += (_, killer) => heard.Add($"death by {killer!.Object.Name}");
        enemy.OnActorDie += () => heard.Add("own death");

        Assert.True(enemy.GetHit(new DamageSource(hero, enemy, 60, hero), hero));
        Assert.Equal("before, final 60, survived, own hit, hit", string.Join(", ", heard));

        heard.Clear();
        // Together with the first 60 this exceeds the enemy's 100 health, so the kill is announced
        // where the survival was before.
        Assert.True(enemy.GetHit(new DamageSource(hero, enemy, 60, hero), hero));
        // Even with the object destroyed and a further hit refused, the pending death must still
        // be reported.
        enemy.Object.Destroy();
        Assert.False(enemy.GetHit(new DamageSource(hero, enemy, 60, hero), hero));
        // A step lasts 0.02 seconds: after four steps no death is heard, and the next run covers
        // the fifth.
        arena.Host.Run(0.08);
        Assert.Equal("before, final 60, killed by NormalHero, own hit, hit", string.Join(", ", heard));
        arena.Host.Run(0.04);
        // The first five entries were checked above, so the slice begins with the death.
        Assert.Equal(["death by NormalHero", "own death"], heard[5..]);
    }

    [Fact]
    public void Player_takes_one_hit_per_interval_and_at_most_half_of_the_health()
    {
        PlayerController hero = arena.AddHero();
        float full = hero.GetHealthPoint();

        Assert.True(hero.GetHit(new DamageSource(null, hero, 5000, null), null));
        // A blow of 5000 is cut to half of the health, so a full hero survives any single one.
        Assert.Equal(full / 2, hero.GetHealthPoint());
        Assert.False(hero.GetHit(new DamageSource(null, hero, 5, null), null));
        // The refused hit falls inside the protected interval, which must be over after 0.82
        // seconds.
        arena.Host.Run(0.82);
        Assert.True(hero.GetHit(new DamageSource(null, hero, 5, null), null));
    }

    [Fact]
    public void Death_of_the_hero_shakes_the_view_more_than_a_hit()
    {
        PlayerController hero = arena.AddHero();

        hero.GetHit(new DamageSource(null, hero, 5, null), null);
        float hit = LargestShake();
        hero.Dead();

        Assert.InRange(hit, 0.01f, LargestShake() / 2);
    }

    [Fact]
    public void Health_never_counts_above_its_maximum_which_follows_the_stat_also_after_a_revival()
    {
        PlayerController hero = arena.AddHero();
        hero.SetBaseStat(StatKey.Hp, 70);
        hero.HealthHandler!.AddHealth(-10);
        // A base of 70 gives a maximum of 100, as 170 gives 200 below. The loss of 10 is taken
        // from that maximum and not from the higher health he had before.
        Assert.Equal(90, hero.GetHealthPoint());

        hero.HealthHandler.SetHealth(0);
        hero.Run(hero.Revive(hero.Position));
        hero.SetBaseStat(StatKey.Hp, 170);
        // After the revival he has the old maximum of 100, and raising the stat lifts the maximum
        // without healing him.
        Assert.Equal((100, 200), (hero.GetHealthPoint(), hero.HealthHandler.GetMaxHP()));
        Assert.False(hero.GetHit(new DamageSource(null, hero, 5, null), null));
        arena.Host.Run(4);
        Assert.True(hero.GetHit(new DamageSource(null, hero, 5, null), null));
    }

    [Fact]
    public void Changing_the_gun_changes_only_the_stats()
    {
        PlayerController hero = arena.AddHero();
        int hits = 0, deaths = 0;
        hero.OnGetHit += (_, _) => hits++;
        hero.OnActorDie += () => deaths++;
        hero.MoveHandler!.Jump();
        // The change comes in mid-fall, so it would show if it disturbed a movement under way.
        Assert.True(arena.Host.RunUntil(() => hero.GetBody().Velocity.Y < -2, 1));

        hero.ChangeGunSetUp(HeroFactory.GetHeroStat(EHero.NormalHero, level: 5, star: 0));
        Assert.Equal((630, 750, true), (hero.GetHealthPoint(), hero.HealthHandler!.GetMaxHP(), hero.IsActivated));
        arena.Host.Run(1);
        Assert.Equal(4.5f, hero.GetBody().GravityFactor);

        Assert.True(hero.GetHit(new DamageSource(null, hero, 5, null), null));
        hero.HealthHandler.SetHealth(0);
        arena.Host.Run(0.2);
        // The listeners were added before the change; one hit and one death show that they were
        // neither lost nor doubled.
        Assert.Equal((1, 1), (hits, deaths));
    }

    [Theory]
    [InlineData(0.06, 1)]
    [InlineData(0.2, 2)]
    public void Quick_hits_share_one_damage_number(double pause, int numbers)
    {
        Scenes.Current.Add(new SceneObject { Components = [new DamageNumberHandler()] });
        Character enemy = arena.AddEnemy();

        enemy.GetHit(new DamageSource(null, enemy, 30, null), null);
        arena.Host.Run(pause);
        enemy.GetHit(new DamageSource(null, enemy, 45, null), null);

        // Numbers are looked for in both the current and the lasting scene, so it does not matter
        // which of them holds the display.
        Assert.Equal(numbers, Shown<FloatingNumber>(Scenes.Current) + Shown<FloatingNumber>(Scenes.Lasting));
    }

    private static int Shown<T>(SceneObject root) where T : class => root.FindAllBelow<T>().Count();

    /// <summary>
    /// The rows write decimals with a point, which must be read alike under any regional setting.
    /// </summary>
    private static IFormatProvider Formats => System.Globalization.CultureInfo.InvariantCulture;

    /// <summary>
    /// Runs the arena for 0.4 seconds and returns the greatest distance between the drawn centre
    /// and the resting centre of the view. It moves time on, so it has to be called right after the
    /// event to be measured.
    /// </summary>
    private float LargestShake()
    {
        float largest = 0;
        for (int i = 0; i < 20; i++)
        {
            arena.Host.Run(0.02);
            largest = MathF.Max(largest, Vector2.Distance(Camera.Main.DrawnArea.Centre, Camera.Main.Area.Centre));
        }

        return largest;
    }
}
