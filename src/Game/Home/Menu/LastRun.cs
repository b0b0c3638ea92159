using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Offers to resume an interrupted run, at every arrival until the player declines.</summary>
internal sealed class LastRun(DatasaveManager saves, LevelStarter levels)
{
    /// <summary>Asks about each interrupted run until the player resumes one. Returns whether one was resumed.</summary>
    public async Task<bool> Offer(Owner home, Panel menu)
    {
        DungeonEventSessionSave raid = saves.Get<DungeonEventSessionSave>();
        DungeonSessionSave campaign = saves.DungeonSession;

        // The tutorial battle always starts again from its first room.
        if (campaign is { IsPlaying: true, Mode: GameMode.Tutorial })
        {
            EndTrial();
            saves.ClearSession();
            return false;
        }

        return await Ask(home, menu, raid, GameMode.DungeonEvent, raid.Type)
            || await Ask(home, menu, campaign, GameMode.Normal, EDungeonEvent.None);
    }

    private async Task<bool> Ask(Owner home, Panel menu, DungeonSessionSave run, GameMode mode, EDungeonEvent type)
    {
        if (run is not { IsPlaying: true, IsPlayable: true } || !levels.CanStart(mode))
            return false;

        // The hero had died: the battle offers the revive again, or shows the result.
        if (run.IsFallen)
        {
            await BackToLastGame(menu, run, mode, type);
            return true;
        }

        bool isAccepted = false;
        UINoticePanel question = PanelManager.ShowNotice(LocalizeKey.CommonKey._Back_To_Game_Last_Save, translate: true);
        question.SetBackgroundClosable(false);
        question.SetDefaultAnswer(isYes: true);
        question.SetConfirmCallback(() => isAccepted = true);
        question.SetCancelCallback(() => CancelBackToGame(run));
        await home.Until(() => question.IsGone);

        if (isAccepted)
            await BackToLastGame(menu, run, mode, type);
        return isAccepted;
    }

    private async Task BackToLastGame(Panel menu, DungeonSessionSave run, GameMode mode, EDungeonEvent type)
    {
        await menu.HideByTransitions();
        await levels.StartLevel(mode, run.CurrentDungeon, type);
    }

    private void CancelBackToGame(DungeonSessionSave run)
    {
        EndTrial();
        run.Clear();
    }

    private static void EndTrial() => DataManager.Features.EndTrial?.Invoke();
}
