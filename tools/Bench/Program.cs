using System.Diagnostics;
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

// Each group gets a process of its own, or what one has warmed up would slow down the next.
if (names.Length > 1)
    return names.Max(Alone);

Report report = new();
foreach (Action<Report> measure in groups[names[0]])
    measure(report);

return report.IsShort ? 1 : 0;

static int Alone(string name)
{
    using Process process = Process.Start("dotnet", [typeof(Report).Assembly.Location, name]);
    process.WaitForExit();
    return process.ExitCode;
}
