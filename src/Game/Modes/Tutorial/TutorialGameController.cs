/*
 * Runs a player's first battle from set-up to campaign, driven by events. Initialize prepares the
 * HUD, hero and dungeon, subscribes to the battle's events, then prepares and starts the first
 * room. After that StageStart sets the hero going, GameClear marks the room cleared, TriggerPortal
 * sends him out, and StageFinish runs Finish, which advances Stage and either loads the next room
 * or records the tutorial as done and starts the campaign. PrepareLevel reads player,
 * dungeonSpawnCurrent and Stage, so it can only run once Initialize has set the first two.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>
/// A new player's first battle: the rooms of dungeon -1, in which the hero cannot be hurt and nothing is won. It has no run
/// and no result; its last portal leads straight into the campaign.
/// </summary>
public sealed class TutorialGameController : GameController
{
    public const int DungeonId = -1;

    private const float SecondsBeforeCampaign = 0.5f;

    private Character player = null!;
    private GameUIPanel hud = null!;
    private DungeonEntity dungeonSpawnCurrent = null!;

    /// <summary>The index of the stage that is played.</summary>
    public int Stage { get; private set; }

    public Portal? Portal { get; private set; }

    public GameTutSO GameTut => field ??= Get<GameTutSO>();

    public override bool CanLeave => false;

    private LevelBuilderBase LevelBuilder => field ??= Get<LevelBuilderBase>();

    private EnemySpawnHandler SpawnHandler => field ??= Get<EnemySpawnHandler>();

    public static SceneObject Create()
    {
        // The cues take the controller and the prompts in their constructor, so both exist first
        // and the same two instances become components of the object.
        TutorialGameController controller = new();
        GameTutSO prompts = new();
        return new SceneObject { Components = [controller, .. Rooms.CreateParts(), prompts, new LessonCues(controller, prompts)] };
    }

    public override ActorBase GetMainActor() => player;

    public override DungeonEntity GetDungeonEntity() => dungeonSpawnCurrent;

    public override LevelBuilderBase GetLevelBuilder() => LevelBuilder;

    public override IEnemySpawner GetEnemySpawnHandler() => SpawnHandler;

    public override async Task Initialize()
    {
        // The panels need a canvas, and a second one is not added if an earlier scene part has
        // made it.
        if (PanelManager.Instance == null)
            Scenes.Current.Add(PanelManager.CreateCanvas());
        hud = PanelManager.Create<GameUIPanel>();
        hud.PauseBtn.SetActive(false);

        // The prompts have the top of the screen to themselves.
        hud.FindBelow<UIStageInfo>(withInactive: true)?.SetActive(false);

        player = PreparePlayer();
        dungeonSpawnCurrent = RoomRoad.Build(DataManager.Base.Dungeon.GetDungeon(DungeonId), new DungeonSessionSave(BaseDatasave.NotSave));
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)player, false, -1);
        // The listeners are in place before the first room is prepared and started, so no event
        // raised on the way is missed.
        Listen(EventKey.StageStart, OnGameStart);
        Listen(EventKey.GameClear, _ => IsStageCleared = true);
        Listen(EventKey.TriggerPortal, OnPortalTriggered);
        Listen(EventKey.PlayerTeleported, () => player.SetActive(false));
        Listen(EventKey.StageFinish, _ => Run(Finish()));
        GameTut.SetUp(this, hud);

        // The -1 has no effect: PrepareLevel ignores its argument and goes by Stage.
        await PrepareLevel(room: -1);
        await StartBattle();
        SoundController.Instance?.SoundData?.PlayGameTheme();
    }

    public override Task PrepareLevel(int room)
    {
        // Finish returns at once while IsFinished is set, so a flag left over from the last room
        // would block the way out of this one.
        IsFinished = IsStageCleared = false;
        // The old room is cleared before the new one is built. The hero is kept for the next room,
        // hence not everything goes; Destroy passes true instead.
        GameObjectSpawner.Destroy(everything: false);
        SpawnHandler.ClearAll();
        LevelBuilder.Destroy();

        // Takes the first row and draws no lots, so a stage has the same room each time.
        DungeonRoomEntity row = dungeonSpawnCurrent.GetStage(Stage).RoomRandom[0];
        Map map = LevelBuilder.SetUp(string.Format(AddressableName.WorldMap, row.Map));
        LevelBuilder.SetUpBackGround(new GameModeData(GameMode.Tutorial).GetBackGround(dungeon: 0, map));
        Portal = LevelBuilder.SetUpPortal(isBuffPortal: false);
        SpawnHandler.SetUp(map.GroupNpcSpawn, row);
        Rooms.PlaceHero(player, map);

        SetStageReady(GameMode.Tutorial, 0, 0, EDungeonEvent.None);
        Get<LessonCues>().Enter(map.Layout);
        return Task.CompletedTask;
    }

    public override Task StartBattle()
    {
        Get<Feedback>().Play();
        return Task.CompletedTask;
    }

    public override async Task Finish()
    {
        // A second StageFinish for the same room must not advance Stage again.
        if (IsFinished)
            return;

        SoundController.Instance?.SoundData?.PlayWinSFX();
        await base.Finish();
        // With three stages, finishing the second makes Stage 2, and 2 < 3 loads the last room;
        // finishing that makes it 3 and leads to the campaign.
        Stage++;
        await (Stage < dungeonSpawnCurrent.Stages.Count ? GoToNextRoom() : GoToCampaign());
    }

    public override void Destroy()
    {
        GameTut.Clear();
        GameObjectSpawner.Destroy(everything: true);
        SoundController.Instance?.StopMusic();
        LevelBuilder.Destroy();
        SpawnHandler.Destroy();
        base.Destroy();
    }

    /// <summary>The stats are the battle's own copy, so the single jump cannot outlast it.</summary>
    private static Character PreparePlayer()
    {
        HeroGameplayDataModel model = HeroGameplayDataModel.Own();
        Character hero = GameObjectSpawner.Get<Character>(HeroTemplates.AddressOf(model.Hero), EPool.Permanent);
        HeroOutfitter.Prepare(hero, model);
        hero.SetBaseStat(StatKey.JumpCount, 1);
        return hero;
    }

    private void OnGameStart()
    {
        hud.SetUp(this, "");
        HealthBarHandler.Instance?.Get(player)?.SetActive(true);
        player.StartBehaviours();
        player.IsVulnerable = false;
        IsReady = true;
        RaiseStageStart();
    }

    private void OnPortalTriggered()
    {
        // Stays false until the StageStart of the next room sets it again.
        IsReady = false;
        Rooms.FollowIntoPortal(player, Portal);
        hud.Hide();
    }

    private async Task GoToNextRoom()
    {
        try
        {
            await Rooms.ChangeInTheDark(this, () => PrepareLevel(room: -1));
            await StartBattle();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Stage was already advanced by Finish and counts from 0, so a failure while loading
            // the second room (Stage 1) is logged as room 2.
            Logger.LogError($"room {Stage + 1} of the tutorial", error);
            GameTut.Clear();
            LevelStarter.Instance.GiveUp();
        }
    }

    private async Task GoToCampaign()
    {
        DatasaveManager saves = DataManager.Save;
        // Saved before the transition begins, so a campaign that fails to start does not undo the
        // finished tutorial.
        saves.General.IsGameTutFinished = true;
        saves.General.Save();
        saves.DungeonSession.Clear();

        TransitionController transition = TransitionController.Instance;
        // Not awaited: the campaign's start is timed by the wait below, not by the end of the
        // transition.
        Run(transition.Trigger());
        await Wait(SecondsBeforeCampaign);
        Run(transition.Release());
        saves.SaveData();
        await LevelStarter.Instance.StartLevel(GameMode.Normal, 0);
    }
}
