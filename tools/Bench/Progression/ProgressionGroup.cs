/*
 * Measures one game at home, first as a new player has it and then with 75 skill nodes and the
 * talents of the table unlocked, so that the panels open well filled. The bomb is timed in the
 * same game. The size of the mine's section comes at the end from a second host, because the
 * static DataManager.Save then has to be the save of that host.
 */
using System.Diagnostics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Play;

namespace Bench.Progression;

/// <summary>The screens of skill tree, talents, technology and mine, a dig, the size of the mine's section, and the red dots.</summary>
internal sealed class ProgressionGroup : BenchGroup
{
    public override string Name => "progression";

    public override void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        Host host = game.Host;
        game.GoHome();
        host.Run(3);
        host.Renderer.Draw(new Batch());
        MeasureIdleWrites(report, host);

        foreach (SkillTreeStageEntity node in host.Get<SkillTreeTable>().Chain.Take(75))
            host.Get<SkillTreeSaves>().UnlockSkill(node.Level, node.Index);
        foreach (TalentEntity talent in host.Get<TalentTable>().Rows)
            host.Get<TalentsSave>().ClaimTalent(talent.Id);

        ScreenTiming.Opening<UISkillTreePanel>(report, host, "the skill tree");
        ScreenTiming.Opening<UITalentPanel>(report, host, "the book of talents");
        ScreenTiming.Opening<UITalentUpgradePanel>(report, host, "the shrine");
        ScreenTiming.Opening<UIMiningAndTechPanel>(report, host, "the camp");
        ScreenTiming.Opening<UITechnologyPanel>(report, host, "the workshop");
        ScreenTiming.Opening<UIMiningPanel>(report, host, "the shaft");
        ScreenTiming.Scrolling<UISkillTreePanel, int>(report, host, "the strip");
        MeasureBomb(report, host);
        MeasureSection(report);
    }

    /// <summary>Nothing can be paid, so no red dot stops early.</summary>
    private static void MeasureIdleWrites(Report report, Host host)
    {
        NotifyCondition[] dots = [new SkillTreeNotifyCondition(), new TalentNotifyCondition(), new HasUpgradeTechSkillNotifyCondition(), new HasResourceNotifyCondition(EResource.Hoek, 10)];
        QuagmireServices supply = host.Get<QuagmireServices>();
        DataManager.Save.Resources.SetResource(EResource.Hoek, supply.CapacityHoek);
        // Lets the change made by SetResource be written, or it would count as a section of the
        // red dots.
        host.Frame();
        report.AtMost("garbage of the red dots", Measure.Garbage(() => Array.ForEach(dots, static dot => dot.Validate())), 0, "B");
        report.AtMost("sections that the red dots write", DataManager.Save.ChangedCount, 0, "");

        // No frame runs in this loop, so a section changed in any of the sixty minutes still shows
        // in the count afterwards.
        for (int minute = 0; minute < 60; minute++)
        {
            UtcClock.Set(UtcClock.Now.AddMinutes(1));
            supply.OnUpdate();
        }

        report.AtMost("sections that an hour of full picks writes", DataManager.Save.ChangedCount, 0, "");
    }

    /// <summary>The dig, the outlines after each broken block and after the new rows, and one drawing.</summary>
    private static void MeasureBomb(Report report, Host host)
    {
        DigService mine = host.Get<DigService>();
        Batch batch = new();
        List<double> times = [];
        while (times.Count < 101)
        {
            // One bomb for each round, whatever the last dig used up.
            DataManager.Save.Resources.SetResource(EResource.Bomb, 1);
            // Built before the clock starts and before the dig, so it begins with the blocks that
            // are about to break.
            UIQuagmireBlocks blocks = ((Widget)PanelManager.Instance!.Object).Add(new UIQuagmireBlocks(mine, host.Get<QuagmireTable>()));
            long start = Stopwatch.GetTimestamp();
            DigResult dig = Digger.Dig(mine)!;
            foreach (QuagmireCellSave block in dig.Hits)
                blocks.ShowHit(block);
            blocks.Run(blocks.ScrollUp(dig.AddedRows));
            host.Renderer.Draw(batch);
            // Other digs are played but not counted, so there can be far more rounds than the 101
            // samples.
            if (dig is { AddedRows: > 0, Targets.Count: 9 or 6 or 4 })
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);

            // Without this, the widgets of earlier rounds would pile up and be drawn in later
            // ones.
            blocks.Destroy();
            host.Frame();
        }

        // The median: of 101 sorted times, index 50 has fifty on each side.
        report.AtMost("a bomb with new rows and all outlines", times.Order().ElementAt(times.Count / 2), 2, "ms");
    }

    /// <summary>Both sizes are means over many digs, since the number of blocks in sight varies.</summary>
    private static void MeasureSection(Report report)
    {
        using Host host = Game.App.Startup.Start();
        DigService mine = host.Get<DigService>();
        // Operands run from left to right, so the shallow mine is measured first; nothing here
        // takes a deep mine back to 10 m. Lengths of 2,000 and 2,100 give 1.05, which is within
        // the limit.
        report.AtMost("the mine's section at 10,000 m, as a multiple of its size at 10 m", 1 / SizeAt(10) * SizeAt(10_000), 1.1, "");

        double SizeAt(int depth)
        {
            while (mine.Depth < depth)
                Digger.DigOn(mine, 1);

            return Enumerable.Range(0, 200).Average(_ =>
            {
                Digger.DigOn(mine, 1);
                // The frame comes before the read, so that the section's data holds this dig.
                host.Frame();
                return DataManager.Save.GetFileRawData("QuagmireGame").Length;
            });
        }
    }
}
