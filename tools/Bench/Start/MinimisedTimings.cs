using System.Globalization;

namespace Bench.Start;

internal static class MinimisedTimings
{
    private const string Script = """
        tap ButtonSignInPlay
        scene MainScene
        wait 3
        minimise
        wait 10
        load 10
        close
        """;

    public static void Run(Report report)
    {
        string line = ScriptedGame.Run(Script, "load").Single();
        report.AtMost("share of one core that a minimised game uses", double.Parse(line.Split(' ')[1], CultureInfo.InvariantCulture), 1, "%");
    }
}
