using Engine;
using Game.App;
using Game.Visuals;

namespace Content.Pictures;

/// <summary>Names the figures that stand or walk with their feet in the ground, as their drawing or an animation is wrong.</summary>
internal static class FootingCheck
{
    private const float DeepestAtRest = 0.08f;

    /// <summary>A step or a lean may sink a little.</summary>
    private const float DeepestInMotion = 0.25f;

    private const float Step = 0.04f;

    /// <summary>An animation blends in from the one before it, which is another here than in a fight.</summary>
    private const float BlendSeconds = 0.2f;

    private static readonly string[] InTheAir = ["jump", "hop", "climb", "appear", "die"];

    public static IReadOnlyList<Problem> Find(Workspace workspace)
    {
        using Host host = Startup.Start(new HostOptions { FailsOnError = false, IsStrict = false });
        FeetScan scan = new();
        return [.. Figures.Names.Select(name => FindSunk(Figures.Create(name), scan)).OfType<string>().Select(message => new Problem(Path.Combine(workspace.Source, "art"), 1, 1, message))];
    }

    private static string? FindSunk(Figure figure, FeetScan scan)
    {
        string name = figure.Skeleton.Name;
        if (scan.LowestOf(figure) is not { } rest)
            return null;
        if (rest < -DeepestAtRest)
            return $"{name} stands {-rest:0.00} units deep in the ground";

        foreach (string clip in figure.Skeleton.Clips.Where(clip => !InTheAir.Any(clip.StartsWith)))
        {
            figure.Reset();
            ClipEntry entry = figure.Play(0, clip);
            figure.Advance(BlendSeconds);
            while (!entry.IsDone)
            {
                figure.Advance(Step);
                if (scan.LowestOf(figure) < -DeepestInMotion)
                    return $"{name} sinks {-scan.LowestOf(figure):0.00} units into the ground in \"{clip}\"";
            }
        }

        return null;
    }
}
