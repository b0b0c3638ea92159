using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The campaign. So far it places the hero in an empty room.</summary>
public sealed class BattleGameController : GameController
{
    private PlayerController? hero;
    private DungeonSessionSave? session;

    public static void Register(Templates templates) => templates.Add("GameMode/Normal_GameController", static () => new SceneObject
    {
        Components = [new BattleGameController(), new CameraController(), new HealthBarHandler(), new DamageNumberHandler(), new EffectHandler()],
    });

    public override ActorBase? GetMainActor() => hero;

    public override DungeonSessionSave? GetSession() => session;

    public override Task SetPlaySession(DungeonSessionSave save)
    {
        session = save;
        return Task.CompletedTask;
    }

    public override Task PrepareLevel(int room)
    {
        RangeMap map = new(new string('#', 26));
        Scenes.Current.Add(PanelManager.CreateCanvas());
        Object.Add(Backdrop.Create(1));
        Object.Add(map.Build());
        CameraController.Instance!.Boundary = map.Bounds;
        PanelManager.Create<GameUIPanel>().SetUp(this, "");

        HeroGameplayDataModel model = HeroGameplayDataMemory.TakeForBattle();
        hero = GameObjectSpawner.Get<PlayerController>(HeroTemplates.AddressOf(model.Hero), EPool.Permanent);
        hero.SetPosition(new Vector2(3, 0));
        hero.SetActive(true);
        HeroOutfitter.Prepare(hero, model);
        return Task.CompletedTask;
    }

    public override Task StartBattle()
    {
        CameraController.Instance!.Follow(hero!.GetMidTransform());
        hero.StartBehaviours();
        return Task.CompletedTask;
    }
}
