using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The step of the menu tutorial in which the player opens a silver chest with a key.</summary>
internal static class ChestLesson
{
    private const int Step = 3;
    private const float Delay = 0.3f;

    public static bool IsDue => Tutorials is { CanShowTutorial: true, CurrentTutorial: ETutorial.Learn_OpenChestSilver, CurrentStep: Step };

    private static TutorialsSave Tutorials => DataManager.Save.Tutorial;

    /// <summary>Without a key there would be no button under the shade, so the step is passed.</summary>
    public static void Begin(Panel shop, UIShopGoodsPage goods)
    {
        if (!IsDue)
            return;
        if (goods.Chests.Get(EChest.Silver) is not { } card || !DataManager.Save.Resources.HasResource(card.Entity.KeyCost))
        {
            Tutorials.NextTutorial();
            return;
        }

        goods.ScrollTo(card);
        UITutorialPanel? hand = null;
        card.KeyButton.Clicked += Finish;
        shop.Delay(Delay, () => hand = IsDue ? PanelManager.Open<UITutorialPanel>(panel => panel.Show(card, right: false)) : null);

        // In the click that opens the chest, so that both are saved together.
        void Finish()
        {
            card.KeyButton.Clicked -= Finish;
            Messenger.Broadcast(EventKey.Action_TrackTutorial, "open_chest");
            hand?.Deactivate();
            Tutorials.NextTutorial();
        }
    }
}
