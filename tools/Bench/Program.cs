using System.Diagnostics;
using Bench;

if (BenchGroup.All.Any(group => group.RunChild(args)))
    return 0;

Dictionary<string, BenchGroup> groups = BenchGroup.All.ToDictionary(group => group.Name);
string[] names = args.Length == 0 ? [.. BenchGroup.All.Where(group => !group.IsLong).Select(group => group.Name)] : args;
if (names.FirstOrDefault(name => !groups.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no group \"{unknown}\". There are: {string.Join(", ", groups.Keys)}.");
    return 2;
}

// Each group gets a process of its own, or what one has warmed up would slow down the next.
if (names.Length > 1)
    return names.Max(Alone);

Report report = new();
groups[names[0]].Run(report);

return report.IsShort ? 1 : 0;

static int Alone(string name)
{
    using Process process = Process.Start("dotnet", [typeof(Report).Assembly.Location, name]);
    process.WaitForExit();
    return process.ExitCode;
}
