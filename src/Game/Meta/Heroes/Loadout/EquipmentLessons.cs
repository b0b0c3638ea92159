using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The steps of the menu tutorial that happen in the loadout and on an item's panel.</summary>
internal static class EquipmentLessons
{
    /// <summary>Seconds from the opening of a screen to its lesson.</summary>
    public const float Delay = 0.3f;

    private const int EnhanceClicks = 3;

    private static TutorialsSave Tutorials => DataManager.Save.Tutorial;

    public static void PointAtBag(UIInventorySlot? firstSlot)
    {
        if (firstSlot != null && IsAt(ETutorial.Learn_Equip, step: 2))
            PointAt(firstSlot, clicks: 1, trackAs: null, Tutorials.NextStep);
    }

    public static void PointAtItem(Button equip, Button enhance)
    {
        if (IsAt(ETutorial.Learn_Equip, step: 3))
            PointAt(equip, clicks: 1, "equip_equipment", Tutorials.NextTutorial);
        else if (IsAt(ETutorial.Learn_Upgrade, step: 1))
            PointAt(enhance, EnhanceClicks, "enhance_equipment", FinishAll);
    }

    private static bool IsAt(ETutorial lesson, int step) => Tutorials.CanShowTutorial && Tutorials.CurrentTutorial == lesson && Tutorials.CurrentStep == step;

    private static void FinishAll()
    {
        Tutorials.NextTutorial();
        PanelManager.ShowRewards(LootParams.Of(EResource.GoldenKey, 1)).SetTitle(LocalizeText.GetLocalize("Notice/Tutorial_YouFinishedAll"));
    }

    /// <summary>Lets only the button be pressed, until it was clicked so often. A button that is or becomes hidden never holds the player.</summary>
    private static void PointAt(Button button, int clicks, string? trackAs, Action finish)
    {
        if (!button.IsSeen || PanelManager.Instance?.Top != button.FindAbove<Panel>())
            return;

        UITutorialPanel hand = PanelManager.Open<UITutorialPanel>(panel => panel.Show(button, right: false));
        button.Clicked += Count;
        hand.Run(EndWhenHidden());

        void Count()
        {
            if (trackAs != null)
                Messenger.Broadcast(EventKey.Action_TrackTutorial, trackAs);
            if (--clicks == 0)
                End();
        }

        async Task EndWhenHidden()
        {
            await hand.Until(() => !button.IsAlive || !button.IsActiveInScene);
            End();
        }

        void End()
        {
            button.Clicked -= Count;
            hand.Deactivate();
            finish();
        }
    }
}
