using Game.Data;

namespace Game.UI;

/// <summary>Opens the boxes stored in the save, after each reward pop-up and when the home screen starts.</summary>
public static class EquipmentBoxes
{
    private static WaitingBoxesSave Save => DataManager.Save.Get<WaitingBoxesSave>();

    public static int Count => Save.Boxes.Count;

    /// <summary>Opens all boxes one by one. Returns at once while a box is already open.</summary>
    public static async Task OpenAll()
    {
        WaitingBoxesSave save = Save;
        if (save.IsOpening || DataManager.Features.OpenBoxes is not { } open)
            return;

        save.IsOpening = true;
        try
        {
            // Boxes that cannot be read or have no table row are skipped, since a later version of the game may have saved them.
            int skipped = 0;
            while (skipped < save.Boxes.Count)
            {
                string text = save.Boxes[skipped];
                if (Read(text) is { } box && await open(box))
                    continue;

                Logger.LogWarningOnce($"[{save.Key}] \"{text}\" was not opened and stays in the save");
                skipped++;
            }
        }
        finally
        {
            save.IsOpening = false;
        }
    }

    /// <summary>
    /// Returns null unless the text names a known box. Without this check, an unknown rarity would open as a common
    /// box.
    /// </summary>
    private static EquipmentBoxData? Read(string text)
    {
        try
        {
            return new LootParams(text).Data is EquipmentBoxData box && box.GetParams() == text ? box : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
