using System.Collections.Concurrent;
using Engine;

namespace Game.Visuals;

/// <summary>All figures by name. Skeletons are read once per process and never changed, so parallel battles share them.</summary>
public static class Figures
{
    private static readonly ConcurrentDictionary<string, Lazy<Skeleton>> Skeletons = [];

    /// <summary>The names of all figures, with heroes first.</summary>
    public static IEnumerable<string> Names => [.. HeroFigure.Names, .. EnemyFigures.All, .. BossFigures.All, .. DroneFigures.All, .. PropFigures.All];

    /// <summary>Registers each figure as a template, such as "Figure/Mossback", in its idle pose.</summary>
    public static void Register(Templates templates)
    {
        foreach (string name in Names)
            templates.Add($"Figure/{name}", () => new SceneObject(name) { Components = [Idling(Create(name))] });
    }

    /// <summary>Creates a figure with its default skin.</summary>
    public static Figure Create(string name)
    {
        Skeleton skeleton = SkeletonOf(name);
        return skeleton.Skins.Contains(name) ? new Figure(skeleton, name) : new Figure(skeleton);
    }

    public static Skeleton SkeletonOf(string name) =>
        Skeletons.GetOrAdd(name, static name => new Lazy<Skeleton>(() => CreateSkeleton(name))).Value;

    private static Figure Idling(Figure figure)
    {
        figure.Play(0, figure.Skeleton.Has("idle") ? "idle" : "idle/fight", loops: true);
        return figure;
    }

    private static Skeleton CreateSkeleton(string name)
    {
        if ((EnemyFigures.All.Find(name) ?? BossFigures.All.Find(name) ?? DroneFigures.All.Find(name) ?? PropFigures.All.Find(name)) is { } create)
            return create();

        if (HeroFigure.Names.Contains(name))
            return HeroFigure.CreateSkeleton(name);

        // No picture with that name exists either, so a placeholder is shown.
        Logger.Missing($"[Figure] There is no figure \"{name}\".");
        return new Skeleton(name, [Sprites.Get(name)]);
    }
}
