using System.Diagnostics;

namespace Bench.Start;

/// <summary>Runs the built program with a script and a fresh save, on the current display.</summary>
internal static class ScriptedGame
{
    private static readonly string Program = Path.Combine(AppContext.BaseDirectory, "../game/ScriptPlayer.dll");

    /// <summary>Returns the lines of its output that begin with the given word.</summary>
    /// <param name="prepare">Writes another save into the folder that it is given.</param>
    public static string[] Run(string commands, string word, Action<string>? prepare = null)
    {
        string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
        try
        {
            prepare?.Invoke(folder);
            string script = Path.Combine(folder, "script.txt");
            File.WriteAllText(script, commands);
            ProcessStartInfo start = new("dotnet", [Program, "--size", "1280x720", "--folder", folder, "--script", script])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            };
            using Process game = Process.Start(start)!;
            Task<string> errors = game.StandardError.ReadToEndAsync();
            string output = game.StandardOutput.ReadToEnd();
            game.WaitForExit();

            return game.ExitCode == 0
                ? [.. output.Split('\n').Where(line => line.StartsWith(word + " ", StringComparison.Ordinal))]
                : throw new InvalidOperationException($"The program did not finish its script: {errors.Result}");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
