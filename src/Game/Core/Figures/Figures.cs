using System.Collections.Concurrent;
using Engine;

namespace Game.Core;

/// <summary>All characters by name. Skeletons are read once a process and never changed, so that battles side by side share them.</summary>
public static class Figures
{
    private static readonly ConcurrentDictionary<string, Lazy<Skeleton>> Skeletons = [];

    public static Skeleton SkeletonOf(string name) =>
        Skeletons.GetOrAdd(name, static name => new Lazy<Skeleton>(() => Create(name))).Value;

    private static Skeleton Create(string name) =>
        EnemyFigures.All.TryGetValue(name, out Func<Skeleton>? create) || BossFigures.All.TryGetValue(name, out create)
            ? create()
            : HeroFigure.CreateSkeleton(name);
}
