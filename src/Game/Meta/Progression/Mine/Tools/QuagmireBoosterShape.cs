using Game.Core;

namespace Game.Meta;

/// <summary>What a tool hits around the cell that it is aimed at, how hard, and how long that takes to show.</summary>
public sealed class QuagmireBoosterShape
{
    public static QuagmireBoosterShape Pick { get; } = new()
    {
        Booster = EQuagmireBooster.Hoek,
        Damage = 1,
        Delay = 0.15f,
        IsAimedAtBlock = true,
        Positions = [new(0, 0)],
    };

    public static QuagmireBoosterShape Drill { get; } = new()
    {
        Booster = EQuagmireBooster.Drill,
        Damage = 3,
        Delay = 0.4f,
        FixType = EFixOrigin.FixX,
        Positions = [.. Enumerable.Range(0, ConstantValue.QuagmireHeight).Reverse().Select(static y => new GridCell(0, y))],
    };

    public static QuagmireBoosterShape Bomb { get; } = new()
    {
        Booster = EQuagmireBooster.Bomb,
        Damage = 3,
        Delay = 0.5f,
        Positions = [.. from y in Enumerable.Range(-1, 3) from x in Enumerable.Range(-1, 3) select new GridCell(x, y)],
    };

    public static IReadOnlyList<QuagmireBoosterShape> All { get; } = [Pick, Drill, Bomb];

    public required EQuagmireBooster Booster { get; init; }

    public required int Damage { get; init; }

    /// <summary>Seconds from the start of the effect until broken blocks vanish.</summary>
    public required float Delay { get; init; }

    /// <summary>True for a tool that is aimed at a block; the others are put into a gap.</summary>
    public bool IsAimedAtBlock { get; init; }

    public EFixOrigin FixType { get; init; }

    public required IReadOnlyList<GridCell> Positions { get; init; }

    /// <summary>One of the cells that the tool hits. It may lie outside the grid.</summary>
    public GridCell GetPosition(GridCell aim, int index) => new(
        Positions[index].X + (FixType == EFixOrigin.FixY ? 0 : aim.X),
        Positions[index].Y + (FixType == EFixOrigin.FixX ? 0 : aim.Y));

    /// <summary>The cells of the grid that the tool hits.</summary>
    public List<GridCell> GetPositionFromPos(GridCell aim) =>
        [.. Enumerable.Range(0, Positions.Count).Select(index => GetPosition(aim, index)).Where(static cell => cell.IsInside)];
}
