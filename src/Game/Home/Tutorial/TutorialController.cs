using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Home;

/// <summary>
/// Runs the steps of the lessons that belong to the home screen; the shop, the loadout and the item panel run their own. A
/// step whose control does not work yet waits and holds nothing.
/// </summary>
public sealed class TutorialController(TutorialsSave tutorials, TutorialSwitch tutorialSwitch, LevelStarter levels, LoadoutService loadout) : Service
{
    /// <summary>The present or the hand of the step that was begun last.</summary>
    private Panel? stepPanel;

    /// <summary>A lesson is on the screen or has its turn next: offers and pop-ups stay away.</summary>
    public bool m_BlockIsInTutorial => tutorialSwitch.IsOn && (m_LockTutorialStep || PanelManager.Instance?.Top is UITutorialPanel || IsStepDue);

    /// <summary>Also true on the screens of other features while one of them has the next step.</summary>
    public bool IsLessonRunning => m_BlockIsInTutorial || (tutorialSwitch.IsOn && IsStepElsewhere && PanelManager.Instance?.Top is not UIMainMenuPanel);

    /// <summary>A step waits for the player. It lasts as long as the step's panel, so nothing that fails can leave it set.</summary>
    private bool m_LockTutorialStep => stepPanel is { IsGone: false };

    private bool IsStepDue => tutorials.IsOpen && (tutorials.CurrentTutorial, tutorials.CurrentStep) switch
    {
        (ETutorial.Learn_OpenChestSilver, 1) => true,
        (ETutorial.Learn_OpenChestSilver, 2) => ShopButton != null,
        (ETutorial.Learn_Equip, 1) => LoadoutButton != null && loadout.Inventory.AllEquippableItem.Any(loadout.LosesNothingBy),
        // The present is told to be used at once, which needs the loadout.
        (ETutorial.Learn_Equip, 0) or (ETutorial.Learn_Upgrade, 0) => LoadoutButton != null,
        _ => false,
    };

    private bool IsStepElsewhere => tutorials.IsOpen && (tutorials.CurrentTutorial, tutorials.CurrentStep)
        is (ETutorial.Learn_OpenChestSilver, 3) or (ETutorial.Learn_Equip, 2 or 3) or (ETutorial.Learn_Upgrade, 1);

    private static Button? ShopButton => Working(IHomeScreen.Current?.GetShopButton());

    private static Button? LoadoutButton => Working(IHomeScreen.Current?.GetLoadoutButton());

    /// <summary>Begins the step that is due, as soon as its screen is free.</summary>
    /// <returns>Whether the lessons hold the home screen.</returns>
    public bool TutorialRunning()
    {
        if (!m_BlockIsInTutorial)
            return false;

        if (!m_LockTutorialStep && !levels.IsBusy && PanelManager.Instance?.Top is { IsOpen: true, TouchMode: TouchMode.Open } top)
        {
            stepPanel = top is UIMainMenuPanel
                ? TrackTutorialGetRewardFirstBattlePlay() ?? TrackTutorialOpenSilverChest() ?? TrackTutorialEquipKunai() ?? TrackTutorialUpgradeKunai(top)
                : TrackTutorialUpgradeKunai(top);
        }

        return true;
    }

    /// <summary>The button that a home control is or holds; null while pressing it would open nothing.</summary>
    private static Button? Working(Widget? control) => control is null or UIButtonFeature { State: not (FeatureState.Free or FeatureState.Unlocked) }
        ? null
        : control as Button ?? control.FindBelow<Button>();

    private Panel? TrackTutorialGetRewardFirstBattlePlay() => tutorials.IsAt(ETutorial.Learn_OpenChestSilver, step: 1)
        ? GivePresent("claim_reward_firstbattleplay", "Notice/Tutorial_RewardAfterFirstBattle", LootParams.Of(EResource.SilverKey, 1))
        : null;

    private Panel? TrackTutorialOpenSilverChest() =>
        new HandStep(ETutorial.Learn_OpenChestSilver, step: 2) { Button = static () => ShopButton, TrackAs = "open_shop", Finish = tutorials.NextStep }.BeginNow();

    private Panel? TrackTutorialEquipKunai() => tutorials.IsAt(ETutorial.Learn_Equip, step: 0)
        ? GivePresent(
            "claim_reward_after_done_tut_openchest",
            "Notice/Tutorial_RewardAfterFinishTut_OpenChest",
            LootParams.Of(EResource.Gold, 5000),
            LootParams.Of(EResource.MainWpFragment, 12))
        : new HandStep(ETutorial.Learn_Equip, step: 1) { Button = static () => LoadoutButton, TrackAs = "open_loadout", Finish = tutorials.NextStep }.BeginNow();

    /// <summary>From the home screen it opens the loadout first, and points in a later pass.</summary>
    private Panel? TrackTutorialUpgradeKunai(Panel top)
    {
        if (top is UIMainMenuPanel && tutorials.IsAt(ETutorial.Learn_Upgrade, step: 0))
            LoadoutButton?.Click();

        return top is UIInventoryPanel inventory
            ? new HandStep(ETutorial.Learn_Upgrade, step: 0) { Button = () => inventory.GetKunaiEquipped().Slot, Finish = tutorials.NextStep }.BeginNow()
            : null;
    }

    /// <summary>Present and step change in one write, so leaving the game neither repeats nor loses it.</summary>
    private UIRewardPanel GivePresent(string trackAs, string title, params LootParams[] present)
    {
        tutorials.NextStep();
        UIRewardPanel panel = PanelManager.ShowRewards(present);
        panel.SetTitle(LocalizeText.GetLocalize(title));
        Messenger.Broadcast(EventKey.Action_TrackTutorial, trackAs);
        return panel;
    }
}
