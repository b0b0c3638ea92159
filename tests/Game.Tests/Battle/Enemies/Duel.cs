using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Game.Tests;

/// <summary>An unarmed hero at x 0 on a wide floor, in a battle that real enemies can be spawned into.</summary>
internal sealed class Duel : IDisposable
{
    private readonly BareBattle battle;

    public Duel()
    {
        Camera.Main.Teleport(new Vector2(0, 3.2f));
        Hero = Arena.AddHero();
        Hero.OnGetHit += (hit, _) => Hits.Add(hit);
        battle = BareBattle.Start(Hero);
    }

    public Arena Arena { get; } = new();

    public Host Host => Arena.Host;

    public PlayerController Hero { get; }

    /// <summary>The hits that the hero has taken.</summary>
    public List<DamageSource> Hits { get; } = [];

    public IReadOnlyList<ActorBase> Enemies => battle.Spawner.Enemies;

    public void Dispose() => Arena.Dispose();

    public Character Spawn(string id, float x, float y = 0, int level = 0) => battle.Spawner.Spawn(id, new Vector2(x, y), level);

    /// <summary>An enemy that stands still until it attacks.</summary>
    public Character SpawnStanding(string id, float x, float y = 0)
    {
        Character enemy = Spawn(id, x, y);
        enemy.SetBaseStat(StatKey.SpeedMove, 0);
        return enemy;
    }

    /// <summary>An enemy that is built for one test, with 100 health, 10 damage and a speed of 2.</summary>
    public Character Spawn(EnemyTemplate template, float x, float y = 0)
    {
        string address = $"Test/Specimen{Host.Templates.Addresses.Count}";
        Host.Templates.Add(address, template.Build);
        StatGroup stats = new();
        stats.SetBaseValue(StatKey.Hp, 100).SetBaseValue(StatKey.Dmg, 10).SetBaseValue(StatKey.SpeedMove, 2).SetBaseValue(StatKey.Level, 3);
        return Actors.Spawn(address, new Vector2(x, y), stats);
    }

    /// <summary>Spawns a boss that casts this one skill and nothing else.</summary>
    public Character Cast(string id, int skill, float x = 6)
    {
        Character boss = Spawn(id, x);
        boss.BehaviourTree!.IsOn = false;
        RunUntil(() => boss.SkillEngine.GetSkill(skill)!.CanCast, seconds: 30);
        Assert.True(boss.SkillEngine.CastSkill(skill));
        return boss;
    }

    public void Finish(Character boss) => RunUntil(() => !boss.SkillEngine.IsBusy, seconds: 15);

    public void Kill(ActorBase enemy) => enemy.GetHit(new DamageSource(Hero, enemy, 1e9f, Hero), Hero);

    /// <summary>The active copies of a template.</summary>
    public List<SceneObject> InUse(string address)
    {
        List<SceneObject> found = [];
        Host.Copies.FindInUse(address, found);
        return found;
    }

    public void RunUntil(Func<bool> condition, double seconds = 10) => Assert.True(Host.RunUntil(condition, seconds), "The awaited moment never came.");
}
