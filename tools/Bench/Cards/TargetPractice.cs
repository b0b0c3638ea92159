using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Viewer;

namespace Bench.Cards;

/// <summary>A hero with one gun and at most one card fires at enemies that stand still, and is hit himself now and then.</summary>
internal static class TargetPractice
{
    private const float Seconds = 60;
    private const float Damage = 1e4f;
    private const double PauseOfHits = 3;

    /// <summary>A float counts no further in ones, so more health would round the damage of single hits.</summary>
    private const float Health = 1 << 24;

    /// <summary>The damage that the enemies at these places take, as a factor of the hero's own.</summary>
    public static float Measure(string gun, EBuff? card, params float[] places)
    {
        using Host host = Startup.Start(new HostOptions { Seed = 1 });
        DataManager.Features.HeroLayers.Add(new PracticeDamage());
        Scenes.Current.Add(new SceneObject("Ground") { Layer = LayerId.Ground, LocalPosition = new Vector2(0, -0.5f), Components = [new BoxCollider(200, 1)] });
        PlayerController hero = AddHero(gun);
        BareBattle battle = BareBattle.Start(hero);
        Character[] enemies = [.. places.Select(place => AddEnemy(battle, place))];
        float damage = hero.GetStatValue(StatKey.Dmg);

        if (card is { } picked)
            hero.BuffHandler.Cast(picked, save: false);
        RangeController.AnnounceFight();
        for (double end = Clock.Now + Seconds, hit = 0; Clock.Now < end; host.Frame())
        {
            // Knock-backs would change the distance.
            hero.SetPosition(Vector2.Zero);
            for (int i = 0; i < enemies.Length; i++)
                enemies[i].SetPosition(new Vector2(places[i], 0));
            if (Clock.Now < hit)
                continue;

            hit = Clock.Now + PauseOfHits;
            hero.HealthHandler!.RestoreHealth();
            hero.GetHit(new DamageSource(enemies[0], hero, hero.GetHealthPoint() / 100, enemies[0]), enemies[0]);
        }

        return enemies.Sum(static enemy => Health - enemy.GetHealthPoint()) / damage;
    }

    private static PlayerController AddHero(string gun)
    {
        PlayerController hero = (PlayerController)Actors.Spawn(HeroTemplates.AddressOf(EHero.NormalHero), Vector2.Zero, HeroFactory.GetHeroStat(EHero.NormalHero, level: 1, star: 0));
        Host.Current.Run(0.2);
        HeroOutfitter.Prepare(hero, new HeroGameplayDataModel().AddEquipment(new EquipmentModel(gun, 0, ERarity.Common, EEquipment.MainWeapon)).Build());
        hero.IsVulnerable = true;
        hero.StartBehaviours();
        return hero;
    }

    private static Character AddEnemy(BareBattle battle, float place)
    {
        Character enemy = battle.Spawner.Spawn("Enemy0", new Vector2(place, 0));
        enemy.SetBaseStat(StatKey.SpeedMove, 0);
        enemy.SetBaseStat(StatKey.Hp, Health);
        enemy.HealthHandler!.RestoreHealth();

        // Head shots would measure the enemy's health.
        enemy.Tagger.AddTag(ETag.Tower);
        return enemy;
    }

    /// <summary>Damage is a whole number, so that small figures would hide a change. The shadows and clouds of some cards get theirs here, too.</summary>
    private sealed class PracticeDamage : IHeroLayer
    {
        public string Source => nameof(PracticeDamage);

        public void Apply(IStatGroup stats) => stats.SetBaseValue(StatKey.Dmg, Damage);
    }
}
