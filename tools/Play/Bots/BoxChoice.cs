using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>Takes the piece of an equipment box that brings the next merge nearest.</summary>
public static class BoxChoice
{
    /// <returns>The button of the piece; null until the box can be claimed.</returns>
    public static Button? In(UIRewardEquipmentBoxPanel box) => !box.CanClaim ? null
        : box.FindAllBelow<UIEquipmentBoxSlotItem>().MaxBy(static piece => ValueOf(piece.Data))?.FindNamed("ButtonClaim") as Button;

    private static int ValueOf(EquipmentData piece)
    {
        List<EquipmentSave> owned = DataManager.Save.Inventory.Saves.FindAll(item => item.Id == piece.IdString);
        return 10 * owned.Count(item => item.Rarity == piece.Rarity) + owned.Count(static item => item.IsEquipped);
    }
}
