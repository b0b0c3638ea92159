using Game.Data;

namespace Game.UI;

/// <summary>
/// Keeps the boxes in which the player chooses an item until he has chosen, and opens them one after another: once the
/// pop-up that showed them is closed, or at the next start.
/// </summary>
public static class EquipmentBoxes
{
    private static WaitingBoxesSave Save => DataManager.Save.Get<WaitingBoxesSave>();

    public static int Count => Save.Boxes.Count;

    public static void Add(EquipmentBoxData box)
    {
        for (int i = 0; i < box.Value; i++)
            Save.Boxes.Add($"{ELootType.EquipmentBox};{box.Rarity};{box.BoxType};1");

        Save.Save();
    }

    /// <summary>Completes when none is left. Nobody opens a second one while one is open.</summary>
    public static async Task OpenAll()
    {
        WaitingBoxesSave save = Save;
        if (save.IsOpening || DataManager.Features.OpenBoxes is not { } open)
            return;

        save.IsOpening = true;
        try
        {
            while (save.Boxes.Count > 0)
            {
                string box = save.Boxes[0];
                if (new LootParams(box).Data is EquipmentBoxData data)
                    await open(data);

                save.Boxes.Remove(box);
                save.Save();
            }
        }
        finally
        {
            save.IsOpening = false;
        }
    }
}
