using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

/// <summary>A floor at height 0 on which actors meet, without a window.</summary>
internal sealed class Arena : IDisposable
{
    public Arena()
    {
        Host = Startup.Start(new HostOptions());
        AddGround(0, -0.5f, 200, 1);
    }

    public Host Host { get; }

    public void Dispose() => Host.Dispose();

    public void AddGround(float x, float y, float width, float height, bool isPlatform = false) => Scenes.Current.Add(new SceneObject("Ground")
    {
        Layer = isPlatform ? LayerId.Platform : LayerId.Ground,
        LocalPosition = new Vector2(x, y),
        Components = [new BoxCollider(width, height) { IsOneWay = isPlatform }],
    });

    /// <summary>Somebody with so much health who stands still and can be hurt.</summary>
    public Character AddEnemy(float x = 3, float health = 100, float armour = 0)
    {
        Character enemy = Actors.Spawn("Enemy/Enemy0", new Vector2(x, 0), new StatGroup().SetBaseValue(StatKey.Hp, health).SetBaseValue(StatKey.SpeedMove, 0));
        enemy.HealthHandler!.SetArmor((int)armour);
        return enemy;
    }

    public PlayerController AddHero(float x = 0, EHero hero = EHero.NormalHero)
    {
        PlayerController player = (PlayerController)Actors.Spawn(HeroTemplates.AddressOf(hero), new Vector2(x, 0), HeroFactory.GetHeroStat(hero, level: 1, star: 0));
        Host.Run(0.2);
        return player;
    }

    /// <summary>A hero with this gun, which fires at every enemy in range.</summary>
    public PlayerController AddGunner(string gun = "RifleGun", ERarity rarity = ERarity.Common)
    {
        PlayerController player = AddHero();
        HeroOutfitter.Prepare(player, new HeroGameplayDataModel().AddEquipment(new EquipmentModel(gun, 0, rarity, EEquipment.MainWeapon)).Build());
        player.IsVulnerable = true;
        player.StartBehaviours();
        return player;
    }

    /// <summary>A hero in these items at the start of a stage. Without a gun among them the hero holds fire.</summary>
    public PlayerController AddWearer(ERarity rarity, params string[] items)
    {
        PlayerController player = AddHero();
        HeroGameplayDataModel model = new();
        foreach (string id in items.Any(Guns.Ids.Contains) ? items : [EquipmentTable.StarterGun, .. items])
            model.AddEquipment(new EquipmentModel(id, 0, items.Contains(id) ? rarity : ERarity.Common, DataManager.Base.Equipment.GetEntity(id).Type));

        HeroOutfitter.Prepare(player, model.Build());
        if (!items.Any(Guns.Ids.Contains))
            player.Locks.Gun.Hold();
        player.Stats.SetMaxValue(StatKey.CritRate, 0);
        player.IsVulnerable = true;
        player.StartBehaviours();
        player.SetFacing(1);
        Messenger.Broadcast(EventKey.ChangePlayer, (ActorBase)player);
        Messenger.Broadcast(EventKey.StageStart);
        return player;
    }
}
