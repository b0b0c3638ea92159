using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Viewer;

/// <summary>A shooting range: the player's hero with his gun, and targets that come back.</summary>
public sealed class RangeController : GameController
{
    public const string Address = "Range/Controller";

    private const float DummyBackAfter = 2.5f;
    private const float HeroBackAfter = 1.2f;

    private static readonly RangeMap Map = new("""
        ........................................
        ........................................
        ................f...........f...........
        ........................................
        ....................w.F.................
        ...........====...======...====.........
        ........................................
        ......aT....................e...a.......
        ....=====....===........===....=====....
        ........................................
        ##......................................
        ##p.lT....w..B.s.c..a...n.Fw..C.e..l..##
        ########################################
        """);

    private static readonly Dictionary<char, (string Address, string Row, int Armour)> Dummies = new()
    {
        ['w'] = ("Range/Enemy0", "Enemy0", 0),
        ['a'] = ("Range/Enemy24", "Enemy24", 60),
        ['f'] = ("Range/Enemy22", "Enemy22", 0),
    };

    private static readonly Dictionary<char, string> Props = new()
    {
        ['l'] = "world1-tiles/lamp",
        ['c'] = "world1-props/column.broken",
        ['C'] = "world1-props/column",
        ['s'] = "world1-props/statue",
        ['n'] = "world1-props/lantern",
        ['B'] = "world1-plants/bush",
        ['T'] = "world1-plants/toadstools",
        ['F'] = "world1-plants/flowers",
        ['e'] = "world1-plants/fern",
    };

    private readonly RangeMeter meter = new();
    private PlayerController? hero;
    private DungeonSessionSave? session;

    /// <summary>Who plays and what he carries; <see cref="Dress"/> takes it over.</summary>
    public RangeOutfit Outfit { get; } = new();

    public static void Register(Templates templates)
    {
        RangeDummies.Register(templates);
        templates.Add(Address, () => new SceneObject("Range") { Components = [new RangeController()] });
    }

    public override ActorBase? GetMainActor() => hero;

    public override DungeonSessionSave? GetSession() => session;

    public override Task SetPlaySession(DungeonSessionSave save)
    {
        session = save;
        return Task.CompletedTask;
    }

    public override Task PrepareLevel(int room)
    {
        if (PanelManager.Instance == null)
            Scenes.Current.Add(PanelManager.CreateCanvas());

        Object.Add(Backdrop.Create(1));
        Object.Add(Map.Build());
        AddProps();
        Object.Add(new SceneObject("Battle")
        {
            Components = [new CameraController(), new HealthBarHandler(), new DamageNumberHandler(), new EffectHandler()],
        });

        Object.Add(new SceneObject("Meter") { Components = [meter] });
        GameUIPanel display = PanelManager.Create<GameUIPanel>();
        display.SetUp(this, UIRangePanel.Title);
        display.Content!.Add(new Label
        {
            Anchor = Anchor.TopRight,
            At = new Vector2(-140, -120),
            Style = TextStyle.Number,
            Text = () => $"{meter.DamagePerSecond}/s",
        });
        AddHero(Map.PlacesOf('p').First());
        foreach (char kind in Dummies.Keys)
            foreach (Vector2 place in Map.PlacesOf(kind))
                AddDummy(kind, place);

        return Task.CompletedTask;
    }

    public override Task StartBattle()
    {
        CameraController.Instance!.Boundary = Map.Bounds;
        Begin();
        CameraController.Instance.Jump();
        SoundController.Instance?.SoundData?.PlayGameTheme();
        return Task.CompletedTask;
    }

    /// <summary>Puts the hero of the present outfit in the place of the old one.</summary>
    public void Dress()
    {
        if (hero is not { } old)
            return;

        Vector2 place = old.Position;
        DungeonBuffData cards = RunCards.Record!;
        old.Object.Destroy();
        AddHero(place);
        hero.BuffHandler.Restore(cards);
        Begin();
        Messenger.Broadcast(EventKey.ChangePlayer, (ActorBase)hero);
    }

    public override void Pause()
    {
        if (PanelManager.Instance?.GetPanel<UIRangePanel>() == null)
            PanelManager.Create(new UIRangePanel(this)).Show();
    }

    /// <summary>Nobody loses here.</summary>
    public override async Task Lose()
    {
        await Wait(HeroBackAfter);
        await hero!.Revive(Map.PlacesOf('p').First());
    }

    private void Begin()
    {
        CameraController.Instance!.Follow(hero!.GetMidTransform());
        hero.PropertyHandler.AddProperty(EActorProperty.Vulnerable, 1);
        hero.StartBehaviours();
        Messenger.Broadcast(EventKey.GameStart, 0, 0);
    }

    private void AddHero(Vector2 place)
    {
        SceneObject built = GameObjectSpawner.Get(HeroTemplates.AddressOf(Outfit.Hero), EPool.Permanent);
        built.Teleport(place);
        built.SetActive(true);
        hero = built.Get<PlayerController>();
        HeroOutfitter.Prepare(hero, Outfit.Build());
        hero.SetFacing(1);
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)hero, true, -1);
    }

    private void AddDummy(char kind, Vector2 place)
    {
        (string address, string row, int armour) = Dummies[kind];
        SceneObject built = Host.Current.Templates.Create(address);
        built.LocalPosition = place;
        Object.Add(built);

        StatGroup stats = new();
        DataManager.Base.Enemy.Get(row)?.GetStats(stats);
        Character actor = built.Get<Character>();
        actor.SetUp(stats);
        actor.HealthHandler!.SetArmor(armour);
        actor.PropertyHandler.AddProperty(EActorProperty.Vulnerable, 1);
        actor.StartBehaviours();
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)actor, true, -1);
        actor.HealthHandler.OnHealthDepleted += () => GameObjectSpawner.Get<EffectAbstract>("VFX_Coin").Active(actor.GetMidPos());
        actor.OnSelfDie += _ => Delay(DummyBackAfter, () =>
        {
            built.Destroy();
            AddDummy(kind, place);
        });
    }

    private void AddProps()
    {
        foreach ((char letter, string sprite) in Props)
            foreach (Vector2 place in Map.PlacesOf(letter))
                AddProp(sprite, place);
    }

    private void AddProp(string sprite, Vector2 place) => Object.Add(new SceneObject(sprite)
    {
        LocalPosition = place,
        Components = [new SpriteGraphic(sprite) { DrawLayer = DrawLayers.Ground - 1 }],
    });
}
