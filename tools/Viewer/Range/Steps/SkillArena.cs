using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Viewer;

/// <summary>A flat, walled room in the current scene with an unarmed hero, for casters that cast only when they are told to.</summary>
public sealed class SkillArena
{
    public static readonly Vector2 HeroPlace = new(-2.5f, 0);
    public static readonly Vector2 CasterPlace = new(3.5f, 0);

    private const string Room = "Map/GateInMist";
    private const float FlyingHeight = 4;

    private static readonly string[] Loot = [CollectableCoin.Address, HealthOrb.Address];

    public SkillArena()
    {
        SceneObject room = Host.Current.Templates.Create(Room);
        room.LocalPosition = new Vector2(-room.Get<Map>().Boundary.Centre.X, 0);
        room.Add(RangeMaps.CreateRoots(room.Get<Map>().Layout));
        Scenes.Current.Add(room);

        IStatGroup stats = HeroFactory.GetHeroStat(EHero.NormalHero, level: 1, star: 0);
        Hero = Actors.Spawn(HeroTemplates.AddressOf(EHero.NormalHero), HeroPlace, hero => hero.SetUp(stats), pool: EPool.Permanent);
        Hero.SetFacing(1);
        Spawner = BareBattle.Start(Hero).Spawner;
    }

    public Character Hero { get; }

    /// <summary>Knows what the casters have summoned.</summary>
    public RangeSpawner Spawner { get; }

    /// <summary>Spawns an enemy or a step sample with its mind switched off.</summary>
    public Character AddCaster(string address)
    {
        Character caster = DataManager.Base.Enemy.Rows.FirstOrDefault(row => address == $"Enemy/{row.Id}") is { } row
            ? Actors.SpawnEnemy(row, EnemyStats.Create(row, level: 1), CasterPlace)
            : StepSamples.Spawn(address, CasterPlace);
        if (caster.MoveHandler is AirMoveHandler)
            caster.SetPosition(CasterPlace with { Y = FlyingHeight });

        caster.StartBehaviours();
        caster.BehaviourTree?.IsOn = false;
        caster.Input.SetActive(false);
        caster.Find<AutoCast>()?.IsOn = false;
        caster.Find<StateMachineHandler>()?.IsOn = false;
        caster.Machine.ChangeToEmptyState();
        return caster;
    }

    /// <summary>Removes what is meant to outlast a cast and its caster: summoned enemies, coins and orbs.</summary>
    public void RemoveSummonsAndLoot()
    {
        foreach (string loot in Loot)
            Host.Current.Copies.GiveBackAll(loot);

        foreach (ActorBase enemy in Spawner.Enemies.ToArray())
        {
            enemy.DeadForce();
            enemy.Object.Destroy();
        }
    }
}
