namespace Game.Meta;

/// <summary>A band of the mine: the rows from which the blocks of one layer are drawn.</summary>
public sealed record QuagmireGroupHeight(int MinHeight, int MaxHeight, List<QuagmireEntity> Quagmires);
