using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>
/// A resource dungeon. All levels of an event play the same stages; the level's row sets the enemies' strength, a reward
/// for entering and one for each stage.
/// </summary>
public sealed class DungeonEventGameController : BaseGameplayController
{
    /// <summary>The row of the event and level that are played.</summary>
    public DungeonEventConfigEntity Config => field ??= DataManager.Base.DungeonEventConfig.Require(EventType)[Session.CurrentDungeon];

    protected override EDungeonEvent EventType => ((DungeonEventSessionSave)Session).Type;

    public override async Task Initialize()
    {
        await base.Initialize();

        // A resumed run has it already.
        if (Session.LootData.Count > 0)
            return;

        Session.AddLoot(LootParams.Of(Config.StartReward));
        Session.Save();
    }

    protected override void LoadMap() => SetGameplayData(new GameplayData(
        DataManager.Base.DungeonEventTables[EventType].GetDungeon(0), Session, DataManager.Save.Get<DungeonEventSaves>().Saves[EventType]));

    protected override Task OnStartBattle() => AnnounceStage();

    protected override void OnCollectRewardEndStage() => AddStageLoot(LootParams.Of(Config.IncreaseReward));

    protected override void EndGame(EBattleResult result)
    {
        UserSave user = DataManager.Save.User;
        if (result == EBattleResult.Lose && !user.IsFirstDie)
        {
            user.IsFirstDie = true;
            user.Save();
        }

        BattleOutcome outcome = BattleSettlement.Settle(this, result);
        Host.Current.Get<ShortTermMemoryService>().Remember(new MenuViewActionMemory("Panel/UIDungeonEventPanel"));
        Messenger.Broadcast(EventType switch
        {
            EDungeonEvent.Gold => EventKey.Action_ClearDungeonGold,
            EDungeonEvent.Scroll => EventKey.Action_ClearDungeonScroll,
            _ => EventKey.Action_ClearDungeonStone,
        });
        PanelManager.Create<UIDungeonEventEndGamePanel>().Show(outcome);
    }
}
