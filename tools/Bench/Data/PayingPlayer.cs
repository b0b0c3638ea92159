using System.Diagnostics;
using Engine;
using Game.App;
using Game.Data;

namespace Bench.Data;

/// <summary>Pays and gets something for it in every frame, until the process is killed. After each start, nothing may be missing or doubled.</summary>
internal static class PayingPlayer
{
    private const int Price = 10;

    /// <summary>In milliseconds. A new player's sections are first written, all together, after about 250.</summary>
    private const int LongestPlay = 500;

    public static void Play(string folder)
    {
        using Host host = new(new HostOptions { Folder = folder });
        DatasaveManager saves = DataProcess.AddSaves(host);
        Startup.AddSaves(host, saves);

        Console.WriteLine(Describe(saves));
        for (int i = 0; i < 100_000; i++)
        {
            saves.Resources.IncreaseResource(EResource.Gold, -Price);
            saves.Resources.IncreaseResource(EResource.Gem, 1);
            saves.Inventory.AddEquipment("Kunai", ERarity.Common, 0);
            saves.User.AddExp(1);
            if (saves.Inventory.Saves.Count > 50)
                saves.Inventory.RemoveItem(saves.Inventory.Saves[1].IdSave);
            host.Frame();
        }
    }

    /// <summary>
    /// Kills such a process again and again. Gives the number of starts that found everything in order, and of purchases that
    /// were found.
    /// </summary>
    public static (int Good, int Bought) Survive(string folder, int kills, int seed)
    {
        Random moment = new(seed);
        int good = 0, bought = 0;
        for (int i = 0; i < kills; i++)
        {
            using Process process = DataProcess.Start("play", folder);
            string? found = process.StandardOutput.ReadLine();
            if (found?.Split(' ') is ["found", var count])
                (good, bought) = (good + 1, int.Parse(count));
            else
                Console.WriteLine($"start {i + 1} of lane {seed}: {found ?? "ended by itself"}");
            Thread.Sleep(moment.Next(LongestPlay));
            process.Kill();
            process.WaitForExit();
        }

        return (good, bought);
    }

    private static string Describe(DatasaveManager saves)
    {
        double bought = saves.Resources.GetResource(EResource.Gem);
        bool isInOrder = saves.Resources.GetResource(EResource.Gold) == -Price * bought
            && saves.User.Experience == bought
            && saves.Inventory.LastIdSave == bought
            && saves.Inventory.Saves.DistinctBy(item => item.IdSave).Count() == Math.Min(50, bought + 1)
            && saves.Lost.Count == 0;
        return isInOrder ? $"found {bought}" : $"{bought} bought, {saves.Resources.GetResource(EResource.Gold)} gold, {saves.Inventory.LastIdSave} items";
    }
}
