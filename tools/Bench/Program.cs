using Bench;
using Bench.Core;
using Bench.Data;
using Bench.Drawing;
using Bench.Engine;
using Bench.Hero;
using Bench.Screens;
using Bench.Start;

if (DataProcess.HasRun(args))
    return 0;

// A group is what `./bench NAME` runs: a few methods that measure and report.
Dictionary<string, Action<Report>[]> groups = new()
{
    ["engine"] = [KernelFigures.Run, PhysicsFigures.Run, TweenFigures.Run, StartFigures.Run],
    ["start"] = [RoadFigures.Run, ChangeFigures.Run],
    ["core"] = [CoreFigures.Run],
    ["screens"] = [ScreenFigures.Run],
    ["drawing"] = [BatchFigures.Run, TextFigures.Run, PictureFigures.Run, FigureFigures.Run],
    ["hero"] = [CrowdFigures.Run, BulletFigures.Run],
    ["sound"] = [SoundFigures.Run],
    ["data"] = [DataFigures.Run],
};

string[] names = args.Length == 0 ? [.. groups.Keys] : args;
if (names.FirstOrDefault(name => !groups.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no group \"{unknown}\". There are: {string.Join(", ", groups.Keys)}.");
    return 2;
}

Report report = new();
foreach (string name in names)
{
    foreach (Action<Report> measure in groups[name])
        measure(report);
}

return report.IsShort ? 1 : 0;
