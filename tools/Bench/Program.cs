using System.Diagnostics;
using System.Globalization;
using Bench;

if (BenchGroup.All.Any(group => group.RunChild(args)))
    return 0;

double scale = 1;
if (args.Length > 1 && double.TryParse(args[^1], CultureInfo.InvariantCulture, out double number))
    (scale, args) = (number, args[..^1]);

BenchGroup[] chosen = args.Length == 0 ? [.. BenchGroup.All.Where(static group => !group.IsLong)] : [.. args.SelectMany(Find)];
if (args.FirstOrDefault(static name => Find(name).Length == 0) is { } unknown)
{
    Console.Error.WriteLine($"There is no group \"{unknown}\". There are: {string.Join(", ", BenchGroup.All.Select(static group => group.Name))}.");
    return 2;
}

// Each group gets a process of its own, or what one has warmed up would slow down the next.
if (chosen.Length > 1)
    return chosen.Max(Alone);

Report report = new();
chosen[0].Scale = scale;
chosen[0].Run(report);

return report.IsShort ? 1 : 0;

// "soak" stands for all of soak-battles, soak-hours and so on, as there is no group of just that name.
static BenchGroup[] Find(string name) =>
    BenchGroup.All.FirstOrDefault(group => group.Name == name) is { } one ? [one] : [.. BenchGroup.All.Where(group => group.Name.StartsWith($"{name}-"))];

int Alone(BenchGroup group)
{
    using Process process = Process.Start("dotnet", [typeof(Report).Assembly.Location, group.Name, scale.ToString(CultureInfo.InvariantCulture)]);
    process.WaitForExit();
    return process.ExitCode;
}
