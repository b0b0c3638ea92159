using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>Plays one floor of the tower: a single room, with the wishlist's cards and under the floor's challenge.</summary>
public sealed class TowerGameController(TowerService tower, TowerDungeonTable table, TowerGrowthTable growth) : BaseGameplayController
{
    private readonly GameChallengeHandler challengeHandler = new();

    /// <summary>The challenge that is in force; null once the battle has ended.</summary>
    public ChallengeData? Challenge => challengeHandler.Data;

    private string FloorTitle => LocalizeText.GetLocalize(LocalizeKey.CommonKey._Title_Floor, Stage + 1);

    public override Task Initialize()
    {
        IGameChallenge[] challenges =
            [new NormalGameChallenge(this), new OneHealthGameChallenge(this), new TimeGameChallenge(this), new PersistentGameChallenge(this), new BossGameChallenge(this)];
        foreach (IGameChallenge challenge in challenges)
            challengeHandler.AddGameChallenge(challenge.Challenge, challenge);

        // The base class applies them to the hero, like the cards of a resumed run.
        foreach (EBuff card in tower.Wishlist)
            Session.BuffSession.Dungeon.Buff(card, stage: 0);
        return base.Initialize();
    }

    public override async Task PrepareLevel(int room)
    {
        ChallengeData challenge = tower.ChallengeOf(Stage);
        challengeHandler.SetData(challenge);
        challengeHandler.SetMode(challenge.Challenge);
        await base.PrepareLevel(room);
    }

    public override Task Finish()
    {
        challengeHandler.ExitCurrentMode();
        return base.Finish();
    }

    public override void ClearSession()
    {
        base.ClearSession();
        challengeHandler.ExitCurrentMode();
    }

    /// <summary>The battle's dungeon has a single stage, while <c>Stage</c> stays the index of the floor.</summary>
    protected override void LoadMap()
    {
        int floor = Session.CurrentStage < tower.FloorCount ? Session.CurrentStage : 0;
        DungeonEntity battle = new(Session.CurrentDungeon);
        battle.AddStage(table.Floors.GetStage(floor), table.Floors.GetBuffStage(floor));
        Session.MemoryMap = null;
        SetGameplayData(new GameplayData(battle, Session, new DungeonSave(BaseDatasave.NotSave) { CurrentDungeon = battle.Dungeon, BestStage = floor }));
        Stage = floor;
    }

    protected override SceneObject CreateBackGround(Map map) => TowerWorld.CreateBackdrop(map, Challenge!.Challenge);

    protected override DungeonStatMulEntity? GetEnemyGrowth()
    {
        DungeonStatMulEntity mode = base.GetEnemyGrowth() ?? new DungeonStatMulEntity();
        return growth.Get(Stage + 1)?.Times(mode) ?? mode;
    }

    protected override Task OnStartBattle() => AnnounceStage();

    /// <summary>A floor with a rule shows that rule's banner instead.</summary>
    protected override void ShowStageBanner()
    {
        if (Challenge?.Challenge == EChallenge.Normal)
            StageStartPanel.Announce(FloorTitle);
    }

    protected override void OnGameStart()
    {
        base.OnGameStart();

        // Called after the battle display has been set up, so that the banner is drawn in front of it.
        Run(challengeHandler.StartBattle());
    }

    protected override void SetupTitleStage() => GameUIPanel.Instance?.SetUp(this, FloorTitle);

    protected override void OnUpdate(float delta) => challengeHandler.OnUpdate();

    protected override void OnCollectRewardEndStage()
    {
        foreach (LootParams reward in tower.RewardsOf(Stage))
        {
            AddStageLoot(reward);
            BattleAnalytics.TrackEarned(reward, BattleSession.Mode, Stage + 1);
        }
    }

    protected override Task OnGameEnded()
    {
        Player.IsVulnerable = false;
        challengeHandler.ExitCurrentMode();
        return base.OnGameEnded();
    }

    /// <summary>Loot, the new floor and the cleared run are saved in one write, before the panel opens.</summary>
    protected override void EndGame(EBattleResult result)
    {
        int floor = Session.CurrentStage;
        BattleOutcome outcome = BattleSettlement.Settle(this, result);
        if (result == EBattleResult.Win)
            tower.Pass(floor);

        Host.Current.Get<ShortTermMemoryService>().Remember(new MenuViewActionMemory("Panel/UITowerPanel"));
        Messenger.Broadcast(EventKey.Action_ClearDungeon);
        PanelManager.Create<UITowerEndGamePanel>().Show(outcome);
    }

    /// <summary>Covers the ends that are neither a victory, a defeat nor quitting, such as a battle that could not be built.</summary>
    protected override void OnDisabled()
    {
        challengeHandler.ExitCurrentMode();
        base.OnDisabled();
    }
}
