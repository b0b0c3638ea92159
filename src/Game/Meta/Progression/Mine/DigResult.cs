namespace Game.Meta;

/// <summary>What one dig has done, for the screen to play back.</summary>
/// <param name="Targets">The cells of the grid that the tool has hit, with or without a block, before new rows moved them.</param>
/// <param name="Hits">The blocks that were hit, with the hit points that they have left.</param>
/// <param name="AddedRows">How far the shaft has moved up.</param>
public sealed record DigResult(IReadOnlyList<GridCell> Targets, IReadOnlyList<QuagmireCellSave> Hits, int AddedRows);
