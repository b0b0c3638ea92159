using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>One kind of cell in one layer of the mine.</summary>
public sealed class QuagmireEntity : IWeightable
{
    public int Id { get; init; }

    public EQuagmire Type { get; init; }

    /// <summary>What the block pays when it breaks; null for nothing.</summary>
    public LootParams? Reward { get; init; }

    public int Hp { get; init; }

    /// <summary>Consecutive rows with the same value form a band. See <see cref="QuagmireTable.FindIndexHeight"/>.</summary>
    [Within(1)]
    public int MaxHeight { get; init; }

    public float Weight { get; init; }

    /// <summary>The picture of the find.</summary>
    [Needs(ContentKind.Sprite, "Quagmire/{0}")]
    public string Icon { get; init; } = "";

    /// <summary>The index of the row's band.</summary>
    public int Band { get; internal set; }
}
