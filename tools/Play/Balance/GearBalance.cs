using System.Collections.Concurrent;
using Game.App;
using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>
/// The gear's part of the balance command: how far the usual player comes in a first run with each item in place of the one
/// that he wears in its slot, at the same rarity and level.
/// </summary>
public static class GearBalance
{
    /// <summary>World 9. Its players wear Legendary guns, armour and helmets, so that those items have all but their last bonus.</summary>
    private const int Dungeon = 8;

    /// <param name="runs">With each item; run k has the seed <paramref name="seed"/> + k.</param>
    public static string Measure(int runs, int threads, int seed)
    {
        (EquipmentEntity Item, int Seed)[] jobs = [.. from item in Items() from one in Enumerable.Range(seed, runs) select (item, one)];
        var played = Partitioner.Create(jobs, loadBalance: true).AsParallel().WithDegreeOfParallelism(threads)
            .Select(static job => (job.Item, Stages: Play(job.Item.Id, job.Item.Type, job.Seed)));

        return MarkdownTable.Table(["Slot", "Item", "Stages", "Deviation of the mean"],
        [
            .. from run in played.ToArray()
               group run.Stages by (run.Item.Type, run.Item.Id) into same
               orderby same.Key.Type, same.Average() descending
               let deviation = Math.Sqrt(same.Average(stages => Math.Pow(stages - same.Average(), 2)) / runs)
               select (string[])[same.Key.Type.ToString(), same.Key.Id, MarkdownTable.Text($"{same.Average():0.0}"), MarkdownTable.Text($"{deviation:0.0}")],
        ]);
    }

    /// <summary>Lets the player wear another item of the same rarity and level in a slot.</summary>
    public static void Swap(Host host, EEquipment slot, string id)
    {
        LoadoutService loadout = host.Get<LoadoutService>();
        if (loadout.Worn.GetEquipment(slot) is not { } worn || worn.Id == id)
            return;

        DataManager.Save.Inventory.AddEquipment(id, worn.EquipmentRarity, worn.ItemLevel);
        host.Get<PlayerContext>().InitializePlayerData();
        loadout.Equip(loadout.Inventory.AllEquippableItem.Last(item => item.Id == id));
    }

    private static IReadOnlyList<EquipmentEntity> Items()
    {
        using Host host = Startup.Start();
        return [.. DataManager.Base.Equipment.Rows];
    }

    private static int Play(string id, EEquipment slot, int seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed, HasViewers = false });
        PreparedSave.Apply(game.Host, Dungeon);
        Swap(game.Host, slot, id);
        game.StartRunAt(stage: 1, Dungeon);
        return game.Play(new Bot(BotProfile.Usual, (ulong)seed)).StagesCleared;
    }
}
