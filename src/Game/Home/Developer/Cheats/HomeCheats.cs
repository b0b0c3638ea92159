/*
 * Registers the general cheats in the shared Cheats list, from which the cheat menus build their
 * buttons. Most entries only open a panel; the others act directly on the saves through the
 * private methods here. AddTo must run before a menu is initialised, because the menu reads the
 * list at that point.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>The cheats that belong to no single feature.</summary>
internal sealed class HomeCheats(DatasaveManager saves, LevelStarter levels)
{
    private const int Experience = 200;

    public void AddTo(Cheats cheats)
    {
        cheats.Add(10, "Upadte CSV", static () => PanelManager.Open<UICheatUpdateCSV>());
        cheats.Add(20, "Set Try Hero", static () => PanelManager.Open<UICheatSetTryHero>());
        cheats.Add(30, "Cheat Resource", static () => PanelManager.Open<UICheatResource>());
        cheats.Add(40, "Set Language", static () => PanelManager.Open<UICheatSetLanguage>());
        // The list stays open, so that repeated clicks can add 200 each time; the other entries
        // close it before they run.
        cheats.Add(50, $"Cheat Exp({Experience})", static () => Rewards.Grant(LootParams.Of(EResource.Exp, Experience)), keepsListOpen: true);
        cheats.Add(60, "Unlock Hero", static () => PanelManager.Open<UICheatUnlockHero>());
        cheats.Add(70, "Reset Try Hero", ResetTryHero);
        cheats.Add(80, "Clear Data", AskToClearData);
        cheats.Add(90, "Unlock Dungeon", UnlockDungeon);
        cheats.Add(100, "Next Day", saves.NextDay);
        cheats.Add(110, "Cheat Reward(DEV)", static () => PanelManager.Open<UICheatRewardDev>());
    }

    /// <summary>
    /// Saves at once, so that the reset also holds after a restart.
    /// </summary>
    private void ResetTryHero()
    {
        saves.TryHero.IsTried = false;
        saves.TryHero.Save();
        PanelManager.ShowNotice("Clear Try Hero", noticeType: ENotice.OnlyYes);
    }

    private void AskToClearData()
    {
        UINoticePanel question = PanelManager.ShowNotice("Clear Data");
        // The default answer is no, because confirming wipes the saves.
        question.SetDefaultAnswer(isYes: false);
        // Nothing is cleared until the player confirms. The session ends first, then the saves are
        // cleared, and only then does the first scene load, so that it starts from the cleared
        // data.
        question.SetConfirmCallback(() =>
        {
            // A battle that went on behind the loading screen would write into the new saves.
            GameController.Instance?.ClearSession();
            saves.ClearData();
            levels.LoadScene(SceneKey.FIRST);
        });
    }

    private void UnlockDungeon()
    {
        saves.Dungeon.ClearNextDungeon();
        // The save has already changed here; the main menu is told only if it exists.
        PanelManager.Instance?.GetPanel<UIMainMenuPanel>()?.TestNewDungeon();
    }
}
