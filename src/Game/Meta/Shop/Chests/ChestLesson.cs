using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The step of the menu tutorial in which the player opens a silver chest with a key.</summary>
internal static class ChestLesson
{
    private const int Step = 3;

    public static bool IsDue => Tutorials.IsAt(ETutorial.Learn_OpenChestSilver, Step);

    private static TutorialsSave Tutorials => DataManager.Save.Tutorial;

    /// <summary>Skipped without a key, because the button that the step highlights would not be there.</summary>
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
        new HandStep(ETutorial.Learn_OpenChestSilver, Step)
        {
            Button = () => card.ButtonKey,
            Lifted = () => card,
            TrackAs = "open_chest",
            Finish = Tutorials.NextTutorial,
        }.Begin(shop);
    }
}
