using Game.Core;
using Game.Data;

namespace Game.Battle;

public abstract partial class BaseGameplayController
{
    private const float SecondsBeforeStart = 0.5f;
    private const float SecondsAfterBanner = 0.2f;

    private readonly List<LootParams> stageLoot = [];

    private GameUIPanel? hud;
    private bool playThemeNext = true;

    /// <summary>Whether the portal that the hero entered grants cards; null until then.</summary>
    private bool? passedPortal;

    /// <summary>The room of the current stage.</summary>
    public DungeonRoomEntity? RoomEntity { get; private set; }

    public Portal? Portal { get; private set; }

    public ERoomType CurrentRoomType { get; private set; }

    /// <summary>Whether the current room is built and the hero is placed.</summary>
    public bool IsDonePrepareLevel { get; private set; }

    /// <summary>The number of card choices that the player still gets for the current stage.</summary>
    protected int BuffPickCount { get; set; }

    /// <summary>The lifetime of the current stage. It is destroyed when the stage ends, which cancels the stage's tasks.</summary>
    protected SceneObject StageOwner { get; private set; } = new();

    /// <summary>Adds to the current stage's rewards. They are saved together with the number of the next stage.</summary>
    public void AddStageLoot(LootParams loot) => stageLoot.Add(loot);

    /// <summary>Replaces the previous room with the current stage's, or with the room of the given id.</summary>
    public override Task PrepareLevel(int room)
    {
        Logger.Log($"PREPARE LEVEL: {Dungeon} => {Stage}");
        ResetStage();

        RoomEntity = FindRoom(room);
        Logger.Log($"=> {RoomEntity.Map} {RoomEntity.RoomId}");
        Map map = BuildRoom(RoomEntity);
        CurrentRoomType = map.RoomType;

        SpawnHandler.SetDungeonStatMul(GetEnemyGrowth());
        SpawnHandler.SetUp(map.GroupNpcSpawn, RoomEntity);
        Rooms.PlaceHero(Player, map);
        PlaceDrone();

        SetStageReady(GameModeData.GameMode, Dungeon, Stage, EventType);
        Messenger.Broadcast(EventKey.EnterRoom, CurrentRoomType);
        SaveStage();
        SaveBestStage();
        IsDonePrepareLevel = true;
        return Task.CompletedTask;
    }

    public override async Task StartBattle()
    {
        await StageOwner.Wait(SecondsBeforeStart);
        await OnStartBattle();
        Player.IsVulnerable = !IsStageCleared;
        HealthBarHandler.Instance?.Get(Player)?.SetActive(true);
    }

    /// <summary>Grants the rewards of a completed stage, then starts the next stage or ends the run.</summary>
    public override async Task Finish()
    {
        if (IsFinished)
            return;

        SoundController.Instance?.SoundData?.PlayWinSFX(endsRun: Stage + 1 >= StageList.Stages.Count);
        await base.Finish();
        StageOwner.Destroy();

        // No await is allowed between here and the save: a resumed run would get the stage's rewards again.
        CollectStage();
        Stage++;
        if (Stage >= StageList.Stages.Count)
        {
            await Win();
            return;
        }

        SaveStage();
        TrackEndGame(EStageEnd.Won);
        await GoToNextRoom();
    }

    /// <summary>Runs before each stage, for example to show a banner.</summary>
    protected abstract Task OnStartBattle();

    /// <summary>Shows the stage's banner, in rooms with an ordinary fight.</summary>
    protected async Task AnnounceStage()
    {
        if (CurrentRoomType != ERoomType.Normal)
            return;

        ShowStageBanner();
        Messenger.Broadcast(EventKey.GameStart, Dungeon, Stage);
        await StageOwner.Wait(SecondsAfterBanner);
    }

    protected virtual void ShowStageBanner() => StageStartPanel.Announce(Stage + 1, StageList.Stages.Count);

    protected virtual SceneObject CreateBackGround(Map map) => GameModeData.GetBackGround(Dungeon, map);

    /// <summary>The factors on the growth of the current stage's enemies; null for 1.</summary>
    protected virtual DungeonStatMulEntity? GetEnemyGrowth() => DataManager.Base.DungeonStatMul.Get(Session.Mode)?.Get(Dungeon);

    /// <summary>Adds the mode's rewards for the current stage with <see cref="AddStageLoot"/>.</summary>
    protected virtual void OnCollectRewardEndStage()
    {
    }

    /// <summary>Called when the start feedback has ended.</summary>
    protected virtual void OnGameStart()
    {
        Player.StartBehaviours();
        drone?.StartBehaviours();
        IsReady = true;
        RaiseStageStart();
        PlayRoomMusic();
        SetupTitleStage();

        // The game was closed when the hero had died: the player decides about the revive now.
        if (Session.IsFallen)
            Player.Dead();
    }

