using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>Takes the piece of an equipment box of which the player owns most, so that they merge into one rare item.</summary>
public static class BoxChoice
{
    /// <returns>The button of the piece; null until the box can be claimed.</returns>
    public static Button? In(UIRewardEquipmentBoxPanel box) => !box.CanClaim ? null
        : box.FindAllBelow<UIEquipmentBoxSlotItem>().MaxBy(static piece => ValueOf(piece.Data))?.FindNamed("ButtonClaim") as Button;

    /// <summary>Counted in common items, of which three merge into one of the next rarity.</summary>
    private static double ValueOf(EquipmentData piece) =>
        DataManager.Save.Inventory.Saves.Where(item => item.Id == piece.IdString).Sum(static item => Math.Pow(3, (int)item.Rarity));
}
