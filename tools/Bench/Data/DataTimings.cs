/*
 * Times tables, saves, configuration look-ups and purchases, and hands each figure to the report
 * with its limit. Loading is timed by DataProcess under labels of a fresh process, while look-ups
 * and purchases run in hosts of this one. The order in Run matters: MeasureChanges leaves the
 * section files in the scratch folder, and the timing of the encoded sections then gets that same
 * folder.
 */
using Bench.Money;
using Engine;
using Game.App;
using Game.Data;

namespace Bench.Data;

/// <summary>Tables, configuration values and saves.</summary>
internal static class DataTimings
{
    private const int Calls = 1000;

    public static void Run(Report report)
    {
        report.AtMost("all tables, fresh process", DataProcess.Milliseconds("tables"), 150, "ms");

        using ScratchFolder folder = new();
        MeasureChanges(report, folder["saves"]);
        report.AtMost("all encoded save sections, fresh process", DataProcess.Milliseconds("saves", folder["saves"]), 300, "ms");
        MeasureLookUp(report);
    }

    private static void MeasureLookUp(Report report)
    {
        using Host host = Startup.Start();
        ValueConfigSearch value = new("Time_Recharge_Energy", 1);
        float sum = 0;
        void Read()
        {
            for (int i = 0; i < Calls; i++)
                sum += value.FloatValue;
        }

        // Measure gives milliseconds for a run of 1,000 reads, so times 1e6 and divided by 1,000
        // makes nanoseconds a read. A run of 0.05 ms is just at the limit of 50.
        report.AtMost("a configuration value", Measure.Milliseconds(Read) * 1e6 / Calls, 50, "ns");
        report.AtMost("garbage of a configuration value", Measure.Garbage(Read), 0, "B");
    }

    /// <summary>A rich player buys something in each frame, and the files of all sections are left behind.</summary>
    private static void MeasureChanges(Report report, string folder)
    {
        using Host host = new(new HostOptions { Folder = folder });
        DatasaveManager saves = DataProcess.AddSaves(host);
        Startup.AddSaves(host, saves);
        for (int i = 0; i < 500; i++)
            saves.Inventory.AddEquipment("Kunai", ERarity.Common, i % 10);

        // The bare frame is measured by itself first, so that the subtraction below leaves only
        // the purchase and the work it causes in the frame.
        double idle = Measure.Milliseconds(host.Frame);
        double busy = Measure.Milliseconds(() =>
        {
            saves.Resources.IncreaseResource(EResource.Gold, -100);
            saves.Inventory.Saves[1].LevelUp();
            saves.User.AddExp(1);
            host.Frame();
        });
        report.AtMost("what a purchase costs its frame, 500 items owned", busy - idle, 1, "ms");
    }
}
