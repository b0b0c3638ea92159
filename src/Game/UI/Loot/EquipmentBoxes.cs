using Game.Data;

namespace Game.UI;

/// <summary>Opens the boxes that wait in the save: after the reward pop-up that showed them, and whenever the home screen starts.</summary>
public static class EquipmentBoxes
{
    private static WaitingBoxesSave Save => DataManager.Save.Get<WaitingBoxesSave>();

    public static int Count => Save.Boxes.Count;

    /// <summary>Opens them one after another. A call made while a box is open returns at once.</summary>
    public static async Task OpenAll()
    {
        WaitingBoxesSave save = Save;
        if (save.IsOpening || DataManager.Features.OpenBoxes is not { } open)
            return;

        save.IsOpening = true;
        try
        {
            // Unreadable boxes stay in the save: a later version of the game may have written them.
            int skipped = 0;
            while (skipped < save.Boxes.Count)
            {
                string text = save.Boxes[skipped];
                if (Read(text) is not { } box)
                {
                    Logger.WarnOnce($"[{save.Key}] \"{text}\" cannot be read and is skipped");
                    skipped++;
                    continue;
                }

                await open(box);
                save.Remove(text);
            }
        }
        finally
        {
            save.IsOpening = false;
        }
    }

    /// <summary>Null unless the text names a known box; an unknown rarity would otherwise open as a common box.</summary>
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
