using Engine;
using Game.Battle;

namespace Viewer;

/// <summary>A battle with nothing but a hero for enemies to aim at and a spawner, for tests and benchmarks.</summary>
public sealed class BareBattle : GameController
{
    private ActorBase? hero;

    public RangeSpawner Spawner { get; } = new();

    public static BareBattle Start(ActorBase hero)
    {
        BareBattle battle = new() { hero = hero };
        Scenes.Current.Add(new SceneObject("Battle") { Components = [battle, battle.Spawner] });
        return battle;
    }

    public override ActorBase? GetMainActor() => hero;

    public override IEnemySpawner GetEnemySpawnHandler() => Spawner;

    public override Task PrepareLevel(int room) => Task.CompletedTask;

    public override Task StartBattle() => Task.CompletedTask;
}
