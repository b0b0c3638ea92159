using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Modes;

/// <summary>The campaign: the stages of a world in a row, each paying the rewards of its row.</summary>
public sealed class BattleGameController : BaseGameplayController
{
    private const float SecondsAfterBanner = 0.2f;

    protected override void LoadMap() =>
        SetGameplayData(new GameplayData(DataManager.Base.Dungeon.GetDungeon(Session.CurrentDungeon), Session, DataManager.Save.Dungeon));

    protected override async Task OnStartBattle()
    {
        if (CurrentRoomType != ERoomType.Normal)
            return;

        StageStartPanel.Announce(Stage + 1, StageList.Stages.Count);
        Messenger.Broadcast(EventKey.GameStart, Dungeon, Stage);
        await StageOwner.Wait(SecondsAfterBanner);
    }

    protected override void OnCollectRewardEndStage()
    {
        foreach (LootParams reward in StageList.GetStage(Stage).RewardStage ?? [])
        {
            AddStageLoot(reward);
            BattleAnalytics.TrackEarned(reward, BattleSession.Mode, Stage + 1);
        }
    }

    protected override void EndGame(EBattleResult result)
    {
        BattleOutcome outcome = BattleSettlement.Settle(this, result);
        if (outcome.IsDungeonWon)
            Messenger.Broadcast(EventKey.Action_ClearNewDungeon, outcome.Dungeon + 1);
        Messenger.Broadcast(EventKey.Action_ClearDungeon);
        PanelManager.Create<UIBattleEndGamePanel>().Show(outcome);
    }
}
