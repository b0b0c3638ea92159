using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.UI;

namespace Game.Tests;

/// <summary>The cards that open with later worlds.</summary>
public sealed class LaterCardTests : IDisposable
{
    private const float Tough = 1_000_000;

    private readonly Arena arena = new();
    private readonly List<DamageSource> hits = [];
    private readonly PlayerController hero;
    private readonly float damage;

    public LaterCardTests()
    {
        hero = arena.AddGunner();
        hero.SetBaseStat(StatKey.CritRate, 0);
        damage = hero.GetStatValue(StatKey.Dmg);
        Messenger.AddListener(EventKey.GetHit, (hit, _) => hits.Add(hit));
    }

    private Host Host => arena.Host;

    private static List<HeroShadow> Shadows => Scenes.Current.FindAllBelow<HeroShadow>();

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(EBuff.Berserk, StatKey.Dmg, 0.4f, 0.41f, 1.4f)]
    [InlineData(EBuff.Stress, StatKey.FireRate, 0.4f, 0.41f, 1.3f)]
    [InlineData(EBuff.MentalPower, StatKey.Dmg, 0.8f, 0.79f, 1.3f)]
    public void A_threshold_card_follows_the_health_and_keeps_its_bonus_at_a_new_level(EBuff card, StatKey stat, float on, float off, float factor)
    {
        float bare = hero.GetStatValue(stat);
        Pick(card);
        SetHealth(on);
        Pick(card);
        Assert.Equal(bare * factor, hero.GetStatValue(stat), 0.01f);

        SetHealth(off);
        Assert.Equal(bare, hero.GetStatValue(stat));
    }

    [Fact]
    public void Each_shot_carries_the_marks_of_two_cards_and_all_cards_take_turns()
    {
        EBuff[] cards = [EBuff.FlameAttack, EBuff.FreezeAttack, EBuff.GunUp, EBuff.PiercingAmmo, EBuff.PoisonAttack];
        Pick(cards);
        ShotMarks[] marks = [.. Scenes.Current.FindAllBelow<ShotMarks>()];
        List<ShotMarks[]> worn = [];
        Messenger.AddListener(EventKey.PreFire, (_, bullet, _) => worn.Add([.. marks.Where(mark => mark.Shots.Any(shot => shot.Bullet.Value == bullet))]));

        arena.AddEnemy(health: Tough);
        Host.Run(4);

        Assert.Equal(cards.Length, marks.Length);
        Assert.All(worn, static shot => Assert.Equal(2, shot.Length));
        Assert.Equal(marks.Length, worn.SelectMany(static shot => shot).Distinct().Count());
    }

    [Fact]
    public void Growing_up_stops_below_its_maximum_and_keeps_what_it_has_at_a_new_level()
    {
        Pick(EBuff.GrowUp);

        for (int stage = 0; stage < 20; stage++)
            Begin(stage);

        Assert.Equal(damage * 1.14f, hero.GetStatValue(StatKey.Dmg), 0.01f);
        Pick(EBuff.GrowUp);
        Begin(stage: 20);
        Assert.Equal(damage * 1.18f, hero.GetStatValue(StatKey.Dmg), 0.01f);

        void Begin(int stage)
        {
            ((BuffHandler)hero.BuffHandler).Cards.JoinStage(stage);
            Messenger.Broadcast(EventKey.StageStart);
        }
    }

    [Fact]
    public void The_statue_gains_fire_rate_each_second_and_loses_it_with_a_step()
    {
        float bare = hero.GetStatValue(StatKey.FireRate);
        Pick(EBuff.Statue);
        Host.Run(2.1);
        Assert.Equal(bare * 1.1f, hero.GetStatValue(StatKey.FireRate), 0.01f);
        Host.Run(5);
        Assert.Equal(bare * 1.2f, hero.GetStatValue(StatKey.FireRate), 0.01f);

        hero.MoveHandler!.Move(Vector2.UnitX);
        Host.Run(0.04);
        Assert.Equal(bare, hero.GetStatValue(StatKey.FireRate));
    }

    [Fact]
    public void The_golden_moment_comes_after_its_cooldown_and_ends()
    {
        Character enemy = arena.AddEnemy(x: 60, Tough);
        Pick(EBuff.TimeCrit);
        List<bool> criticals = [];

        foreach (double wait in (double[])[6.5, 1, 4])
        {
            Host.Run(wait);
            criticals.Add(Hit(enemy).IsCrit);
        }

        Assert.Equal([false, true, false], criticals);
    }

    [Fact]
    public void The_bubble_stops_hits_and_its_protection_ends_when_the_hero_is_hidden()
    {
        Character enemy = arena.AddEnemy(x: 60);
        Pick(EBuff.BubbleShield, EBuff.BubbleShield, EBuff.BubbleShield);
        Host.Run(1.1);
        hero.GetHit(new DamageSource(enemy, hero, 50, enemy), enemy);
        Assert.Equal(1, hero.HealPercent);

        hero.SetActive(false);
        hero.SetActive(true);
        Host.Run(1);
        hero.GetHit(new DamageSource(enemy, hero, 50, enemy), enemy);
        Assert.True(hero.HealPercent < 1);
        Assert.True(Host.RunUntil(() => hero.Object.FindBelow<BubbleShieldObject>()!.IsUp, 12));
    }

    [Fact]
    public void Focus_grows_on_one_target_and_starts_again_on_another()
    {
        Character first = arena.AddEnemy(x: 60, Tough), second = arena.AddEnemy(x: 70, Tough);
        Pick(EBuff.FocusFire);

        Character[] targets = [.. Enumerable.Repeat(first, 7), second, first];

        Assert.Equal([100, 104, 108, 112, 116, 120, 120, 100, 100], targets.Select(target => MathF.Round(Hit(target).Value)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(-1, false)]
    public void Only_a_hit_from_behind_is_critical(int facing, bool isCritical)
    {
        Character enemy = arena.AddEnemy(x: 60, Tough);
        Pick(EBuff.Assassin);
        hero.SetFacing(1);
        enemy.SetFacing(facing);

        Assert.Equal(isCritical, Hit(enemy).IsCrit);
    }

    [Fact]
    public void A_killed_enemy_explodes_and_damages_its_neighbours()
    {
        Character victim = arena.AddEnemy(x: 60, health: 1), near = arena.AddEnemy(x: 61.5f, Tough), far = arena.AddEnemy(x: 65, Tough);
        Pick(EBuff.DeathBlast);
        Host.Frame();
        Hit(victim);

        Assert.Equal((int)(damage * 0.4f), Tough - near.GetHealthPoint());
        Assert.Equal(Tough, far.GetHealthPoint());
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void Return_fire_ignores_the_rate_of_the_gun_and_needs_an_attacker(bool hasAttacker, int expected)
    {
        Character enemy = arena.AddEnemy(x: 60, Tough);
        Pick(EBuff.Porcupine);
        hero.Stats.Modify(StatKey.FireRate, EStatMod.Percent, 0.1f, this);
        int shots = 0;
        hero.AttackHandler!.OnShoot += _ => shots++;

        hero.GetHit(new DamageSource(hasAttacker ? enemy : null, hero, 10, null), null);
        Host.Run(1);

        Assert.Equal(expected, shots);
    }

    [Fact]
    public void The_lance_is_critical_and_the_bullets_of_the_gun_are_not()
    {
        Fight(EBuff.IceBullet);

        Assert.All(hits, hit => Assert.Equal(((BulletBase)hit.Dealer!).WeaponBase != hero.WeaponHandler!.CurrentWeapon, hit.IsCrit));
        Assert.Contains(hits, hit => hit.IsCrit);
    }

    [Fact]
    public void The_ball_throws_its_target_back() => Assert.True(Fight(EBuff.KnockbackBullet, seconds: 3).Position.X > 4.5f);

    [Theory]
    [InlineData(EBuff.RocketLauncher, EDamage.Normal)]
    [InlineData(EBuff.ElectricBullet, EDamage.Shock)]
    [InlineData(EBuff.ElectricMeteor, EDamage.Shock)]
    [InlineData(EBuff.Flamethrower, EDamage.Flame)]
    [InlineData(EBuff.PoisonImprove, EDamage.Poison)]
    public void An_added_attack_also_reaches_the_neighbour_and_ends_with_its_card(EBuff card, EDamage kind)
    {
        Character neighbour = arena.AddEnemy(x: 4.2f, Tough);
        Fight(card);
        Assert.Contains(hits, hit => hit.Defender == neighbour && hit.Kind == EDamageSource.Effect && hit.DamageType == kind);

        hero.BuffHandler.Remove(card);
        Host.Run(10);
        hits.Clear();
        Host.Run(6);
        Assert.DoesNotContain(hits, hit => hit.Kind == EDamageSource.Effect);
        Assert.Empty(Scenes.Current.FindAllBelow<SkyShooter>());
    }

    [Fact]
    public void Ice_falls_through_a_roof_from_outside_the_view_until_the_room_is_clear()
    {
        hero.Locks.Gun.Hold();
        arena.AddGround(0, 4, 60, 1);
        Fight(EBuff.IceMeteor);
        Assert.IsType<SkyShooter>(Assert.Single(hits).Attacker);

        Messenger.Broadcast(EventKey.GameClear, false);
        Host.Run(6);
        Assert.Single(hits);
    }

    [Fact]
    public void Shadows_fight_with_the_gun_and_its_passive_and_go_with_the_clear()
    {
        HeroOutfitter.ChangeGun(hero, hero.Outfit!.Worn, "FireGun");
        Pick(EBuff.IceShadow);
        Fight(EBuff.IceShadow, seconds: 8);
        HeroShadow shadow = Assert.Single(Shadows);
        Assert.Equal(hero.GetStatValue(StatKey.Dmg) * 0.3f, shadow.GetStatValue(StatKey.Dmg), 0.01f);
        Assert.Contains(hits, hit => hit.Attacker == shadow && hit.DamageType == EDamage.Flame);

        Assert.False(Host.RunUntil(() => Shadows.Count > 2, 15));
        Assert.False(shadow.IsAlive);
        Assert.True(Host.RunUntil(() => Shadows.Exists(young => !young.IsActivated), 6));
        Messenger.Broadcast(EventKey.GameClear, false);
        Host.Run(8);
        Assert.Empty(Shadows);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 8)]
    [InlineData(5, 5)]
    public void A_new_world_presents_its_cards(int dungeon, int count)
    {
        Scenes.Current.Add(PanelManager.CreateCanvas());
        UINewDungeonPanel panel = PanelManager.Create<UINewDungeonPanel>();
        panel.Show(dungeon);
        Host.Run(0.5);

        Assert.Equal(count, panel.FindBelow<UINewBuffList>(withInactive: true)!.Items.Count);
    }

    private void Pick(params EBuff[] cards)
    {
        foreach (EBuff card in cards)
            hero.BuffHandler.Cast(card, save: true);
    }

    private void SetHealth(float share)
    {
        hero.HealthHandler!.SetHealth(hero.HealthHandler.GetMaxHP() * share);
        Host.Run(0.04);
    }

    private DamageSource Hit(Character enemy)
    {
        enemy.GetHit(new DamageSource(hero, enemy, 100, hero), hero);
        return hits[^1];
    }

    private Character Fight(EBuff card, double seconds = 5)
    {
        Character enemy = arena.AddEnemy(x: 3.5f, Tough);
        Pick(card);
        Messenger.Broadcast(EventKey.StageStart);
        Messenger.Broadcast(EventKey.GameStart, 0, 0);
        Host.Run(seconds);
        return enemy;
    }
}