    protected virtual void SetupTitleStage() =>
        hud?.SetUp(this, LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_Stage, $"{Session.CurrentStage + 1}/{StageList.Stages.Count}"));

    /// <summary>Called when the hero has gone through the portal: the player picks the stage's cards, then the stage ends.</summary>
    protected virtual async Task OnStageFinish(bool isBuffPortal)
    {
        while (isBuffPortal && BuffPickCount > 0)
        {
            await StageOwner.UntilCardsAreGone();
            Messenger.Broadcast(EventKey.SelectBuff);
            await StageOwner.ChooseCard(EPickBuffType.Normal);
            BuffPickCount--;
        }

        // Nothing is awaited after the last pick, so its card and the stage are saved in one write.
        await Finish();
    }

    /// <summary>Plays one stage from its banner to its end. A defeat cancels it.</summary>
    private async Task PlayStage()
    {
        SceneObject stage = StageOwner;
        StartFeedback.Play();
        await StartBattle();

        await stage.Until(() => IsStageCleared && !Player.IsDead);
        if (fallenBossPlace is { } place)
            await RewardBossKill(stage, place);

        await stage.Until(() => passedPortal != null);
        await OnStageFinish(passedPortal == true);
    }

    private async Task GoToNextRoom()
    {
        try
        {
            if (CurrentRoomType == ERoomType.Angel)
                playThemeNext = true;
            else if (MapFiles.Get(StageList.GetStage(Stage).RoomRandom[0].Map).RoomType == ERoomType.Angel)
                SoundController.Instance?.StopMusic();

            await Rooms.ChangeInTheDark(this, () => PrepareLevel(room: -1));
            Run(PlayStage());
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogError($"stage {Stage + 1} of dungeon {Dungeon + 1}", error);
            StopBattle();
            LevelStarter.Instance.GiveUp();
        }
    }

    private void ResetStage()
    {
        IsDonePrepareLevel = IsFinished = IsStageCleared = false;
        TimeStartGame = UtcClock.Now;
        BuffPickCount = StageList.GetBuffStage(Stage);
        BattleSession = new BattleSession { Dungeon = Dungeon, Stage = Stage, Mode = BattleSession.NameOf(GameModeData.GameMode, EventType) };
        (passedPortal, fallenBossPlace, bossesInStage) = (null, null, 0);
        stageLoot.Clear();

        SlowMotion.Reset();
        StageOwner.Destroy();
        StageOwner = Object.Add(new SceneObject("Stage"));
        SpawnHandler.ClearAll();
        GameObjectSpawner.Destroy(everything: false);
        LevelBuilder.Destroy();
    }

    private DungeonRoomEntity FindRoom(int room)
    {
        DungeonStageEntity stage = StageList.GetStage(Stage);
        return room == -1 ? stage.RoomRandom[0] : DataManager.Base.Room.Require(room).ForLevel(stage.LevelEnemyStage);
    }

    private Map BuildRoom(DungeonRoomEntity room)
    {
        Map map = LevelBuilder.SetUp(string.Format(AddressableName.WorldMap, room.Map));
        if (map.RoomType == ERoomType.Angel && GameModeData.MapAngelGlobalRef is { } angelMap)
        {
            LevelBuilder.Destroy();
            map = LevelBuilder.SetUp(angelMap);
        }

        LevelBuilder.SetUpBackGround(CreateBackGround(map));
        Portal = LevelBuilder.SetUpPortal(isBuffPortal: BuffPickCount > 0);
        return map;
    }

    private void CollectStage()
    {
        OnCollectRewardEndStage();
        stageLoot.ForEach(Session.AddLoot);
        Session.CloseStage();
        stageLoot.Clear();
        Session.TotalBossDefeated += bossesInStage;
        bossesInStage = 0;
    }

    private void SaveStage()
    {
        Session.SetHp(Player.HealPercent);
        Session.BuffSession.Dungeon.JoinStage(Stage);
        Session.JoinStage(Stage);
    }

    private void SaveBestStage()
    {
        if (dungeonSave == null || dungeonSave.CurrentDungeon != Dungeon || dungeonSave.BestStage >= Stage)
            return;

        dungeonSave.BestStage = Stage;
        dungeonSave.Save();
        Session.IsBestStage = true;
        Session.Save();
    }

    private void PlayRoomMusic()
    {
        SoundData? music = SoundController.Instance?.SoundData;
        if (CurrentRoomType == ERoomType.Angel)
            music?.PlayFountainTheme();
        else if (CurrentRoomType != ERoomType.Boss && playThemeNext)
        {
            playThemeNext = false;
            music?.PlayGameTheme(GameModeData.WorldOf(Dungeon));
        }
    }

    private void OnGameClear(bool isInstant)
    {
        if (IsStageCleared || IsFinished)
            return;

        IsStageCleared = true;
        GameObjectSpawner.ClearPool(EPool.Projectile, useEffect: true);
        Player.IsVulnerable = false;
        if (fallenBossPlace != null)
            Messenger.Broadcast(EventKey.BossChestSpawned);
    }

    private void OnPortalTriggered()
    {
        Rooms.FollowIntoPortal(Player, Portal);
        hud?.Hide();
    }

    private void OnPlayerTeleported()
    {
        Player.SetActive(false);
        drone?.SetActive(false);
    }

    private void OnCastBuff(EBuff buff) => BattleSession.SkillId.Add(buff.ToString());
}
