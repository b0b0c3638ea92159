using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Nightbriar: gathers the roots below its object. It belongs to a room and goes with it.</summary>
public sealed class Enemy11003_TangledRootPack : Component
{
    private List<Enemy11003_TangledRoot> roots = [];

    /// <summary>The pack of the present room; null if the room has no roots.</summary>
    public static Enemy11003_TangledRootPack? Instance => Scenes.Find<Enemy11003_TangledRootPack>() is { roots.Count: > 0 } pack ? pack : null;

    public IReadOnlyList<Enemy11003_TangledRoot> Roots => roots;

    /// <summary>Builds the roots of a map. Each grows out of the floor below its cell or, if there is none, out of the wall beside it.</summary>
    public static SceneObject Create(MapLayout layout) => new("Roots")
    {
        Components = [new Enemy11003_TangledRootPack()],
        Children = [.. layout.CellsOf(ERoomObject.Root).Select(cell => Plant(layout, cell))],
    };

    /// <summary>Distinct roots in random order, at most all of them. Each call has a list of its own.</summary>
    public List<Enemy11003_TangledRoot> GetRandom(int total)
    {
        List<Enemy11003_TangledRoot> left = [.. roots];
        List<Enemy11003_TangledRoot> chosen = [];

        while (chosen.Count < total && left.Count > 0)
        {
            chosen.Add(Dice.Pick(left));
            left.Remove(chosen[^1]);
        }

        return chosen;
    }

    public Enemy11003_TangledRoot? GetRandomRoot() => roots.Count > 0 ? Dice.Pick(roots) : null;

    /// <summary>Of two equally near roots, the earlier one.</summary>
    public Enemy11003_TangledRoot? GetClosestToPoint(Vector2 pos) => roots.MinBy(root => Vector2.Distance(root.Position, pos));

    protected override void OnEnabled() => roots = Object.FindAllBelow<Enemy11003_TangledRoot>();

    private static SceneObject Plant(MapLayout layout, MapCell cell)
    {
        float wall = layout[cell.Below].Carries ? 0 : layout.IsSolid(cell.Left) ? -1 : 1;
        SceneObject root = Enemy11003_TangledRoot.Create();
        root.LocalPosition = layout.FootOf(cell) + new Vector2(wall, MathF.Abs(wall)) / 2;
        root.LocalRotation = wall * 90;
        return root;
    }
}
