/*
 * Runs an endless practice battle on a given map layout. Register offers two such ranges as
 * templates. PrepareLevel builds the map, the battle's handlers, the display, the hero and the
 * enemies; StartBattle then sets up the camera and sets the hero going. While the battle runs,
 * Dress swaps the hero, and Choose swaps the enemies. These methods share the hero field, which is
 * null until PrepareLevel has reached AddHero, so StartBattle has to come after it.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;
using Game.Visuals;

namespace Viewer;

/// <summary>A shooting range: the player's hero with his gun, and enemies that come back.</summary>
public sealed class RangeController : GameController
{
    public const string Address = "Range/Controller";

    /// <summary>The range in a room with all room objects.</summary>
    public const string WorkshopAddress = "Range/Workshop";

    /// <summary>
    /// Seconds between the hero's defeat and his return.
    /// </summary>
    private const float HeroBackAfter = 1.2f;

    /// <summary>Where the hero stands to meet a chosen enemy.</summary>
    private static readonly Vector2 DuelPlace = new(14.5f, 0);

    private readonly MapLayout layout;
    private readonly RangeMeter meter = new();
    private readonly RangeSpawner spawner = new();
    private PlayerController? hero;
    private IDisposable? heldFire;
    private SceneObject? roots;
    private DungeonSessionSave? session;

    public RangeController(MapLayout layout)
    {
        this.layout = layout;
        // Each map point becomes one member of the crowd: its id decides the enemy, and the foot
        // of its cell is the place to which that enemy returns.
        Foes = new RangeFoes(spawner, [.. layout.Points.Select(point => (RangeMaps.EnemyAt(point.Id), layout.FootOf(point.Cell)))]);
        Inspector = new RangeInspector(Foes) { IsOn = false };
    }

    public RangeFoes Foes { get; }

    public RangeInspector Inspector { get; }

    /// <summary>Keeps the hero from shooting, so that an enemy can be watched.</summary>
    public bool HoldsFire
    {
        get;
        set
        {
            field = value;
            // The old hold is released before a new one is taken, so setting true twice leaves one
            // hold. Without a hero only the wish is stored, and Begin takes the hold later.
            heldFire?.Dispose();
            heldFire = value ? hero?.Locks.Gun.Hold() : null;
        }
    }

    /// <summary>The chosen hero and equipment; <see cref="Dress"/> applies them.</summary>
    public RangeOutfit Outfit { get; } = new();

    private Vector2 StartPlace => layout.FootOf(layout.Start);

    /// <summary>Tells the objects that wait for the start of a stage.</summary>
    public static void StartStage() => RaiseStageStart();

    /// <summary>Tells the cards that wait for the start of a fight.</summary>
    public static void AnnounceFight()
    {
        Messenger.Broadcast(EventKey.StageStart);
        Messenger.Broadcast(EventKey.GameStart, 0, 0);
    }

    public static void Register(Templates templates)
    {
        StepSamples.Register(templates);
        // The function runs for each created object, so no two ranges share a controller.
        templates.Add(Address, () => new SceneObject("Range") { Components = [new RangeController(RangeMaps.Yard)] });
        templates.Add(WorkshopAddress, () => new SceneObject("Range") { Components = [new RangeController(RangeMaps.Workshop)] });
        RangeExhibits.Register(templates);
    }

    public override ActorBase? GetMainActor() => hero;

    /// <summary>
    /// Null without a hero, and also when none of his passives is a drone.
    /// </summary>
    public override ActorBase? GetDroneActor() => hero?.PassiveEngine.Passives.OfType<BaseDronePassive>().FirstOrDefault()?.Drone;

    public override IEnemySpawner GetEnemySpawnHandler() => spawner;

    public override DungeonSessionSave? GetSession() => session;

    public override Task SetPlaySession(DungeonSessionSave save)
    {
        session = save;
        return Task.CompletedTask;
    }

    public override Task PrepareLevel(int room)
    {
        // Adds a canvas only if there is no panel manager yet, since the display below is created
        // through it.
        if (PanelManager.Instance == null)
            Scenes.Current.Add(PanelManager.CreateCanvas());

        // The inner Add returns the map's object, whose Map component then makes the backdrop as a
        // second child of the range.
        Object.Add(Object.Add(MapBuilder.Build(layout)).Get<Map>().CreateBackdrop(layout.World));
        Object.Add(new SceneObject("Battle")
        {
            Components = [new CameraController(), new HealthBarHandler(), new DamageNumberHandler(), new EffectHandler()],
        });

        Object.Add(new SceneObject("Enemies") { Components = [spawner, Foes, Inspector] });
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
        AddHero(StartPlace);
        // With null the crowd appears at its own map places, so the duel place has no effect here.
        Foes.Choose(null, DuelPlace);
        return Task.CompletedTask;
    }

    public override Task StartBattle()
    {
        // The boundary and, through Begin, the actor to follow are set before Jump, so the camera
        // jumps with both known.
        CameraController.Instance!.Boundary = layout.Boundary;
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

        // Place and cards are read while the old hero still exists. The new one gets the cards
        // back before Begin announces the fight.
        Vector2 place = old.Position;
        DungeonBuffData cards = RunCards.Record!;
        old.Object.Destroy();
        AddHero(place);
        hero.BuffHandler.Restore(cards);
        Begin();
    }

    /// <summary>Lets the hero face one enemy alone; null brings the mixed crowd back.</summary>
    public void Choose(string? enemyId)
    {
        Foes.Choose(enemyId, DuelPlace);
        roots?.Destroy();
        // Roots stand in the room only while the watched enemy uses them. This has to follow
        // Foes.Choose, because Watched reads the newly filled spawner.
        roots = Foes.Watched is { } foe && RootTask.IsUsedBy(foe.Object) ? Object.Add(RangeMaps.CreateRoots(layout)) : null;
        hero?.SetPosition(enemyId == null ? StartPlace : DuelPlace);
        CameraController.Instance?.Jump();
    }

    public override void Pause()
    {
        // A second call while the range panel exists does nothing, so panels do not pile up.
        if (PanelManager.Instance?.GetPanel<UIRangePanel>() == null)
            PanelManager.Create(new UIRangePanel(this)).Show();
    }

    /// <summary>The range has no defeat.</summary>
    public override async Task Lose()
    {
        await Wait(HeroBackAfter);
        // The field is read after the wait, so if Dress ran meanwhile, the new hero is the one
        // revived.
        await hero!.Revive(StartPlace);
    }

    private void Begin()
    {
        CameraController.Instance!.Follow(hero!.GetMidTransform());
        // A hold belongs to the lock of one hero, so each new hero needs his own while HoldsFire
        // is set.
        heldFire = HoldsFire ? hero.Locks.Gun.Hold() : null;
        hero.StartBehaviours();
        Messenger.Broadcast(EventKey.ChangePlayer, (ActorBase)hero);
        AnnounceFight();
    }

    private void AddHero(Vector2 place)
    {
        // The outfit is applied in the callback of the spawn, and start: false leaves the
        // behaviours to Begin, after the camera follows him.
        Character spawned = Actors.Spawn(
            HeroTemplates.AddressOf(Outfit.Hero), place, actor => HeroOutfitter.Prepare(actor, Outfit.Build()), start: false, EPool.Permanent);
        hero = (PlayerController)spawned;
        hero.SetFacing(1);
    }
}
