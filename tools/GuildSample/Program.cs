/*
 * Runs a prompt that acts as guild players against a given server or a local store. A background
 * task only queues typed lines, while the main thread runs the games until a line is waiting and
 * then executes it, so games and commands share one thread. End of input ends the program with 0,
 * wrong options with 2, and a failed command with 1 if input is redirected.
 */
using System.Collections.Concurrent;
using GuildTools;

// An odd last word forms a pair of one, which the length check below rejects; DistinctBy keeps the
// first of a repeated option, where ToDictionary would throw.
Dictionary<string, string> options = args.Chunk(2).DistinctBy(static pair => pair[0]).ToDictionary(static pair => pair[0], static pair => pair[^1]);
if (args.Length % 2 != 0 || options.Keys.Except(["--server", "--folder"]).Any())
{
    Console.Error.WriteLine($"GuildSample [--server ADDRESS] [--folder PATH]\n\n{GuildSample.Help}");
    return 2;
}

GuildAddress? server;
try
{
    server = options.TryGetValue("--server", out string? address) ? GuildAddress.Parse(address) : null;
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}

string folder = options.GetValueOrDefault("--folder")
    ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Gatebreakers-sample");
using SamplePlayers players = new(folder, server);
GuildSample sample = new(players);

// Lines are read on another thread, so that events are printed while the prompt waits.
using BlockingCollection<string> lines = [];
_ = Task.Run(() =>
{
    while (Console.ReadLine() is { } line)
        lines.Add(line);
    lines.CompleteAdding();
});

while (true)
{
    if (!Console.IsInputRedirected)
        Console.Write("> ");
    players.Games.RunUntil(() => lines.Count > 0 || lines.IsCompleted, TimeSpan.MaxValue);
    if (!lines.TryTake(out string? command))
        return 0;
    if (!sample.Execute(command) && Console.IsInputRedirected)
        return 1;
}
